/*
 * Walks through the menu of the app and the web pages that it shows in an iframe. The tests start
 * as a guest on the Menu tab, open a group, then a page in it, and check what the shopper sees
 * there or after going back. Where a page must fail or have known content, its request is
 * intercepted before the tap that causes it. The last test leaves the app for a chat in a new
 * browser page.
 */
import { expect, test } from './shop';

test('the menu opens its pages, and back returns to the same place in it', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await shop.tab('Menu').tap();
  const guide = shop.top.getByRole('button', { name: 'BUYING GUIDE' });
  await guide.tap();
  const faqs = shop.top.getByRole('button', { name: 'FAQs' });
  await expect(faqs).toBeInViewport();
  await faqs.tap();
  const heading = shop.top.frameLocator('iframe').getByRole('heading', { name: 'FAQs' });
  await expect(heading).toBeVisible();
  // `ready` resolves once the pending fonts have settled. A face that the page doesn't use stays
  // 'unloaded', so the checks ask for one that loaded and none that failed, not for all to be
  // loaded.
  const fonts = await heading.evaluate(async () =>
    [...(await document.fonts.ready)].map(({ status }) => status),
  );
  expect(fonts).toContain('loaded');
  expect(fonts).not.toContain('error');
  await page.goBack();
  // The group isn't tapped again, so this passes only if it is still open and scrolled to the same
  // place.
  await expect(faqs).toBeInViewport();

  await shop.top.getByRole('button', { name: 'Orders' }).tap();
  await expect(shop.top.getByRole('heading', { name: 'Sign In' }).first()).toBeVisible();
  await page.goBack();
  const clicks = await shop.recorded('Segment', 'track');
  expect(clicks).toContainEqual(
    expect.objectContaining({
      event: 'Buttons Clicked',
      properties: expect.objectContaining({ event_label: 'Orders', event_category: 'Footer Menu' }),
    }),
  );
});

test('a page of the web site learns that the app shows it, and its links open inside the app', async ({
  shop,
  page,
}) => {
  // The 3000 pixels keep the second heading off the screen, so that only a working jump to `#b`
  // can bring it into view.
  const body = `<h1>Terms</h1><a href="#b">Fees</a> <a href="/faqs?view=app">More</a>
    <p style="height: 3000px"></p><h2 id="b">Fees</h2>`;
  await page.route('**/terms-and-conditions?view=app', (route) =>
    route.fulfill({ contentType: 'text/html', body }),
  );
  await shop.openAsGuest();
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name: 'POLICIES' }).tap();
  // The wait has to begin before the tap, otherwise the request could be over before anyone
  // listens for it.
  const asked = page.waitForRequest('**/terms-and-conditions?view=app');
  await shop.top.getByRole('button', { name: 'Terms & Conditions' }).tap();
  // `allHeaders` is needed because the plain `headers()` leaves cookies out.
  const { cookie = '' } = await (await asked).allHeaders();
  expect(decodeURIComponent(cookie)).toMatch(/"X-Platform":"app".*"X-HM":"\w+"/);

  const frame = shop.top.frameLocator('iframe');
  await expect(frame.locator('h1')).toBeVisible();
  await shop.standStill();
  await frame.getByRole('link', { name: 'Fees' }).tap();
  await expect(frame.locator('h2')).toBeInViewport();
  await frame.locator('h1').scrollIntoViewIfNeeded();
  await frame.getByRole('link', { name: 'More' }).tap();
  await expect(frame.getByRole('heading', { name: 'FAQs' })).toBeVisible();
});

test('a page of the web site that failed to load can be retried', async ({ shop, page }) => {
  // Only the first request is aborted, so the one that RETRY causes gets through.
  await page.route('**/faqs?view=app', (route) => route.abort(), { times: 1 });
  await shop.openAsGuest();
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name: 'BUYING GUIDE' }).tap();
  await shop.top.getByRole('button', { name: 'FAQs' }).tap();
  await shop.top.getByRole('button', { name: 'RETRY' }).tap();
  const heading = shop.top.frameLocator('iframe').getByRole('heading', { name: 'FAQs' });
  await expect(heading).toBeVisible();
});

test('a menu group that is longer than the screen opens with its heading in sight', async ({
  shop,
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 480 });
  await shop.openAsGuest();
  await shop.tab('Menu').tap();
  const guide = shop.top.getByRole('button', { name: 'BUYING GUIDE' });
  await guide.tap();
  await expect(shop.top.getByRole('button', { name: 'Shipping & Delivery' })).toBeInViewport();
  // The check for visibility passes at the first moment it is true. Half a second lets any
  // scrolling finish, which might still push the heading out.
  await page.waitForTimeout(500);
  await expect(guide).toBeInViewport({ ratio: 1 });
});

test('a tap on customer care opens a chat with the shop', async ({ shop, context }) => {
  // The route belongs to the context because the chat opens in a page of its own, which a route on
  // the first page wouldn't cover.
  await context.route('https://api.whatsapp.com/**', (route) => route.fulfill({ body: 'Chat' }));
  await shop.openAsGuest();
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name: 'Contact Us' }).tap();
  const chat = context.waitForEvent('page');
  await shop.top.getByRole('button', { name: 'Customer Care' }).tap();
  await (await chat).waitForURL(/phone=\d+/);
});
