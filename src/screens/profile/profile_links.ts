/*
 * Holds the links of the Profile tab and the one function that opens them. The page values are
 * made once, when the module loads, whereas the guest check runs at each tap. Preloading goes
 * through the same lists, so a link added to one of them is covered as well.
 */
import { PROFILE_BACK } from '@/shop/navigation/home_provider';
import type { PageContext } from '@/core/navigation/page_context';
import type { PageValue } from '@/core/navigation/page_value';
import {
  AccountDetailPage,
  ContactUs,
  OrderPage,
  ProfileAddressPage,
  SettingsPage,
  ShareFeedbackPage,
  SingInPage,
  VemraLoyaltyPage,
  VemraWallet,
  WishlistDesignPage,
} from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { track } from '@/shop/tracking/track';
import { sitePage } from '@/shop/navigation/site_pages';
import { profileImages } from '@/images/profile';

/**
 * `name` is the text on the button, the reported label and the React key, so it must be unique
 * within its list.
 */
interface ProfileLink {
  name: string;
  page: PageValue;
  /** Set for pages that guests can open too. */
  isOpen?: true;
}

interface Tile extends ProfileLink {
  icon: IconShapes;
}

const webPage = (name: string, path: string): ProfileLink => ({
  name,
  page: sitePage(name, path),
  isOpen: true,
});

/**
 * None of these sets `isOpen`, so a guest is asked to sign in even for 'Share Feedback'.
 */
export const tiles: readonly Tile[] = [
  { name: 'Your Orders', page: OrderPage(), icon: profileImages.orders },
  { name: 'Your Wishlist', page: WishlistDesignPage(), icon: profileImages.wishlist },
  { name: 'Your Profile', page: AccountDetailPage(), icon: profileImages.profile },
  { name: 'Share Feedback', page: ShareFeedbackPage(), icon: profileImages.feedback },
];

export const yourAccountList: readonly ProfileLink[] = [
  { name: 'Addresses', page: ProfileAddressPage() },
  { name: 'Vemra Wallet / Gifts / Credits', page: VemraWallet() },
  { name: 'Vemra Loyalty Points', page: VemraLoyaltyPage() },
  { name: 'Settings', page: SettingsPage() },
];

export const moreOptionList: readonly ProfileLink[] = [
  { name: 'Help Centre', page: ContactUs({ title: 'Contact Us' }), isOpen: true },
  webPage('Vemra Stores', '/store-locator'),
  webPage('Returns & Exchanges', '/returns-exchanges'),
  webPage('Shipping & Delivery', '/shipping-delivery'),
  webPage('FAQs', '/faqs'),
];

/**
 * A function, so that nothing loads before it is called. The promise rejects as soon as one page
 * fails, though the others go on loading.
 */
export const loadLinkedPages = () =>
  Promise.all(
    [...tiles, ...yourAccountList, ...moreOptionList].map(({ page }) => page.kind.preload()),
  );

/** Opens a link of the tab. A guest has to sign in first, and comes back to the tab. */
export function openProfileLink(context: PageContext, { name, page, isOpen }: ProfileLink): void {
  track('Buttons Clicked', 'Profile Page', name);
  // A guest who taps 'Settings' gets the sign-in page, but 'FAQs' opens at once because it sets
  // `isOpen`.
  const mustSignIn = !isOpen && currentShopper.isGuest;
  const signIn = SingInPage({ fromPage: 'fromHome', redirectRoute: PROFILE_BACK });
  void routePushTo(context, mustSignIn ? signIn : page);
}
