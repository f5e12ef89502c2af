/*
 * Checks the rails of recommendations on a product page: when they load, what a failed or late one
 * does to the page, and whether going back restores each scroll position. Tests open a product by
 * link, then use scrollTo to come near a rail, since rails are requested on approach. Request
 * lists from watchRequests fill up as the test goes on, so they are created before the page opens.
 */
import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

const SAREE = 100_118;

async function openProduct(shop: Shop, id = SAREE): Promise<void> {
  await shop.open(`/?link=/designer/piece/${id}`);
  await expect(shop.top.getByRole('button', { name: 'Share' })).toBeVisible();
  await shop.standStill();
}

const rail = (shop: Shop, name: string) => shop.top.getByRole('region', { name });
/**
 * Regions without a list are left out, so this counts rails that have something to show.
 */
const rails = (shop: Shop) => shop.top.getByRole('region').filter({ has: shop.page.locator('ul') });

/** Scrolls in steps, so that the rails near the screen have time to load. */
async function scrollTo(shop: Shop, place: Locator): Promise<void> {
  const body = shop.top.locator('main');
  // While the rail is missing, each try moves down 300 pixels and gives it 300 ms to appear; a
  // miss throws, and toPass tries again. A rail that is already attached skips this, so scrollTo
  // can also lead back up.
  await expect(async () => {
    if ((await place.count()) === 0) {
      await body.evaluate((main) => main.scrollBy({ top: 300 }));
      await expect(place).toBeAttached({ timeout: 300 });
    }
  }).toPass();
  await place.evaluate((element) => element.scrollIntoView({ block: 'center' }));
}

const scrolled = (shop: Shop) => shop.top.locator('main').evaluate((main) => main.scrollTop);

test('recommendations load once, when the shopper scrolls near them, and open a listing', async ({
  shop,
}) => {
  const recommended = shop.watchRequests('/recommendations/');
  const viewed = shop.watchRequests('customers-also-viewed');
  await openProduct(shop);
  expect(recommended).toEqual([]);
  await scrollTo(shop, rail(shop, 'Best Paired With'));
  // Coming near the first rail must not yet load the one further down.
  expect(viewed).toEqual([]);
  await scrollTo(shop, rail(shop, 'Customer Also Viewed'));
  await scrollTo(shop, rail(shop, 'Best Paired With'));
  await scrollTo(shop, rail(shop, 'Customer Also Viewed'));
  // Two requests came from the recommendations path and one for the viewed products. The trips
  // back and forth added none.
  expect([recommended.length, viewed.length]).toEqual([2, 1]);

  await scrollTo(shop, rail(shop, 'Curated By Vemra'));
  await rail(shop, 'Curated By Vemra').getByRole('button').first().tap();
  await expect(shop.top.getByRole('button', { name: 'Refine' })).toBeVisible();
});

test('recommendations that fail to load are left out, and late ones move nothing', async ({
  shop,
}) => {
  await shop.steer({
    fail: { status: 500, html: true, path: '/bought-together' },
    slow: { ms: 5000, path: '/curate-exposure-products' },
  });
  await openProduct(shop, 100_701);
  const next = rail(shop, 'Customer Also Viewed');
  await scrollTo(shop, next);
  const titles = () => rails(shop).evaluateAll((all) => all.map((one) => one.ariaLabel));
  // The failed rail has no place here, not even an empty one, and the slow "Curated By Vemra" has
  // not come yet.
  expect(await titles()).toEqual([
    'Similar Products',
    'Faster Delivery Styles',
    'Customer Also Viewed',
  ]);
  // Measured while the slow rail is still due. If it pushed its neighbours when it came, the
  // second box would differ.
  const before = await next.boundingBox();
  await expect(rail(shop, 'Curated By Vemra')).toBeAttached();
  expect(await next.boundingBox()).toEqual(before);
  await expect(shop.toast).toHaveText('');
});

test('back leads through ten products opened from one another, each as it was left', async ({
  shop,
}) => {
  // Triples the time limit, as ten products are opened and left again.
  test.slow();
  await openProduct(shop);
  const left: { name: string; top: number; slid: number }[] = [];
  const place = async () => {
    const cards = rail(shop, 'Similar Products').locator('ul');
    return {
      name: await shop.top.locator('header h1, header h2').first().innerText(),
      top: await scrolled(shop),
      slid: await cards.evaluate((list) => list.scrollLeft),
    };
  };
  for (let depth = 0; depth < 10; depth += 1) {
    const similar = rail(shop, 'Similar Products');
    await scrollTo(shop, similar);
    // The offset differs at each depth, from 340 to 349, so a position restored from the wrong
    // product would be noticed.
    await similar.locator('ul').evaluate((list, by) => list.scrollTo({ left: by }), 340 + depth);
    const card = similar.getByRole('listitem').nth(3).getByRole('button').first();
    // A tap scrolls its target into view by itself. Doing that beforehand keeps the recorded place
    // equal to the one that is left.
    await card.scrollIntoViewIfNeeded();
    left.push(await place());
    await card.tap();
    await expect(shop.top.getByRole('button', { name: 'Share' })).toBeVisible();
    await shop.standStill();
  }
  for (const before of left.toReversed()) {
    await shop.top.getByRole('button', { name: 'Back' }).tap();
    await expect(shop.page.locator('[data-phase=leaving]')).toHaveCount(0);
    // Polls because the position may be restored shortly after the page appears.
    await expect.poll(place).toEqual(before);
  }
});

test('the buttons above a product’s pictures open sheets with recommendations', async ({
  shop,
  page,
}) => {
  await openProduct(shop);
  const sheet = (name: string) => page.getByRole('dialog', { name });
  const open = (name: string | RegExp) => shop.top.getByRole('button', { name }).tap();
  await open('Shop the look');
  await expect(sheet('Shop The Look').getByRole('listitem').first()).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet('Shop The Look')).toHaveCount(0);

  await open('Sarees shipping in 24 hours');
  await sheet('Ships in 24 Hours').getByRole('button', { name: 'VIEW ALL' }).tap();
  await expect(shop.top.getByRole('button', { name: 'Refine' })).toBeVisible();
  await shop.top.getByRole('button', { name: 'Back' }).tap();
  await shop.standStill();

  await open('View Similar');
  const card = sheet('Similar Products').getByRole('listitem').first();
  // Read before the tap, since the sheet is gone afterwards. The comparison ignores case because
  // the two places may write the name differently.
  const name = await card.locator('b').innerText();
  await card.getByRole('button').first().tap();
  await expect(sheet('Similar Products')).toHaveCount(0);
  await expect(shop.top.locator('main')).toContainText(name, { ignoreCase: true });
});
