/*
 * Tests how filters narrow a listing: colour, price, designer, category and occasion, up to
 * clearing them and sorting. The usual path is openWomen, refineBy for a group, a tick on a value,
 * then apply, which ends on the refine screen and not on the listing. Results are judged by the
 * number of products in the heading, by the cards, and by the queries that watchIndex collects
 * from the moment it is called.
 */
import type { Locator } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

const value = (shop: Shop, name: string): Locator => shop.top.getByRole('checkbox', { name });
const products = (shop: Shop): Locator => shop.top.getByRole('article');

async function openWomen(shop: Shop): Promise<void> {
  await shop.openAsGuest();
  await shop.show('PLPDesignView', { name: 'Women', url: '/collection/women' });
  await expect(products(shop).first()).toBeVisible();
}

/** Opens a group of the refine screen, from the listing or from the screen itself. */
async function refineBy(shop: Shop, group: string): Promise<void> {
  if ((await shop.top.getAttribute('data-page')) !== 'RefinePage') {
    await button(shop, 'Refine').tap();
  }
  await shop.top.getByRole('button', { name: group }).tap();
  await expect(shop.top.getByRole('heading', { name: group })).toBeVisible();
  await shop.standStill();
}

/** Collects what the app asks the search index from now on. */
function watchIndex({ page }: Shop): string[] {
  const asked: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('/queries')) asked.push(request.postData()!);
  });
  return asked;
}

/**
 * Returns on the refine screen once no alert is left. To see the products, a test still has to tap
 * "Show Results" or "Close Page Icon".
 */
async function apply(shop: Shop): Promise<void> {
  await button(shop, 'APPLY').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'RefinePage');
  await expect(shop.page.getByRole('alert')).toHaveCount(0);
}

async function scrollToEnd(shop: Shop, seen: () => Promise<void> = async () => undefined) {
  const list = shop.top.locator('main');
  await expect(async () => {
    await list.evaluate((element) => element.scrollBy(0, 600));
    // Runs before the end is looked for, because that check throws until the end is reached and
    // would skip whatever came after it. So the last screen is seen too.
    await seen();
    await expect(list).toContainText("We'll be back with more Items soon", { timeout: 50 });
  }).toPass({ intervals: [30], timeout: 45_000 });
}

test('a colour filter that is removed no longer narrows the listing, nor its later pages', async ({
  shop,
}) => {
  await openWomen(shop);
  await refineBy(shop, 'Color');
  await value(shop, 'Red').tap();
  await apply(shop);
  await expect(shop.top.getByRole('heading', { name: 'Refine' })).toContainText('102 products');
  await button(shop, 'Show Results').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'PLPDesignView');
  await expect(products(shop).first()).toBeVisible();

  await refineBy(shop, 'Color');
  // A second tap on the same value unticks it.
  await value(shop, 'Red').tap();
  await apply(shop);
  await button(shop, 'Close Page Icon').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'PLPDesignView');
  // Starts after the filter is gone, since earlier queries rightly contained the colour.
  const asked = watchIndex(shop);
  await expect(async () => {
    await shop.top.locator('main').evaluate((list) => list.scrollBy(0, 1500));
    // Waits for at least two queries, so that later pages are covered. On an empty list the check
    // below would pass without proving anything.
    expect(asked.length).toBeGreaterThanOrEqual(2);
  }).toPass({ intervals: [100] });
  expect(asked.join(' ')).not.toContain('colorID');
});

test('no product is dearer than the price that was chosen', async ({ shop }) => {
  await openWomen(shop);
  await refineBy(shop, 'Price');
  const [lowest, highest] = [shop.top.getByLabel('Min Value'), shop.top.getByLabel('Max Value')];
  // The array form asks for exactly two labels, each with a currency sign, before the fields are
  // filled.
  await expect(shop.top.locator('label')).toContainText(['₹', '₹']);
  await lowest.fill('1900');
  // The highest value is below the lowest, 1100 against 1900, so the range is refused; raising it
  // to 8000 makes it valid.
  await highest.fill('1100');
  await button(shop, 'APPLY').tap();
  await expect(shop.toast).toHaveText('Please enter valid value range.');
  await highest.fill('8000');
  await apply(shop);
  await button(shop, 'Show Results').tap();
  await expect(products(shop).first()).toBeVisible();

  const prices = new Set<number>();
  await scrollToEnd(shop, async () => {
    for (const text of await products(shop).allTextContents()) {
      // Takes the first price on a card: "₹ 2,500" gives "2,500" and then 2500. Cards without a
      // match are skipped.
      const [, price] = /₹ ([\d,]+)/.exec(text) ?? [];
      if (price) prices.add(Number(price.replaceAll(',', '')));
    }
  });
  expect(Math.max(...prices)).toBeLessThanOrEqual(8000);
  // Math.max of nothing is -Infinity, which would pass the limit above. This makes sure that
  // several prices were read.
  expect(prices.size).toBeGreaterThan(3);
});

