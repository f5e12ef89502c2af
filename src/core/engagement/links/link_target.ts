import { quietly } from '@/core/engagement/quietly';
import type { TagServiceModel } from '@/core/models/tag_service_model';
import { HomeProvider, PROFILE_TAB, SEARCH_TAB } from '@/core/navigation/home_provider';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import type { PageValue } from '@/core/navigation/navigator/page_value';
import {
  AccountDetailPage,
  AppHome,
  CelebrityDetailPage,
  DesignerPage,
  GiftCardPage,
  HomePage,
  OrderDetailsPage,
  OrderPage,
  PDPPage,
  PLPDesignView,
  ResetPassword,
  ShoppingBagPage,
  SingInPage,
  StartShoppingUI,
  VemraLoyaltyPage,
  VemraWallet,
  WebViewContainer,
  WishlistDesignPage,
} from '@/core/navigation/pages';
import { currentShopper } from '@/core/services/current_shopper';
import { appModel } from '@/core/state/app_models';
import { launchURLSafariChrome } from '@/core/utils/links';
import { noPDPCrash } from '@/core/utils/no_pdp_crash';
import { customSnackBar } from '@/core/utils/toast_msg';
import { webAddressOrNone } from '@/core/web/web_address';
import { launchUrl } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { settings } from '@/platform/settings';
import { getTitle } from './listing_title';
import { maskedLink } from './masked_link';

export interface LinkTarget {
  page: PageValue;
  /** The system's back leads home, whatever the page itself does with its flag. */
  systemBackLeadsHome?: boolean;
}

export interface Link {
  /** As it was followed; a guest comes back to it after signing in. */
  followed: string | undefined;
  answer: TagServiceModel;
  context: PageContext;
  backToHome: boolean;
}

const home = (): LinkTarget => ({ page: AppHome() });

/** The page that takes the place of the link's own. */
export function linkTarget(link: Link): LinkTarget {
  const { answer, backToHome: fromDeepLink } = link;
  const { url, urlTag } = answer;
  switch (urlTag) {
    case 'home':
      return home();
    case 'landing':
      return {
        page: HomePage({ pageName: 'VEMRA', pagePath: url ?? '/home', backToHome: fromDeepLink }),
      };
    case 'gift_card':
      return { page: GiftCardPage({ fromDeepLink }) };
    case 'designers':
      return { page: DesignerPage({ goHomeOnBack: fromDeepLink }) };
    case 'wishlist':
      return { page: WishlistDesignPage({ fromDeepLink }) };
    case 'cart':
      return { page: ShoppingBagPage({ backToHome: true }) };
    case 'profile':
      appModel(HomeProvider).changePageBottomBar(PROFILE_TAB, link.context, true);
      return { page: AppHome({ skipLoginPrompt: true }) };
    case 'pre-search':
      appModel(HomeProvider).changePageBottomBar(SEARCH_TAB);
      return home();
    case 'loyalty':
      return forSignedIn(link, 'You need to Login to View Your Loyalty Points', {
        page: VemraLoyaltyPage({ fromDeepLink }),
        systemBackLeadsHome: true,
      });
    case 'wallet':
      return forSignedIn(link, 'You need to Login to View Your Wallet', {
        page: VemraWallet({ fromDeepLink, gcNo: giftCardNumber(url) }),
        systemBackLeadsHome: true,
      });
    case 'account':
      return forSignedIn(link, 'You need to Login to View Your Profile', {
        page: AccountDetailPage({ fromDeepLink }),
      });
    case 'order':
      return currentShopper.isKnown ? orderTarget(url, fromDeepLink) : otherwise();
    case 'pdp':
      if (!url) noPDPCrash();
  }
  const needsUrl = urlTag && targetsByUrl[urlTag];
  if (!needsUrl) return otherwise();
  return url ? needsUrl(url, fromDeepLink) : home();
}

const otherwise = (): LinkTarget => (currentShopper.isGuest ? { page: SingInPage() } : home());

function forSignedIn({ followed }: Link, refusal: string, target: LinkTarget): LinkTarget {
  if (!currentShopper.isGuest) return target;
  customSnackBar(refusal);
  return { page: SingInPage({ redirectRoute: followed }) };
}

const targetsByUrl: Partial<Record<string, (url: string, backToHome: boolean) => LinkTarget>> = {
  collection: (url, routeUntilHome) => ({
    page: PLPDesignView({ name: getTitle(url), url, routeUntilHome }),
  }),
  pdp: (url, routeUntilHome) => ({ page: PDPPage({ url, routeUntilHome }) }),
  celebrity_collection: (url, goHomeOnBack) => ({
    page: CelebrityDetailPage({ title: 'Celebrity-Style', url, goHomeOnBack }),
    systemBackLeadsHome: true,
  }),
  change_password: (url) => ({ page: ResetPassword({ resetLink: url }) }),
  web_view(url, routeUntilHome) {
    const address = webAddressOrNone(url);
    if (address) return { page: WebViewContainer({ url: address, routeUntilHome }) };
    return currentShopper.isGuest ? { page: StartShoppingUI() } : home();
  },
  external_browser(url) {
    void quietly(() => {
      const address = new URL(url, settings.siteOrigin).href;
      return isMessage(address) ? launchUrl(address) : launchURLSafariChrome(address);
    });
    return home();
  },
  app_store(url) {
    void quietly(() => launchUrl(new URL(url).href));
    return home();
  },
};

function isMessage(address: string): boolean {
  const host = settings.messagingSendLink.split('/')[2];
  return !!host && address.includes(host);
}

const queryOf = (url = '') => new URL(url, settings.siteOrigin).searchParams;

/** Digits stay text: a card's number may be longer than a number can hold. */
function giftCardNumber(url: string | undefined): string {
  const number = queryOf(url).get('gcNo') ?? '0';
  if (/^\d+$/.test(number)) return number;
  crashlytics.recordError(new Error(`Unble to retrieve gcNO :: ${maskedLink(url ?? '')}`));
  return '0';
}

/** Without a line's own id, the order's page shows its first line. */
function orderTarget(url: string | undefined, fromDeepLink: boolean): LinkTarget {
  const orderId = wholeNumber(queryOf(url).get('order_id'));
  if (orderId === undefined) return { page: OrderPage({ fromDeepLink }) };
  const orderDetailId = wholeNumber(queryOf(url).get('order_detail_id'));
  return {
    page: OrderDetailsPage({ orderId, orderDetailId, productId: 0, fromDeepLink }),
    systemBackLeadsHome: true,
  };
}

const wholeNumber = (text: string | null): number | undefined =>
  text && /^\d+$/.test(text) ? Number(text) : undefined;
