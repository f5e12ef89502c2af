/*
 * Opens links to the shop in both ways they can arrive, as a parameter of the start address and as
 * a message to the running app, and checks which page ends up on top. Going back is part of the
 * check, since a link that starts the app has no earlier page of its own to return to. Where a
 * test is about requests, it records or delays them before the link is opened.
 */
import { expect, test, type Shop } from './shop';

/** Opens a link as another app would while this one is running. */
const openLink = (shop: Shop, url: string) => shop.tell({ openLink: url });

const site = 'https://www.vemrastyle.com';

for (const [link, heading] of [
  ['/devika-arul/emerald-silk-saree/100118', 'Emerald Silk Saree'],
  ['/wishlist', 'My Wishlist'],
  ['/user/my-orders?order_id=9', 'Sign In'],
] as const) {
  test(`${link} opens "${heading}" at a cold start and in the running app, and back leads home`, async ({
    shop,
    page,
  }) => {
    const title = shop.top.getByRole('heading', { name: heading }).first();
    // Encoding keeps a query such as ?order_id=9 inside the link parameter instead of making it
    // part of the app's own address.
    await shop.open(`/?link=${encodeURIComponent(site + link)}`);
    await expect(title).toBeVisible();
    await page.goBack();
    await page.getByRole('button', { name: 'Browse as Guest' }).click();
    await expect(shop.top).toHaveAttribute('data-page', 'AppHome');

    await expect(page.locator('[data-page=HomePage] img').first()).toBeVisible();
    // Watching begins only after the home page has shown a picture, so its first load isn't
    // counted. The list must still be empty after going back, which means that home was not loaded
    // again.
    const asked = shop.watchRequests('/velquor/v1/home');
    await openLink(shop, site + link);
    await expect(title).toBeVisible();
    await page.goBack();
    await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
    expect(asked).toEqual([]);
  });
}

test('the key of a password link never reaches the analytics, and back leads to the welcome page', async ({
  shop,
  page,
}) => {
  const link = `${site}/user/reset-password?id=7&key=top-secret`;
  await shop.open(`/?link=${encodeURIComponent(link)}`);
  await expect(shop.top.getByRole('heading', { name: 'Reset Password' })).toBeVisible();
  expect(JSON.stringify(await shop.recorded())).not.toContain('top-secret');
  await page.goBack();
  await shop.top.getByRole('button', { name: 'SIGN IN' }).tap();
  await expect(shop.top.getByRole('heading', { name: 'Sign In' })).toBeVisible();
  await page.goBack();
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
});

test('a guest is told why a link asks to sign in', async ({ shop }) => {
  await shop.openAsGuest();
  await openLink(shop, `${site}/user/wallet`);
  await expect(shop.toast).toContainText('You need to Login to View Your Wallet');
  await expect(shop.top.getByRole('heading', { name: 'Sign In' }).first()).toBeVisible();
});

test('of two links opened in a row, the later one stays open', async ({ shop, page }) => {
  await shop.openAsGuest();
  await shop.steer({ slow: { ms: 1500, path: 'url-tag' } });
  const asked = page.waitForRequest('**/url-tag');
  await openLink(shop, `${site}/user/wallet`);
  // The first link's request must have set out while the delay is on. Lifting the delay earlier
  // would let both links be answered quickly, and nothing would overtake.
  await asked;
  await shop.steer({ slow: null });
  await openLink(shop, `${site}/wishlist`);
  const wishlist = shop.top.getByRole('heading', { name: 'My Wishlist' }).first();
  await expect(wishlist).toBeVisible();
  // Longer than the delay of 1500 ms, so the late answer to the first link has had time to do harm
  // before the second look.
  await page.waitForTimeout(2000);
  await expect(wishlist).toBeVisible();
  await expect(page.locator('[data-page=DynamicLink]')).toHaveCount(0);
});

test('a link to the shop’s services doesn’t order what is in the bag', async ({ shop, page }) => {
  await shop.openSignedIn();
  const url = `${new URL(page.url()).origin}/korvex/order/v1/checkout/order/cod`;
  const asked = shop.watchRequests('/order/cod');
  // The answer declares the order call to be a page for the web view. The app must refuse it even
  // then, as merely loading that address could place an order.
  await page.route('**/url-tag', (route) =>
    route.fulfill({ json: { message: 'Success', data: { url, url_tag: 'web_view' } } }),
  );
  await openLink(shop, url);
  await expect(shop.top).toHaveAttribute('data-page', 'WebViewContainer');
  await expect(shop.top.getByText('Something Went Wrong')).toBeVisible();
  expect(asked).toEqual([]);
});
