/*
 * Opens a server link either as a page inside the app or outside it. The kind is looked up in
 * linkKinds: an entry marked `inApp` builds the page to push, and everything else goes to
 * leaveTheApp, which acts on two kinds and ignores the rest. Kinds meant only for links from
 * outside, such as "cart", therefore open nothing here.
 */
import { BRAND } from '@/shop/config/brand';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { launchURLSafariChrome } from './links';
import { headerPrint } from '@/shop/config/header_print';
import { launchUrl } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { deployment } from '@/platform/deployment';
import { linkKinds } from './link_kinds';
import type { PageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';

type Optional = string | null | undefined;

/**
 * Opens the page of a link from the server. If this version doesn't know the kind of link, nothing
 * opens.
 */
export async function layoutRouter(
  context: PageContext,
  urlTag: Optional,
  url: Optional,
  title: Optional,
): Promise<void> {
  // Even a kind that ignores its address, such as "designers", needs one here.
  if (!url || !urlTag) return;
  const name = title || BRAND;
  const kind = linkKinds.get(urlTag);
  try {
    if (kind?.inApp) {
      void routePushTo(context, kind.page({ url, title: name, backToHome: false }));
    } else await leaveTheApp(urlTag, url, name);
  } catch (error) {
    crashlytics.recordError(error);
    headerPrint(`${url} :: Seems to be in-proper url`);
  }
}

async function leaveTheApp(urlTag: string, url: string, title: string): Promise<void> {
  if (urlTag === 'app_store') {
    void UserTrackingDetails.trackScreen(title);
    // This is awaited so that a failure reaches the catch in layoutRouter; launchURLSafariChrome
    // below handles its own.
    await launchUrl(deployment.storeLink);
  }
  if (urlTag === 'external_browser') {
    void UserTrackingDetails.trackScreen(title, { title: 'external_browser' });
    void launchURLSafariChrome(url);
  }
}
