/*
 * These tests open the size guide from a product page or from the sheet that asks for a size, and
 * check that both places agree on the chosen size. Sizes can be chosen and bought inside the
 * guide, so the tests also cover what remains after a refused purchase, a sold-out size and a
 * successful one. Refusals are switched on in the sandbox just before the tap that should meet
 * them.
 */
import type { Locator } from '@playwright/test';
import { button, expect, test, type Shop } from './shop';

/**
 * The match is exact because a loose search for "S" would find each name with an s in it. The
 * place is a parameter since the same sizes appear on pages and in the sheet.
 */
const size = (place: Locator, name: string) => place.getByRole('radio', { name, exact: true });

/** From the page of a product, or from the sheet that asks for a size. */
async function openGuide(shop: Shop): Promise<void> {
  // The search covers the whole document, because the button may be in a sheet and not in the
  // topmost page.
  await shop.page.getByRole('button', { name: 'Size Guide' }).tap();
  await expect(shop.top.getByRole('heading', { name: 'Size Guide' })).toBeVisible();
  await shop.standStill();
}

test('the size guide and the product page show the same chosen size, even after buying in the guide', async ({
  shop,
  page,
}) => {
  const { top } = shop;
  await shop.open('/?link=/designer/piece/100701');
  await size(top, 'M').tap();
  await openGuide(shop);
  // A list of texts demands exactly these rows in this order. The cells are joined without a
  // space, so size M with 91.4 reads "M91.4".
  await expect(top.getByRole('row')).toHaveText([/Bust/, /^S86\.4/, /^M91\.4/, /^XL101\.6/]);
  await expect(size(top, 'M')).toBeChecked();
  await page.goBack();
  // The Share button serves as the sign that the product page is on top again.
  await expect(button(top, 'Share')).toBeVisible();
  await expect(size(top, 'M')).toBeChecked();

  await openGuide(shop);
  // The tap goes to a measurement, not to the radio button. The whole row of XL has to react, and
  // the price must follow the size.
  await top.getByRole('cell', { name: '101.6' }).tap();
  await expect(top.locator('main')).toContainText('₹ 22,000');
  await shop.steer({ refuse: { code: 911, path: '/cart/v1/cart' } });
  await button(top, 'ADD TO BAG').tap();
  await expect(shop.toast).toContainText('sorry');
  await shop.steer({ refuse: null });
  // The size isn't chosen again after the refusal, so the guide must have kept it. A successful
  // purchase then closes the guide by itself.
  await button(top, 'ADD TO BAG').tap();
  await expect(button(top, 'Share')).toBeVisible();
  await expect(size(top, 'XL')).toBeChecked();
  await expect(button(top, 'GO TO BAG')).toBeVisible();
});

test('a size that has just been sold leaves the guide and the page', async ({ shop, page }) => {
  const { top } = shop;
  await shop.open('/?link=/designer/piece/100701');
  await size(top, 'M').tap();
  await openGuide(shop);
  await shop.steer({ refuse: { code: 1604, message: 'Just sold', path: '/cart/v1/cart' } });
  // The real answer is fetched and M is taken out of it, as if it had been sold. The route must be
  // in place before the tap, because the app asks for the sizes again after the refusal.
  await page.route('**/quick-price', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    json.data.sizes = json.data.sizes.filter(({ name }: { name: string }) => name !== 'M');
    await route.fulfill({ response, json });
  });
  await button(top, 'ADD TO BAG').tap();
  await expect(shop.toast).toHaveText('Just sold');
  await expect(size(top, 'M')).toHaveCount(0);
  await page.goBack();
  await expect(button(top, 'Share')).toBeVisible();
  // Waiting for S shows that the sizes are drawn. Otherwise the missing M would prove nothing on a
  // page that is still empty.
  await expect(size(top, 'S')).toBeVisible();
  await expect(size(top, 'M')).toHaveCount(0);
});

test('a product leaves the wishlist when it goes into the bag from the size guide', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/wishlist');
  const tiles = shop.top.getByRole('article');
  await expect(tiles).toHaveCount(3);
  await button(tiles.first(), 'Move to bag').tap();
  const sheet = page.getByRole('dialog', { name: 'SELECT SIZE' });
  await openGuide(shop);
  await size(shop.top, 'S').tap();
  await button(shop.top, 'Back').tap();
  // The size chosen in the guide must reach the sheet below it, though nothing has been bought
  // yet.
  await expect(size(sheet, 'S')).toBeChecked();

  await openGuide(shop);
  await button(shop.top, 'ADD TO BAG').tap();
  // Buying in the guide has to finish what the sheet began: the sheet closes and the wishlist
  // shrinks from three tiles to two.
  await expect(sheet).toHaveCount(0);
  await expect(tiles).toHaveCount(2);
  await expect(shop.top.getByRole('button', { name: /^Bag, / })).toHaveText('3');
  const events = await shop.recorded('Segment', 'track');
  // The purchase passes through the guide, the sheet and the wishlist, but must be reported once.
  expect(events.filter(({ event }) => event === 'Product Added')).toHaveLength(1);
});
