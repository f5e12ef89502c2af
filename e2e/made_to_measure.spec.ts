/*
 * Drives the customization form of a piece through the browser, from the page of the piece into
 * the bag and back out of it. Measures and a colour number are typed under `shop.top`, and the
 * form is then opened again from the bag to see whether they survived. The first test also
 * compares the requests to the cart, so it checks what was sent and not only what is shown. The
 * others cover a bag that changes behind the app's back, a screen that shrinks while a field has
 * the focus, and a start from the wishlist.
 */
import { expect, test } from './shop';

test('measures and a colour go into the bag with a piece, and stay when its size is changed there', async ({
  shop,
  page,
}) => {
  // The listener must be in place before the app opens, or early calls would be missing. The array
  // keeps growing through the whole test: the first check compares all of it, the last one only
  // its newest entry.
  const bagCalls: { method: string; path: string; body: unknown }[] = [];
  page.on('request', (request) => {
    // What follows `/cart/v1` becomes the path: a URL ending in `/cart/v1/update-cart/100708/3`
    // gives `/update-cart/100708/3`. Without that marker `path` is undefined and the request is
    // skipped.
    const [, path] = request.url().split('/cart/v1');
    if (path) bagCalls.push({ method: request.method(), path, body: request.postDataJSON() });
  });
  const { top } = shop;
  const button = (name: string) => top.getByRole('button', { name, exact: true });
  const answer = (name: string) => top.getByRole('switch', { name });
  // The exact name matters: before the piece is in the bag the radio is called '₹52,000 M',
  // afterwards just 'M', and a loose 'M' would match both.
  const size = (name: string) => top.getByRole('radio', { name, exact: true });
  const chest = top.getByRole('textbox', { name: 'Chest' });
  const colour = top.getByRole('textbox', { name: 'Color number' });

  await shop.open('/?link=/designer/piece/100708');
  await button('CUSTOMIZE').tap();
  await top.getByRole('checkbox', { name: 'Chest' }).tap();
  // A measure can't be chosen before a size, so the first tap only raises the alert, and Chest has
  // to be tapped again once M is chosen.
  await expect(top.getByRole('alert')).toHaveText('Please select a size');
  await size('₹52,000 M').tap();
  await top.getByRole('checkbox', { name: 'Chest' }).tap();
  await chest.fill('38');
  await answer('Sleeves').tap();
  // The second tap takes the first one back. Sleeves therefore doesn't count among the 2
  // customizations, which are Chest and the colour, and goes out as an empty string.
  await answer('Sleeves').tap();
  await answer('Do you want to change color?').tap();
  await expect(top).toContainText('2 Customizations selected');

  await button('ADD TO BAG').tap();
  // The colour is switched on but has no number yet, so nothing may be sent. The comparison of
  // `bagCalls` further down would show a second entry if it were.
  await expect(top.getByRole('alert')).toHaveText('Please enter your color number');
  await expect(colour).toBeInViewport();
  await colour.fill('71-LL');

  await button('Back').tap();
  await expect(page.getByRole('dialog')).toContainText('All details filled will be cleared.');
  await page.getByRole('button', { name: 'Cancel' }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(chest).toHaveValue('38');
  await expect(colour).toHaveValue('71-LL');

  await button('ADD TO BAG').tap();
  await expect(shop.toast).toHaveText('Added to your Bag');
  await expect(size('M')).toBeChecked();
  const customization = {
    colour_code: '71-LL',
    measurement_known: true,
    measurement_unit: 'inch',
    parameters: {
      Chest: '38',
      Waist: '',
      Hips: '',
      Shoulder: '',
      Length: '',
      Sleeves: '',
      Neckline: '',
    },
    additional_requests: '',
  };
  const products = { id: 100_708, size_id: 3, quantity: 1, customize: true, customization };
  // Comparing the whole array proves that there was exactly one call, so neither the refused
  // attempt nor the cancelled way back reached the bag.
  expect(bagCalls).toEqual([{ method: 'POST', path: '/cart', body: { products } }]);

  await button('GO TO BAG').tap();
  await button('Edit Details').tap();
  await expect(chest).toHaveValue('38');
  await expect(colour).toHaveValue('71-LL');
  await size('₹52,000 L').tap();
  await button('UPDATE').tap();
  await expect(top.getByRole('article')).toHaveCount(1);
  await expect(top.getByRole('article')).toContainText('Size : L');
  // The path still ends in 3, the size the line had before, although the bag now shows L. Only the
  // newest call is looked at, and the customization must go along unchanged.
  expect(bagCalls.at(-1)).toMatchObject({ path: '/update-cart/100708/3', body: { customization } });
});

test('the right measures reach the bag, even if another phone has changed it meanwhile', async ({
  shop,
}) => {
  const { top } = shop;
  const button = (name: string) => top.getByRole('button', { name, exact: true });
  const chest = top.getByRole('textbox', { name: 'Chest' });
  await shop.open('/?link=/designer/piece/100708');
  await button('CUSTOMIZE').tap();
  await top.getByRole('radio', { name: '₹52,000 M' }).tap();
  await top.getByRole('checkbox', { name: 'Chest' }).tap();
  await chest.fill('38');
  const products = { id: 100_708, size_id: 3, quantity: 1 };
  // The same piece in the same size gets into the bag without any measures while the form is open,
  // so adding it must still bring the 38 to that line.
  await shop.changeBagElsewhere('POST', '/cart', { products });
  await button('ADD TO BAG').tap();
  await button('GO TO BAG').tap();
  await button('Edit Details').tap();
  await expect(chest).toHaveValue('38');

  await chest.fill('39');
  const line = { product_id: 100_708, size_id: 3 };
  // The line being edited is gone by the time UPDATE is tapped. The piece must be in the bag
  // afterwards all the same, with 39 and not 38.
  await shop.changeBagElsewhere('DELETE', '/remove-cart', line);
  await button('UPDATE').tap();
  await button('Edit Details').tap();
  await expect(chest).toHaveValue('39');
});

test('the keyboard does not cover the field that is typed into', async ({ shop, page }) => {
  await shop.open('/?link=/designer/piece/100708');
  const { top } = shop;
  await top.getByRole('button', { name: 'CUSTOMIZE' }).tap();
  await top.getByRole('radio', { name: 'M', exact: false }).first().tap();
  const requests = top.getByRole('textbox', { name: /^Additional/ });
  await requests.tap();
  // Shrinking the window to 400 pixels after the tap imitates a keyboard that opens while the
  // field has the focus.
  await page.setViewportSize({ width: 360, height: 400 });
  await expect(requests).toBeInViewport({ ratio: 1 });
  const foot = await top.locator('[data-foot]').boundingBox();
  const field = await requests.boundingBox();
  // Being in the viewport isn't enough, as the foot could lie over the field. A field at y 200
  // that is 80 high ends at 280 and passes only if the foot starts lower than that.
  expect(field!.y + field!.height).toBeLessThan(foot!.y);
});

test('a product leaves the wishlist when it is made to measure and put into the bag', async ({
  shop,
}) => {
  const { top, page } = shop;
  await shop.openSignedIn('dev@vemrastyle.example', '/?link=/designer/piece/100708');
  // Patterns respect case where plain names don't, which keeps this button apart from the one
  // starting with 'Wishlist' two steps later.
  await top.getByRole('button', { name: /^WISHLIST/ }).tap();
  await expect(shop.toast).toHaveText('Added to your Wishlist');
  await top.getByRole('button', { name: /^Wishlist/ }).tap();
  await top.getByRole('button', { name: 'Move to bag' }).tap();
  await page.getByRole('button', { name: 'Size Guide' }).tap();
  await top.getByRole('button', { name: 'CUSTOMIZE' }).tap();
  await top.getByRole('radio', { name: 'M', exact: false }).first().tap();
  await top.getByRole('checkbox', { name: 'Chest' }).tap();
  await top.getByRole('textbox', { name: 'Chest' }).fill('38');
  await top.getByRole('button', { name: 'ADD TO BAG' }).tap();
  await expect(top).toContainText('Your wishlist is empty');
});
