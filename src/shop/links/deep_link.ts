import { EngagementService } from '@/shop/tracking/engagement_service';
import { ValueNotifier } from '@/core/state/change_notifier';
import type { PageContext } from '@/core/navigation/page_context';
import { DynamicLink } from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { SessionDetails } from '@/shop/shopper/session_details';
import { customSnackBar } from '@/core/popups/toast';
import { diagnostic } from '@/core/utils/log';
import { quietly } from '@/core/utils/quietly';
import { appLinks } from '@/platform/app_links';
import { crashlytics } from '@/platform/services/crashlytics';
import { maskedLink } from '@/core/utils/masked_link';
import { openLink, takeWaitingLink } from './open_link';
import { linkToOpen } from './singular_link';

/** True while a link from outside is being opened in place of home. */
export const globalDeepLinkPending = new ValueNotifier(false);

let launchLinkSeen = false;
let subscribed = false;

/** Links from outside: the one that started the app, and those that arrive while it runs. */
export const DeepLink = {
  /** Opens the link that started the app, if there is one, in place of the splash. */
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
   * Listens for links as long as the app runs. Calling it again changes nothing. These links don't
   * change who is signed in, because the shopper may have signed in or out since the session was
   * opened.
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

/**
 * The link that started the app, but only once: when the splash is shown again later, it leads
 * home.
 */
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
  globalDeepLinkPending.value = true;
  // The logo gives way to the loader of the link, without an empty page between them.
  await quietly(() => DynamicLink.kind.preload());
  void context.navigator.replace(DynamicLink({ url }), context, { transition: 'none' });
}
