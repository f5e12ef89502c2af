import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { launchURLSafariChrome } from '@/core/utils/links';
import { headerPrint } from '@/core/utils/writer';
import { webAddress } from '@/core/web/web_address';
import { launchUrl } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { settings } from '@/platform/settings';
import type { PageContext } from './navigator/page_context';
import type { PageValue } from './navigator/page_value';
import {
  CelebrityDetailPage,
  DesignerPage,
  GiftCardPage,
  HomePage,
  PDPPage,
  PLPDesignView,
  WebViewContainer,
} from './pages';
import { routePushTo } from './router';

type Optional = string | null | undefined;

/** Opens what a server link names; a kind that this version doesn't know opens nothing. */
export async function layoutRouter(
  context: PageContext,
  urlTag: Optional,
  url: Optional,
  title: Optional,
): Promise<void> {
  if (!url) return;
  const name = title || 'VEMRA';
  try {
    const page = pageOf(urlTag, url, name);
    if (page) void routePushTo(context, page);
    else await leaveTheApp(urlTag, url, name);
  } catch (error) {
    crashlytics.recordError(error);
    headerPrint(`${url} :: Seems to be in-proper url`);
  }
}

function pageOf(urlTag: Optional, url: string, title: string): PageValue | undefined {
  switch (urlTag) {
    case 'designers':
      return DesignerPage({ goHomeOnBack: false });
    case 'landing':
      return HomePage({ pageName: title, pagePath: url });
    case 'collection':
      return PLPDesignView({ name: title, url });
    case 'celebrity_collection':
      return CelebrityDetailPage({ title, url });
    case 'pdp':
      return PDPPage({ url });
    case 'web_view':
      return WebViewContainer({ url: webAddress(url), title });
    case 'gift_card':
      return GiftCardPage();
    default:
      return undefined;
  }
}

async function leaveTheApp(urlTag: Optional, url: string, title: string): Promise<void> {
  if (urlTag === 'app_store') {
    void new UserTrackingDetails().trackScreen(title);
    await launchUrl(settings.storeLink);
  }
  if (urlTag === 'external_browser') {
    void new UserTrackingDetails().trackScreen(title, { title: 'external_browser' });
    void launchURLSafariChrome(url);
  }
}
