/*
 * Checks the row of popular styles on the home page and the hearts in the product list behind it.
 * The first test makes an early answer arrive after a later one, and the second carries a guest's
 * wish through the sign-in.
 */
import { expect, test } from './shop';

test('of two chips tapped in a row, the last decides which products are shown and listed', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  const heading = page.getByRole('heading', { name: 'Popular styles' });
  const row = shop.top.locator('main section', { has: heading });
  const chip = (name: string) => row.getByRole('button', { name, exact: true });
  await shop.steer({ slow: { ms: 1500, path: 'popular-styles' } });
  // Waits from before the tap for the answer that is held back by 1500 ms. The delay is then
  // lifted, so the answer for Men can overtake it.
  const answered = page.waitForResponse('**/popular-styles?category_id=1');
  await chip('Women').tap();
  await shop.steer({ slow: null });
  await chip('Men').tap();
  await expect(row.getByText('Sherwani').first()).toBeVisible();
  await answered;
  // The same check as before, now that the late answer for Women has arrived: it must not replace
  // the products for Men.
  await expect(row.getByText('Sherwani').first()).toBeVisible();

  await row.getByRole('button', { name: 'VIEW ALL' }).tap();
  await expect(shop.top.getByRole('heading', { name: 'Men' })).toBeVisible();
});

test('a guest who taps the heart of a listed product and signs in has it on her wishlist', async ({
  shop,
  page,
}) => {
  await shop.openAsGuest();
  await shop.show('HorizontalProductPlp', { title: 'Popular', url: '/popular-styles' });
  const heart = shop.top.getByRole('button', { name: 'Wishlist: Emerald Silk Saree' });
  await heart.tap();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('button', { name: 'Close' }).tap();
  await expect(sheet).toHaveCount(0);
  // Closing the sheet gives up the wish, so the heart may not stay pressed.
  await expect(heart).toHaveAttribute('aria-pressed', 'false');

  await heart.tap();
  await sheet.getByRole('button', { name: 'Continue with Email' }).tap();
  await shop.top.getByLabel('Email', { exact: true }).fill('asha@vemrastyle.example');
  await shop.top.getByLabel('Password', { exact: true }).fill('asha1234');
  await shop.top.getByRole('button', { name: 'SIGN IN', exact: true }).tap();
  // The heart isn't tapped again after the sign-in, so the wish from before has to be carried out
  // by the app.
  await expect(shop.toast).toHaveText('Added to your Wishlist');
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  await heart.tap();
  await expect(shop.toast).toHaveText('Removed from your Wishlist');
  await expect(heart).toHaveAttribute('aria-pressed', 'false');
});
