import { BRAND } from '@/shop/config/brand';
import type { TagServiceModel } from '@/shop/links/tag_service_model';
import { linkKinds, queryValue } from '@/shop/links/link_kinds';
import type { PageValue } from '@/core/navigation/page_value';
import {
  AppHome,
  CelebrityDetailPage,
  OrderDetailsPage,
  SingInPage,
  StartShoppingUI,
  VemraLoyaltyPage,
  VemraWallet,
} from '@/shop/navigation/pages';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { launchURLSafariChrome } from '@/shop/links/links';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';
import { customSnackBar } from '@/core/popups/toast';
import { webAddressOrNone } from '@/core/utils/web_address';
import { launchUrl } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { deployment } from '@/platform/deployment';
import { maskedLink } from '@/core/utils/masked_link';

export interface LinkTarget {
  page: PageValue;
  /** The tab that is selected if the page is home. */
  tab?: number;
  /** The phone's back button leads home, even if the arrow in the page's own bar doesn't. */
  systemBackLeadsHome?: boolean;
  /** Something to do besides opening the page, such as starting another app. */
  besides?: () => unknown;
}

export interface Link {
  /** The link as the shopper followed it. A guest returns to it after signing in. */
  followed: string | undefined;
  answer: TagServiceModel;
  backToHome: boolean;
}

const forGuest = (page: PageValue): LinkTarget => ({
  page: currentShopper.isGuest ? page : AppHome(),
});

/** Finds the page that a link from outside the app opens. */
export function linkTarget({ followed, answer, backToHome }: Link): LinkTarget {
  const { url = '', urlTag = '' } = answer;
  const leave = otherApps.get(urlTag);
  if (leave) return { page: AppHome(), besides: () => url && leave(url) };

  const kind = linkKinds.get(urlTag);
  if (!kind || (kind.needsCustomer && !currentShopper.isKnown)) {
    return forGuest(SingInPage());
  }
  if (kind.needsUrl && !url) {
    return { page: AppHome(), besides: urlTag === 'pdp' ? noPDPCrash : undefined };
  }
  if (kind.refusal && currentShopper.isGuest) {
    const page = SingInPage({ redirectRoute: followed });
    return { page, besides: () => customSnackBar(kind.refusal) };
  }
  if (urlTag === 'web_view' && !webAddressOrNone(url)) return forGuest(StartShoppingUI());

  const page = kind.page({ url, title: kind.titleOf?.(url) ?? BRAND, backToHome });
  return {
    page,
    tab: kind.tab,
    systemBackLeadsHome: beforeHome.some((factory) => page.is(factory)),
    besides: urlTag === 'wallet' ? () => reportCard(url) : undefined,
  };
}

const beforeHome = [CelebrityDetailPage, VemraLoyaltyPage, VemraWallet, OrderDetailsPage];

/** Links that open another app. Home is opened below, for when the shopper comes back. */
const otherApps = new Map<string, (url: string) => Promise<void>>([
  ['app_store', (url) => launchUrl(new URL(url).href)],
  [
    'external_browser',
    (url) => {
      const address = new URL(url, deployment.siteOrigin).href;
      return isMessage(address) ? launchUrl(address) : launchURLSafariChrome(address);
    },
  ],
]);

function isMessage(address: string): boolean {
  const host = deployment.messagingSendLink.split('/')[2];
  return !!host && address.includes(host);
}

function reportCard(url: string): void {
  if (/^\d*$/.test(queryValue(url, 'gcNo') ?? '')) return;
  crashlytics.recordError(new Error(`Unble to retrieve gcNO :: ${maskedLink(url)}`));
}
