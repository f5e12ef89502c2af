import { accountsInsightsApi, bootstrapAPI } from '@/core/api/api_urls';
import { AppConfig } from '@/core/config/app_config';
import { AccountInsightsModel } from '@/core/models/account_insights_model';
import { IntroModelList } from '@/core/models/intro_model';
import { backendCall, dataMessage, topMessage, type Failure } from '@/core/networking/backend_call';
import { FAILURE_TEXT } from '@/core/networking/failure_texts';
import { BagCount } from '@/core/services/bag_count';
import { SessionDetails } from '@/core/services/session_details';
import { takeLocation } from '@/core/services/take_location';

/** The calls of the account service. */
export class LoginProvider {
  private readonly session = new SessionDetails();

  /** The bootstrap: a session, the shopper's country and currency, contacts and the side menu. */
  getIntroScreenList(): Promise<IntroModelList> {
    const isRefused = ({ status }: Failure) => status === 403;
    return backendCall<IntroModelList>({
      label: 'Intro List Api hit : ',
      url: bootstrapAPI(),
      answerText: (envelope, status) =>
        status === 200 ? dataMessage(envelope, status) : topMessage(envelope, status),
      timeoutText: FAILURE_TEXT,
      quiet: isRefused,
      read: (envelope, answer) => {
        const boot = IntroModelList.fromJson(envelope);
        void this.session.saveTrailId(answer.headers.get('x-trail-id'));
        takeLocation(boot);
        this.keepForLater(boot);
        return boot;
      },
      fail: (failure) => ({ refused: isRefused(failure) }),
    });
  }

  /** Brings the badges, hearts and bag checks of the whole app up to date. */
  getBagCount(): Promise<AccountInsightsModel> {
    return backendCall<AccountInsightsModel>({
      label: 'Bag Count : ',
      url: accountsInsightsApi(),
      isNode: false,
      answerText: (envelope, status) => (status === 200 ? topMessage(envelope, status) : undefined),
      timeoutText: FAILURE_TEXT,
      quiet: ({ kind }) => kind === 'answered' || (kind !== 'offline' && !new AppConfig().isDebug),
      read(envelope) {
        const insights = AccountInsightsModel.fromJson(envelope);
        if (insights.data) BagCount.adopt(insights.data);
        return insights;
      },
      fail: ({ status, text }) => ({
        error: status === 401 || status === 403 ? 'Logged Out Successfully' : text,
      }),
    });
  }

  private keepForLater(boot: IntroModelList): void {
    const { whatsappLink, supportEmail, supportMobile } = boot;
    void this.session.saveSupportDetails(whatsappLink, supportEmail, supportMobile);
    if (boot.introductoryScreens) void this.session.saveIntroScreens(boot.introductoryScreens);
    if (boot.sideNavigation) void this.session.saveSideNavigation(boot.sideNavigation);
  }
}
