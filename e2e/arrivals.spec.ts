/*
 * Checks the page of new arrivals, where each designer has a row of products that slides sideways.
 * Designers are regions and products are articles, so a page without regions is a plain product
 * list, and the tests tell the two views apart by that. openNewArrivals brings every test to the
 * same settled start. Rows far from the screen are taken out of the page, so whatever concerns the
 * whole list is gathered by scrollToEnd on the way down.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

/**
 * The full scroll must give this many names, and half of it, 15, is the bound for rows drawn at
 * one time.
 */
const FRESH_DESIGNERS = 30;

const designers = (shop: Shop): Locator => shop.top.locator('main').getByRole('region');
const cards = (row: Locator): Locator => row.getByRole('article');

async function openNewArrivals(shop: Shop): Promise<void> {
  await shop.openAsGuest();
  await shop.top.getByRole('button', { name: 'New', exact: true }).first().tap();
  await expect(cards(designers(shop).first()).first()).toBeVisible();
  await shop.standStill();
}

/** Scrolls to the end in small steps, so that every row is drawn; gives the designers' names. */
const scrollToEnd = (shop: Shop): Promise<string[]> =>
  shop.top.locator('main').evaluate(async (list) => {
    // A row is met in many steps and may be gone by the end, so names are collected in a set as
    // they pass.
    const seen = new Set<string>();
    while (!list.textContent.includes('more Items soon')) {
      list.scrollTop += 250;
      // Waiting a frame lets the app answer the scroll before the rows are read.
      await new Promise(requestAnimationFrame);
      for (const row of list.querySelectorAll('section')) seen.add(row.ariaLabel!);
    }
    return [...seen];
  });

test('all new designers appear on scrolling, and only those near the screen are drawn', async ({
  shop,
}) => {
  await openNewArrivals(shop);
  expect(await scrollToEnd(shop)).toHaveLength(FRESH_DESIGNERS);
  expect(await designers(shop).count()).toBeLessThan(FRESH_DESIGNERS / 2);
});

test('a swiped row of new arrivals loads more products, keeps its place and leaves the page still', async ({
  shop,
}) => {
  await openNewArrivals(shop);
  const row = designers(shop).first();
  // The list's height on the screen. It must be the same after the swipes, which shows that the
  // page did not scroll along.
  const seen = async () => (await row.getByRole('list').boundingBox())!.y;
  const height = await seen();
  const slid = () => row.getByRole('list').evaluate((list) => list.scrollLeft);
  // 15 * 169 is 2535 pixels. Sliding further than this takes products from beyond the first page.
  const FIRST_PAGE = 15 * 169;
  // Each round swipes once more and adds to the distance, until the row is past the first page.
  // The finger also moves 60 up, which must not scroll the page.
  await expect(async () => {
    const finger = await shop.touch(row.getByRole('list'), { x: 320, y: 120 });
    await finger.moveBy(-300, -60, 4);
    await finger.letGo();
    expect(await slid()).toBeGreaterThan(FIRST_PAGE);
  }).toPass();
  expect(await seen()).toBe(height);
  expect(await cards(row).count()).toBeLessThan(10);

  // Once the row has stopped, it must be at the same place after scrolling away and back.
  let place = 0;
  // Two readings 300 ms apart must agree. Readings of 2700, 2900 and 2900 fail against 0, fail
  // against 2700, then pass.
  await expect(async () => {
    const before = place;
    place = await slid();
    expect(place).toBe(before);
  }).toPass({ intervals: [300] });
  // `row` means whichever region comes first at the moment, so the name is needed to ask for this
  // designer after scrolling.
  const name = await row.getAttribute('aria-label');
  await scrollToEnd(shop);
  // The row must really have left the page, or finding its old place again would prove nothing.
  await expect(shop.top.getByRole('region', { name: name!, exact: true })).toHaveCount(0);
  await shop.top.locator('main').evaluate((list) => (list.scrollTop = 0));
  await expect.poll(slid).toBe(place);
});

test('VIEW ALL opens the designer’s products, the newest first', async ({ shop, page }) => {
  await openNewArrivals(shop);
  const row = designers(shop).nth(1);
  const name = (await row.getAttribute('aria-label'))!;
  const latest = await cards(row).first().getByRole('button').textContent();
  await row.getByRole('button', { name: 'VIEW ALL' }).tap();
  const first = shop.top.locator('main').getByRole('article').first();
  await expect(first).toContainText(name);
  await expect(shop.top.getByRole('region')).toHaveCount(0);
  // The button's text runs together, as in "NewIvory Gown₹12,000". Cutting the leading "New" and
  // all from the first ₹ leaves "Ivory Gown".
  const product = latest!.replace(/^New/, '').split('₹')[0]!;
  await expect(first).toContainText(product);
  await page.goBack();
  await expect(designers(shop).nth(1)).toBeVisible();
});

test('filtering or sorting the new arrivals lists single products instead of designers', async ({
  shop,
}) => {
  await openNewArrivals(shop);
  const chip = shop.top.getByRole('button', { name: 'Ready To Ship', exact: true });
  const products = shop.top.locator('main').getByRole('article');
  await chip.tap();
  await expect(designers(shop)).toHaveCount(0);
  await expect(products.first()).toContainText('Ready to Ship');
  // A second tap on the chip switches the filter off, and the designers come back.
  await chip.tap();
  await expect(cards(designers(shop).first()).first()).toBeVisible();

  await shop.top.getByRole('button', { name: 'Refine', exact: true }).tap();
  await shop.top.getByRole('radio', { name: 'Price Low to High' }).tap();
  await shop.top.getByRole('button', { name: 'Show Results' }).tap();
  await expect(products.first()).toBeVisible();
  await expect(designers(shop)).toHaveCount(0);
});
