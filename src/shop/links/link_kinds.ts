import { getTitle } from './listing_title';
import { webAddress } from '@/core/utils/web_address';
import { deployment } from '@/platform/deployment';
import { HOME_TAB, PROFILE_TAB, SEARCH_TAB } from '@/shop/navigation/home_provider';
import type { PageValue } from '@/core/navigation/page_value';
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
  VemraLoyaltyPage,
  VemraWallet,
  WebViewContainer,
  WishlistDesignPage,
} from '@/shop/navigation/pages';

interface ServerLink {
  /** Empty if the kind alone says which page it is. */
  url: string;
  title: string;
  /** Back leads home instead of to the page below. */
  backToHome: boolean;
}

interface LinkKind {
  page: (link: ServerLink) => PageValue;
  /**
   * The kind is also used in blocks, menus and banners. All others only come from outside the app.
   */
  inApp?: true;
  needsUrl?: true;
  needsCustomer?: true;
  /** The message for a guest, who must sign in first. */
  refusal?: string;
  /** The tab of home that the link opens. */
  tab?: number;
  /** The page's title for a link from outside, which has none. */
  titleOf?: (url: string) => string;
}

/** Every page that the server can link to, by the kind that it gives to the link. */
export const linkKinds = new Map<string, LinkKind>(
  Object.entries({
    landing: {
      inApp: true,
      page: ({ url, title, backToHome }) =>
        HomePage({ pageName: title, pagePath: landingPath(url), backToHome }),
    },
    collection: {
      inApp: true,
      needsUrl: true,
      titleOf: getTitle,
      page: ({ url, title, backToHome }) =>
        PLPDesignView({ name: title, url, routeUntilHome: backToHome }),
    },
    celebrity_collection: {
      inApp: true,
      needsUrl: true,
      titleOf: () => 'Celebrity-Style',
      page: ({ url, title, backToHome }) =>
        CelebrityDetailPage({ title, url, goHomeOnBack: backToHome }),
    },
    pdp: {
      inApp: true,
      needsUrl: true,
      page: ({ url, backToHome }) => PDPPage({ url, routeUntilHome: backToHome }),
    },
    web_view: {
      inApp: true,
      needsUrl: true,
      page: ({ url, title, backToHome }) =>
        WebViewContainer({ url: webAddress(url), title, routeUntilHome: backToHome }),
    },
    designers: {
      inApp: true,
      page: ({ backToHome }) => DesignerPage({ goHomeOnBack: backToHome }),
    },
    gift_card: {
      inApp: true,
      page: ({ backToHome }) => GiftCardPage({ fromDeepLink: backToHome }),
    },

    home: { tab: HOME_TAB, page: () => AppHome() },
    profile: { tab: PROFILE_TAB, page: () => AppHome({ skipLoginPrompt: true }) },
    'pre-search': { tab: SEARCH_TAB, page: () => AppHome() },
    cart: { page: () => ShoppingBagPage({ backToHome: true }) },
    wishlist: { page: ({ backToHome }) => WishlistDesignPage({ fromDeepLink: backToHome }) },
    change_password: { needsUrl: true, page: ({ url }) => ResetPassword({ resetLink: url }) },
    order: { needsCustomer: true, page: orderPage },
    account: {
      refusal: 'You need to Login to View Your Profile',
      page: ({ backToHome }) => AccountDetailPage({ fromDeepLink: backToHome }),
    },
    loyalty: {
      refusal: 'You need to Login to View Your Loyalty Points',
      page: ({ backToHome }) => VemraLoyaltyPage({ fromDeepLink: backToHome }),
    },
    wallet: {
      refusal: 'You need to Login to View Your Wallet',
      page: ({ url, backToHome }) =>
        VemraWallet({ fromDeepLink: backToHome, gcNo: digitsIn(url, 'gcNo') ?? '0' }),
    },
  } satisfies Record<string, LinkKind>),
);

/** Links give a landing page's path, or its whole address. */
function landingPath(url: string): string {
  const { pathname, search } = new URL(url, deployment.siteOrigin);
  return (pathname.replace(/\/$/, '') || '/home') + search;
}

/** If the link names no line, the page shows the order's first one. */
function orderPage({ url, backToHome: fromDeepLink }: ServerLink): PageValue {
  const order = digitsIn(url, 'order_id');
  if (!order) return OrderPage({ fromDeepLink });
  const line = digitsIn(url, 'order_detail_id');
  return OrderDetailsPage({
    orderId: Number(order),
    orderDetailId: line ? Number(line) : undefined,
    productId: 0,
    fromDeepLink,
  });
}

/** The digits as text, because a gift card's number may be too long for a number. */
function digitsIn(url: string, name: string): string | undefined {
  const value = queryValue(url, name);
  return value && /^\d+$/.test(value) ? value : undefined;
}

export const queryValue = (url: string, name: string): string | null =>
  new URL(url, deployment.siteOrigin).searchParams.get(name);
