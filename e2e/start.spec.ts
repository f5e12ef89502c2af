/*
 * These tests check how the app starts and keeps going when the connection, the session or the
 * shop fails. Most of them set the sandbox to misbehave before the app opens or before a call is
 * made, then look at the message and at whether the home page appears. Where something must not
 * happen, the test pauses first, since a check for absence would otherwise pass at once.
 */
import { expect, test } from './shop';

test('the start stops while the connection is lost, and goes on once it is back', async ({
  shop,
  page,
  context,
}) => {
  await shop.steer({ slow: { ms: 1500, path: 'r4/getHDToken' } });
  // The wait is set up before the app opens, because a request that has already gone out would be
  // missed.
  const prepared = page.waitForRequest('**/r4/getHDToken');
  await shop.open();
  await prepared;
  // The slowed call is still under way here, so the connection is lost in the middle of the start.
  await context.setOffline(true);
  await expect(page.getByText('You are offline.', { exact: true })).toBeVisible();
  await expect(page.getByText('Please check your internet connection.')).toBeVisible();
  // Two seconds are longer than the delay of 1.5, so a start that ignored the lost connection
  // would have had time to reach the home page.
  await page.waitForTimeout(2000);
  await expect(page.locator('[data-page=AppHome]')).toHaveCount(0);

  await shop.steer({ slow: null });
  await context.setOffline(false);
  await expect(page.locator('[data-page=AppHome]')).toHaveCount(1);
  await expect(page.locator('[data-page=SplashScreen]')).toHaveCount(0);
});

test('an app opened without a connection starts once there is one', async ({ shop, page }) => {
  // Taking the whole browser offline would keep the page itself from loading. Instead, the page is
  // only told that it is offline, by a script that runs before any code of the app.
  await page.addInitScript(() => {
    let online = false;
    Object.defineProperty(navigator, 'onLine', { get: () => online });
    // This listener is registered first and in the capture phase, so the property already says
    // true when the app hears of the event and asks.
    window.addEventListener('online', () => (online = true), { capture: true });
  });
  await shop.open();
  await expect(page.getByText('You are offline.', { exact: true })).toBeVisible();
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await expect(page.getByText('Browse as Guest')).toBeVisible();
  await expect(page.locator('[data-page=AppHome]')).toHaveCount(1);
});

test('a shopper is told once that her session has ended, even if three calls find out', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await shop.steer({ endSession: 'all' });
  // The watch begins after the start, so the request for the first session isn't counted.
  const bootstraps = shop.watchRequests('/app-bootstrap');
  // Three calls find the session ended. They must share one request for a new session and one
  // popup.
  await shop.call(
    '/velquor/v1/accounts/insights',
    '/velquor/v1/accounts/insights',
    '/velquor/v1/accounts/insights',
  );
  const popup = page.getByRole('dialog');
  await expect(popup).toHaveCount(1);
  await expect(popup).toContainText('Your session has expired.');
  expect(bootstraps).toHaveLength(1);
  // The event may arrive after the popup is shown, so the record is polled.
  await expect
    .poll(() => shop.recorded('Segment', 'track'))
    .toContainEqual(expect.objectContaining({ event: 'Session Expired' }));
  await popup.getByRole('button', { name: 'Sign in' }).click();
  await expect(shop.top.getByRole('heading', { name: 'Sign In' })).toBeVisible();
});

test('if the shop refuses every call, the app stops asking for new sessions', async ({
  shop,
  page,
}) => {
  // Here the watch begins before the app opens, so the normal request of the start counts towards
  // the limit as well.
  const bootstraps = shop.watchRequests('/app-bootstrap');
  await shop.openAsGuest();
  await shop.steer({ fail: { status: 403, path: '/velquor' } });
  await shop.call('/velquor/v1/accounts/insights');
  await expect(page.getByRole('dialog')).toContainText('Your session has expired.');
  // If each refused session led to a new request, two seconds would be enough to exceed the limit.
  await page.waitForTimeout(2000);
  expect(bootstraps.length).toBeLessThan(5);
});

for (const [title, switches, text] of [
  ['answers with an error', { status: 500, html: false }, /taking a short break/],
  ['answers with a web page', { status: 502, html: true }, /Something Went Wrong/],
] as const) {
  test(`a shopper reads what is wrong when the shop ${title}`, async ({ shop, page }) => {
    // An error that the shop phrases itself and a bare web page must give different messages. In
    // both cases the app still has to offer browsing as a guest.
    await shop.steer({ fail: { ...switches, path: '/korvex' } });
    await shop.open();
    await expect(shop.toast).toContainText(text);
    await expect(page.getByText('Browse as Guest')).toBeVisible();
  });
}

test('during maintenance, no link leads into the shop', async ({ shop, page }) => {
  await shop.steer({ maintenance: true });
  await shop.open('/?link=/wishlist');
  await expect(shop.top).toContainText('We are currently undergoing maintenance');
  const asked = shop.watchRequests('url-tag');
  // The first link came with the start; this one reaches an app that is already running. Both must
  // leave the maintenance page in place, and the second may not even cause a request.
  await shop.tell({ openLink: '/wishlist' });
  await page.waitForTimeout(1000);
  await expect(shop.top).toContainText('We are currently undergoing maintenance');
  expect(asked).toEqual([]);
});

test('maintenance ends with the first start after it, on a slow line as well', async ({
  shop,
  page,
}) => {
  await shop.steer({ maintenance: true });
  await shop.open();
  await expect(shop.top).toContainText('We are currently undergoing maintenance');
  await shop.steer({ maintenance: false });
  // The news that maintenance is over arrives 2.5 seconds late. The app must not stay on what it
  // learned at the start before.
  await page.route('**/sandbox/remote-config', async (route) => {
    await page.waitForTimeout(2500);
    await route.continue();
  });
  await shop.open();
  await expect(page.getByText('Browse as Guest')).toBeVisible();
});
