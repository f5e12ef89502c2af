/*
 * Signs a shopper in on a real navigator and checks which pages `routingToHomeORLink` leaves open.
 * Each test starts from a new stack of home with a product page above it. It then calls the
 * function and compares the names of the mounted routes. The selected home tab is checked as well,
 * because a profile link changes the tab and not the page.
 */
import { beforeEach, expect, test } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { appModel } from '@/core/state/app_models';
import { HOME_TAB, HomeProvider, PROFILE_BACK, PROFILE_TAB } from './home_provider';
import { AppNavigator } from '@/core/navigation/navigator';
import { AppHome, PDPPage, SignUp, SingInPage } from './pages';
import { ROUTE_BACK_TO_PRODUCT, routingToHomeORLink } from './router';

let navigator: AppNavigator;
const open = () => navigator.routes.filter((route) => route.mounted).map((route) => route.name);
const WISHLIST = 'https://shop.example/wishlist';

beforeEach(async () => {
  await setupLocator();
  appModel(HomeProvider).changePageBottomBar(HOME_TAB);
  navigator = new AppNavigator(AppHome(), () => AppHome());
  void navigator.push(PDPPage({ url: '/a/b/1' }));
});

// An empty link counts as no link, so `fromCart` decides between the bag and home; a link that is
// set wins over it.
test.each([
  { link: undefined, fromCart: false, top: '/AppHome' },
  { link: '', fromCart: false, top: '/AppHome' },
  { link: '', fromCart: true, top: '/ShoppingBagPage' },
  { link: 'cart', fromCart: false, top: '/ShoppingBagPage' },
  { link: PROFILE_BACK, fromCart: false, top: '/AppHome', tab: PROFILE_TAB },
  { link: WISHLIST, fromCart: false, top: '/DynamicLink' },
])(
  'after signing in for the link $link (from the bag: $fromCart), the shopper is on $top',
  async (landing) => {
    const { link, fromCart, top, tab = HOME_TAB } = landing;
    // Has to come before `navigator.current` is read, since the page of that context is the one
    // replaced.
    void navigator.push(SingInPage());
    // Resolves although the new page is still open.
    await routingToHomeORLink(navigator.current, true, link, fromCart);
    expect([open().at(-1), appModel(HomeProvider).currentIndex]).toEqual([top, tab]);
    expect(open()).not.toContain('/SingInPage');
  },
);

test.each([true, false])(
  'a shopper who signs in on a product page returns to it (sign-in: %s)',
  async (fromSignIn) => {
    // Stays pending until this page closes. With the sign-up page above it, `fromSignIn` is false
    // and two pages are closed, the upper one first.
    const asked = navigator.push(SingInPage());
    if (!fromSignIn) void navigator.push(SignUp());
    const { current } = navigator;
    await routingToHomeORLink(current, fromSignIn, ROUTE_BACK_TO_PRODUCT, false);
    expect(open()).toEqual(['/AppHome', '/PDPPage']);
    await expect(asked).resolves.toBe(ROUTE_BACK_TO_PRODUCT);
  },
);

// No sheet is pushed here: the context is the product page's own, so closing or replacing anything
// would show up in the list of routes.
test('a sign-in in a sheet leaves the page below it open', async () => {
  const { current } = navigator;
  const popup = { fromPopup: true };
  const result = await routingToHomeORLink(current, true, ROUTE_BACK_TO_PRODUCT, false, popup);
  expect([result, ...open()]).toEqual([ROUTE_BACK_TO_PRODUCT, '/AppHome', '/PDPPage']);
  await routingToHomeORLink(current, true, WISHLIST, false, popup);
  expect(open()).toEqual(['/AppHome', '/PDPPage', '/DynamicLink']);
});