test('each ticked filter updates the number of products, and no row moves under the finger', async ({
  shop,
}) => {
  await openWomen(shop);
  await refineBy(shop, 'Designer');
  // Away from the top, a list that jumped or was sorted anew after a tick would shift the row, and
  // its box would change.
  await shop.top.locator('main').evaluate((list) => (list.scrollTop = 300));
  const row = value(shop, 'Gulaab Line');
  const before = await row.boundingBox();
  const title = shop.top.getByRole('heading', { name: 'Designer' });
  await expect(title).toContainText(/7\d\d products/);
  await row.tap();
  await expect(title).toContainText('27 products');
  expect(await row.boundingBox()).toEqual(before);
  await value(shop, 'Gota Republic').tap();
  // A second designer widens the choice from 27 to 53, as values of one group add up.
  await expect(title).toContainText('53 products');
  expect(await row.boundingBox()).toEqual(before);

  await button(shop, 'Back').tap();
  // Leaving with "Back" drops ticks that weren't applied, so the full number returns and there is
  // nothing to clear.
  await expect(shop.top.getByRole('heading', { name: 'Refine' })).toContainText(/7\d\d products/);
  await expect(button(shop, 'Clear all')).toBeDisabled();

  const asked = watchIndex(shop);
  await refineBy(shop, 'Color');
  await value(shop, 'Red').tap();
  await expect(shop.top.getByRole('heading', { name: 'Color' })).toContainText('102 products');
  await button(shop, 'Close Page Icon').tap();
  await expect(shop.top).toHaveAttribute('data-page', 'PLPDesignView');
  // The one query comes from ticking Red. Opening the group and closing the screen must not ask
  // again.
  expect(asked).toHaveLength(1);
});

test('a filter that is ticked by mistake can be unticked at once', async ({ shop }) => {
  await openWomen(shop);
  await refineBy(shop, 'Color');
  await shop.tapFast(shop.top.getByText('Red', { exact: true }), 2, 350);
  await expect(value(shop, 'Red')).not.toBeChecked();
});

test('chosen filters stay if the search fails, and "Clear all" removes them', async ({
  shop,
  page,
}) => {
  await openWomen(shop);
  await refineBy(shop, 'Categories');
  await button(shop, 'Sarees').tap();
  await value(shop, 'Silk Sarees').tap();
  await value(shop, 'All Sarees').tap();
  // "All Sarees" takes the place of "Silk Sarees", so one filter remains and not two.
  await expect(shop.top.getByRole('button', { name: /^Remove/ })).toHaveCount(1);
  await apply(shop);

  await refineBy(shop, 'Occasion');
  await page.route('**/indexes/*/queries', (route) => route.abort());
  await value(shop, 'Wedding Wear').tap();
  await apply(shop);
  await expect(shop.toast).toContainText('Something Went Wrong');
  // One mark for each group, Categories and Occasion, although the search for the second has
  // failed.
  await expect(shop.top.getByRole('img', { name: 'chosen' })).toHaveCount(2);
  // Has to come before "Clear all", because the new number of products needs an answer from the
  // index.
  await page.unroute('**/indexes/*/queries');
  await button(shop, 'Clear all').tap();
  await expect(shop.top.getByRole('img', { name: 'chosen' })).toHaveCount(0);
  await expect(shop.top.getByRole('heading', { name: 'Refine' })).toContainText(/7\d\d products/);
  await shop.top.getByRole('radio', { name: 'Price Low to High' }).tap();
  await button(shop, 'Show Results').tap();
  await expect(products(shop).first()).toContainText('₹ 2,500');
});
