import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

const FRESH_DESIGNERS = 30;

const designers = (shop: Shop): Locator => shop.top.locator('main').getByRole('region');
const cards = (row: Locator): Locator => row.getByRole('article');

async function openNewArrivals(shop: Shop): Promise<void> {
  await shop.openAsGuest();
  await shop.top.getByRole('button', { name: 'New', exact: true }).first().tap();
  await expect(cards(designers(shop).first()).first()).toBeVisible();
  await shop.standStill();
}

/** Down to where the list ends, in steps that leave it time to follow; tells whom it has shown. */
const scrollToEnd = (shop: Shop): Promise<string[]> =>
  shop.top.locator('main').evaluate(async (list) => {
    const seen = new Set<string>();
    while (!list.textContent.includes('more Items soon')) {
      list.scrollTop += 250;
      await new Promise(requestAnimationFrame);
      for (const row of list.querySelectorAll('section')) seen.add(row.ariaLabel!);
    }
    return [...seen];
  });

test('new designers appear as the shopper scrolls, and only those nearby are kept', async ({
  shop,
}) => {
  await openNewArrivals(shop);
  expect(await scrollToEnd(shop)).toHaveLength(FRESH_DESIGNERS);
  expect(await designers(shop).count()).toBeLessThan(FRESH_DESIGNERS / 2);
});

test('a row slides without pulling the page along, and goes on at its end', async ({ shop }) => {
  await openNewArrivals(shop);
  const row = designers(shop).first();
  const seen = async () => (await row.getByRole('list').boundingBox())!.y;
  const height = await seen();
  const slid = () => row.getByRole('list').evaluate((list) => list.scrollLeft);
  const FIRST_PAGE = 15 * 169;
  await expect(async () => {
    const finger = await shop.touch(row.getByRole('list'), { x: 320, y: 120 });
    await finger.moveBy(-300, -60, 4);
    await finger.letGo();
    expect(await slid()).toBeGreaterThan(FIRST_PAGE);
  }).toPass();
  expect(await seen()).toBe(height);
  expect(await cards(row).count()).toBeLessThan(10);

  // Where it came to rest, it stands again after a way down and up.
  let place = 0;
  await expect(async () => {
    const before = place;
    place = await slid();
    expect(place).toBe(before);
  }).toPass({ intervals: [300] });
  const name = await row.getAttribute('aria-label');
  await scrollToEnd(shop);
  await expect(shop.top.getByRole('region', { name: name!, exact: true })).toHaveCount(0);
  await shop.top.locator('main').evaluate((list) => (list.scrollTop = 0));
  await expect.poll(slid).toBe(place);
});

test('VIEW ALL opens the latest of the designer', async ({ shop, page }) => {
  await openNewArrivals(shop);
  const row = designers(shop).nth(1);
  const name = (await row.getAttribute('aria-label'))!;
  const latest = await cards(row).first().getByRole('button').textContent();
  await row.getByRole('button', { name: 'VIEW ALL' }).tap();
  const first = shop.top.locator('main').getByRole('article').first();
  await expect(first).toContainText(name);
  await expect(shop.top.getByRole('region')).toHaveCount(0);
  const product = latest!.replace(/^New/, '').split('₹')[0]!;
  await expect(first).toContainText(product);
  await page.goBack();
  await expect(designers(shop).nth(1)).toBeVisible();
});

test('whoever narrows the new arrivals sees products, until she takes it back', async ({
  shop,
}) => {
  await openNewArrivals(shop);
  const chip = shop.top.getByRole('button', { name: 'Ready To Ship', exact: true });
  const products = shop.top.locator('main').getByRole('article');
  await chip.tap();
  await expect(designers(shop)).toHaveCount(0);
  await expect(products.first()).toContainText('Ready to Ship');
  await chip.tap();
  await expect(cards(designers(shop).first()).first()).toBeVisible();

  await shop.top.getByRole('button', { name: 'Refine', exact: true }).tap();
  await shop.top.getByRole('radio', { name: 'Price Low to High' }).tap();
  await shop.top.getByRole('button', { name: 'Show Results' }).tap();
  await expect(products.first()).toBeVisible();
  await expect(designers(shop)).toHaveCount(0);
});
