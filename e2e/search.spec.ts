/*
 * Plays a guest's searches on the search page: reopening earlier searches, typing, tapping
 * results, and recovering from empty, failed and offline searches. The tests start with
 * openSearch, which ends on the Recent tab. A tapped name is checked by leadsToListing, and goBack
 * then returns to the home page, so the next tap finds the search page again. Request watchers are
 * set up before the action they observe, because they see nothing sent earlier.
 */
import type { Locator } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

const INDEX = '/queries';

const box = (shop: Shop): Locator => shop.top.getByRole('searchbox');
const tab = (shop: Shop, name: string): Locator => shop.top.getByRole('tab', { name });
const products = (shop: Shop): Locator => shop.top.locator('main article:visible');

async function openSearch(shop: Shop): Promise<void> {
  await shop.openAsGuest();
  await shop.tab('Search').tap();
  await expect(tab(shop, 'Recent')).toBeVisible();
}

async function leadsToListing(shop: Shop, name: string): Promise<void> {
  await expect(shop.top).toHaveAttribute('data-page', 'PLPDesignView');
  await expect(shop.top.getByRole('heading', { name, exact: true })).toBeVisible();
  await expect(products(shop).first()).toBeVisible();
}

async function goBack(shop: Shop): Promise<void> {
  await shop.standStill();
  await shop.page.goBack();
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
}

test('before typing, one tap opens a category, an earlier search or a product', async ({
  shop,
}) => {
  await openSearch(shop);
  await tab(shop, 'Category').tap();
  // Sarees is opened twice on purpose. The history must list it once and put the latest first, so
  // Sarees, Gowns, Sarees becomes Sarees, Gowns, and the last entry is Gowns.
  for (const name of ['Sarees', 'Gowns', 'Sarees']) {
    await button(shop, name).tap();
    await leadsToListing(shop, name);
    await goBack(shop);
  }
  await tab(shop, 'Recent').tap();
  const history = shop.top.getByRole('region', { name: 'Recent searches' }).getByRole('button');
  await expect(history).toHaveText(['Sarees', 'Gowns']);
  await history.last().tap();
  await leadsToListing(shop, 'Gowns');
  await goBack(shop);

  await products(shop).first().getByRole('button').first().tap();
  await expect(shop.top).toHaveAttribute('data-page', 'PDPPage');
});

test('search results stay on the screen until the next ones arrive', async ({ shop, page }) => {
  await openSearch(shop);
  const asked = shop.watchRequests(INDEX);
  await box(shop).pressSequentially('si');
  await box(shop).press('Enter');
  await expect(shop.toast).toHaveText('Please provide atleast 3 characters to search');
  expect(asked).toEqual([]);
  // This continues the "si" already in the box, giving "silk". The keys come 100 ms apart, and
  // although "sil" is long enough to search for, a single request may go out.
  await box(shop).pressSequentially('lk', { delay: 100 });
  await expect(button(shop, 'Silk sarees')).toBeVisible();
  expect(asked).toHaveLength(1);
  await tab(shop, 'Products').tap();

  // With answers held back for 1500 ms, the checks that follow the request run while the old
  // results should still be showing.
  await shop.steer({ slow: { ms: 1500, path: 'indexes' } });
  const search = page.waitForRequest((request) => request.url().includes(INDEX));
  // End puts the caret behind "silk", so the box then holds "silk saree".
  await box(shop).press('End');
  await box(shop).pressSequentially(' saree');
  await search;
  await expect(products(shop).first()).toBeVisible();
  await expect(tab(shop, 'Products')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(shop, 'Suggestions')).toHaveAttribute('aria-selected', 'true');
  await expect(products(shop).first()).toContainText('Saree');

  const proposals = shop.watchRequests('/pre-search');
  await button(shop, 'Clear').tap();
  await expect(tab(shop, 'Recent')).toBeVisible();
  await expect(box(shop)).toBeFocused();
  expect(proposals).toEqual([]);
});

test('every kind of search result opens its listing, and Enter searches for the words as typed', async ({
  shop,
  page,
}) => {
  await openSearch(shop);
  await box(shop).fill('silk');
  await button(shop, 'Silk sarees').tap();
  await leadsToListing(shop, 'Silk sarees');
  await goBack(shop);

  // Nothing is typed again here: the tabs are there because "silk" and its results survive going
  // back from a listing.
  for (const [kind, name] of [
    ['Categories', 'Silk Sherwanis'],
    ['Top Designers', 'Mohan Sorel'],
    ['Hottest Trends', 'Henna Hours'],
    ['Occasion', 'Festive Wear'],
  ] as const) {
    await tab(shop, kind).tap();
    await button(shop, name).tap();
    await leadsToListing(shop, name);
    await goBack(shop);
  }
  const clicks = JSON.stringify(await shop.recorded('Segment', 'track'));
  for (const event of ['Suggestions Clicked', 'Curates Clicked', 'Occasion Clicked']) {
    expect(clicks).toContain(event);
  }

  await box(shop).fill('Bags & Clutches');
  // Matching the body picks out the search that Enter sends from other requests. The ampersand
  // must arrive as %26, or it would end the query value after "Bags ".
  const search = page.waitForRequest(
    (request) => request.postData()?.includes('app-post-search') ?? false,
  );
  await box(shop).press('Enter');
  await leadsToListing(shop, 'Bags & Clutches');
  expect((await search).postData()).toContain('query=Bags%20%26%20Clutches');
});

test('a search without a result says so, and a failed search can be retried', async ({
  shop,
  page,
}) => {
  await openSearch(shop);
  await box(shop).fill('xyzzyqq');
  await expect(shop.top).toContainText("No Result Found for 'xyzzyqq'");
  await shop.steer({ fail: { status: 500, html: true, path: 'indexes' } });
  await box(shop).fill('gown');
  await expect(shop.top).toContainText('Something Went Wrong');
  // The failure is lifted before the tap, so RETRY itself has to repeat the search for "gown".
  await shop.steer({ fail: null });
  await button(shop, 'RETRY').tap();
  await expect(products(shop).first()).toContainText('Gown');

  await page.context().setOffline(true);
  await box(shop).fill('saree');
  await expect(shop.top).toContainText("You don't have an active internet connection");
  // No RETRY here: once the connection is back, the app must run the waiting search by itself.
  await page.context().setOffline(false);
  await expect(products(shop).first()).toContainText('Saree');
});
