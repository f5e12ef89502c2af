import { accountsInsightsApi, bootstrapAPI } from '@/core/api/api_urls';
import { AppConfig } from '@/core/config/app_config';
import { globalData } from '@/core/global/global_data';
import { prefs } from '@/core/global/preferences';
import { AccountInsightsModel } from '@/core/models/account_insights_model';
import { IntroModelList } from '@/core/models/intro_model';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import {
  backendCall,
  dataMessage,
  FAILURE_TEXT,
  topMessage,
  type Failure,
} from '@/core/networking/backend_call';
import { SessionDetails } from '@/core/services/session_details';
import { ToastMsg } from '@/core/utils/toast_msg';

/** The calls of the account service, and the location that the bootstrap has found. */
export class LoginProvider {
  /** The bootstrap: a session, the shopper's country and currency, contacts and the side menu. */
  getIntroScreenList(): Promise<IntroModelList> {
    return backendCall<IntroModelList>({
      label: 'Intro List Api hit : ',
      url: bootstrapAPI(),
      refusal: 'none',
      answerText: (envelope, status) =>
        status === 200 ? dataMessage(envelope, status) : topMessage(envelope, status),
      timeoutText: FAILURE_TEXT,
      read(envelope, answer) {
        const customerId = prefs().getString('CustomerId') ?? '0';
        void new SessionDetails().saveTrailId(answer.headers.get('x-trail-id'), customerId);
        return IntroModelList.fromJson(envelope);
      },
      fail: () => ({}),
    });
  }

  /** Reading the answer brings the badges, hearts and bag checks of the whole app up to date. */
  getBagCount(context?: PageContext): Promise<AccountInsightsModel> {
    const { isDebug } = new AppConfig();
    return backendCall<AccountInsightsModel>({
      label: 'Bag Count : ',
      url: accountsInsightsApi(),
      isNode: false,
      refusal: 'none',
      answerText: (envelope, status) => (status === 200 ? topMessage(envelope, status) : undefined),
      timeoutText: FAILURE_TEXT,
      quiet: isDebug ? ['answered'] : ['answered', 'timeout', 'error'],
      read: (envelope) => AccountInsightsModel.fromJson(envelope),
      fail: (failure) => ({ error: this.bagCountFailure(failure, context) }),
    });
  }

  getUserLocation(): void {
    const place = globalData.globalGeoLocation;
    globalData.globalIpCountryId = place?.countryId ?? 99;
    globalData.globalIpCountryCode = place?.countryCode ?? 'IN';
    globalData.globalIpCountryName = place?.countryName ?? 'India';
    globalData.globalCountryName = globalData.globalBootCountryName;
    globalData.globalCurrencySign = globalData.globalBootCurrencyTitle ?? '';
    globalData.globalCurrencyCode = globalData.globalBootCurrencyCode;
    globalData.globalCountryCode = globalData.globalBootCountryCode;
  }

  private bagCountFailure({ status, text }: Failure, context?: PageContext): string {
    if (status !== 401 && status !== 403) return text;
    if (new AppConfig().isDebug && context) {
      void new ToastMsg().getSessionOutMessd(context, false);
    }
    return 'Logged Out Successfully';
  }
}
