import { EngagementService } from '@/shop/tracking/engagement_service';
import { ValueNotifier } from '@/core/state/change_notifier';
import type { PageContext } from '@/core/navigation/page_context';
import { DynamicLink } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { customSnackBar } from '@/core/popups/toast';
import { diagnostic } from '@/core/utils/writer';
import { appLinks } from '@/platform/app_links';
import { crashlytics } from '@/platform/services/crashlytics';
import { maskedLink } from '@/core/utils/masked_link';
import { openLink, takeWaitingLink } from './open_link';
import { linkToOpen } from './singular_link';

/** A link from outside is being opened: its page stands where home would. */
export const globalDeepLinkPending = new ValueNotifier(false);

let launchLinkSeen = false;
let subscribed = false;

/** Links from outside: the one that started the app, and those that arrive while it runs. */
export const DeepLink = {
  /** Opens the link that the run starts with, if there is one, in place of the splash. */
  async checkDeepLink(context: PageContext): Promise<void> {
    try {
      const url = (await launchLink()) ?? takeWaitingLink();
      if (url && context.mounted) await openInPlaceOf(context, url);
    } catch (error) {
      crashlytics.recordError(error, { fatal: true });
      diagnostic(`Exception Undefined : ${maskedLink(String(error))}`);
    }
  },

  /**
   * Listens for the rest of the run; asking again changes nothing. These links leave the login state
   * alone: the shopper may have signed in or out since the bootstrap told it.
   */
  async subscribeDeepLink(): Promise<void> {
    if (subscribed) return;
    subscribed = true;
    try {
      await appLinks.listen((link) => {
        diagnostic(`Link while the app runs : ${maskedLink(link)}`);
        const url = linkToOpen(link);
        if (url) openLink(url);
      });
    } catch (error) {
      subscribed = false;
      crashlytics.recordError(error, { fatal: true });
      const text = error instanceof Error ? error.message : String(error);
      customSnackBar(text);
      diagnostic(text);
    }
  },
};

/** A link starts the app once; a splash that shows again later goes home. */
async function launchLink(): Promise<string | undefined> {
  const link = await appLinks.initial();
  if (!link || launchLinkSeen) return undefined;
  launchLinkSeen = true;
  diagnostic(`Link that started the app : ${maskedLink(link)}`);
  void EngagementService.trackEvent('Deeplink', {
    event_category: 'checkDeepLink',
    data: `deeplink : ${maskedLink(link)}`,
  });
  return linkToOpen(link);
}

async function openInPlaceOf(context: PageContext, url: string): Promise<void> {
  if (currentShopper.isGuest) await SessionDetails.browseAsGuestCounter(1);
  void routePushReplace(context, DynamicLink({ url }));
  globalDeepLinkPending.value = true;
}
