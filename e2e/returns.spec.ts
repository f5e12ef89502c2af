/*
 * Takes returns and exchanges from an order to the final confirmation, with the refusals on the
 * way: missing or unsuitable photos, no delivery date, an unknown bank code. raiseReturn opens one
 * order line by link and starts the form, and choose then picks the options in turn. The form must
 * survive a refusal, as the tests correct one thing and send it again.
 */
import { button, expect, test, type Shop } from './shop';

const ASHA = 'asha@vemrastyle.example';

/** An order of four pieces, delivered some days ago. */
const DELIVERED = 70_067;
/** An order that is still on its way, with cash on delivery. */
const ON_DELIVERY = 70_074;

/**
 * Names match by part, and Playwright refuses to tap when several elements match. So "Refund" has
 * to be chosen before options such as "Refund in wallet" are on the page.
 */
const choose = ({ top }: Shop, name: string): Promise<void> =>
  top.getByRole('radio', { name }).tap();

/** Opens the details of an order line by a link, and starts its return there. */
async function raiseReturn(shop: Shop, order: number, line = 1, name = 'Raise Return') {
  const query = `order_id=${order}&order_detail_id=${order * 100 + line}`;
  await shop.openSignedIn(ASHA, `/?link=${encodeURIComponent(`/orders?${query}`)}`);
  await button(shop, name).tap();
  await expect(shop.top).toHaveAttribute('data-page', 'ReturnFlow');
  await shop.standStill();
}

const addPhoto = (shop: Shop, content?: Promise<Buffer>): Promise<void> =>
  shop.givePhoto(button(shop, 'Add Images'), content);

test('if the shop refuses photos for a return, the shopper reads why and can send others', async ({
  shop,
}) => {
  await raiseReturn(shop, DELIVERED);
  await choose(shop, 'It arrived damaged');
  await choose(shop, 'Refund');
  await choose(shop, 'Refund in wallet');
  await button(shop, 'Return').tap();
  // Damage has to be shown in pictures, so the form isn't accepted without them. The reason "It
  // does not fit" in the next test goes through without photos.
  await expect(shop.toast).toContainText('Please upload recieved product images');

  const photos = shop.top.getByAltText(/^Your photo/);
  // Plain text in place of an image. It must not count as a photo, so the next one added is the
  // first.
  await addPhoto(shop, Promise.resolve(Buffer.from('The seam is open')));
  await expect(shop.toast).toContainText("This file isn't a picture.");
  await addPhoto(shop);
  await expect(photos).toHaveCount(1);
  await addPhoto(shop);
  await expect(photos).toHaveCount(2);
  const refuse = { code: 1, message: 'These are too dark.', path: '/return-item-images' };
  // Unlike a failure, a refusal carries a message from the shop, and the shopper has to read
  // exactly that.
  await shop.steer({ refuse });
  await button(shop, 'Return').tap();
  await expect(shop.toast).toContainText('These are too dark.');

  await shop.steer({ refuse: null });
  await button(shop, 'Remove photo 2').tap();
  await expect(photos).toHaveCount(1);
  await addPhoto(shop);
  await expect(photos).toHaveCount(2);
  await button(shop, 'Return').tap();
  await expect(shop.top.getByText('Return Request Submitted')).toBeVisible();
  await expect(shop.top.getByText('Refund Amount - Wallet')).toBeVisible();
  // The order was opened by a link, so there is no list of orders to go back to.
  await button(shop, 'DONE').tap();
  await expect(shop.tab('Home')).toBeVisible();
});

test('a parcel paid in cash can be returned before the shop knows of its delivery', async ({
  shop,
  page,
}) => {
  const sent = shop.watchRequests('/return-item');
  await raiseReturn(shop, ON_DELIVERY, 1, 'Return (Item delivered?)');
  await button(shop, 'Continue').tap();
  await expect(shop.toast).toContainText('Please confirm item delivery date');
  await button(shop, 'Please confirm item delivery date:').tap();
  // Confirms the date that the picker offers, without choosing another.
  await page.getByRole('button', { name: 'Select' }).tap();
  await button(shop, 'Continue').tap();
  await choose(shop, 'It does not fit');
  await choose(shop, 'Refund');
  await choose(shop, 'Refund to original source');

  const type = (title: string, text: string) =>
    shop.top.getByLabel(title, { exact: true }).fill(text);
  await type('Account Number', '0012345678');
  await type('Re-enter account Number', '0012345678');
  await type('Account holder name', 'Asha Raman');
  await type('IFSC', 'LOTUS');
  await type('Bank name', 'Lotus Bank');
  await type('Branch name', 'Bengaluru');
  // Remembers where the button is before the window shrinks and grows, as it does when a keyboard
  // opens and closes. The tap below goes to that place directly, because a tap on the locator
  // would wait for the button to be ready.
  const place = (await button(shop, 'Return').boundingBox())!;
  await page.setViewportSize({ width: 360, height: 440 });
  await page.setViewportSize({ width: 360, height: 740 });
  // The keyboard has closed between two taps on its "Done".
  await page.touchscreen.tap(place.x + 20, place.y + 20);
  await shop.standStill();
  // The stray tap must not send the return. The list has been filling since before the form was
  // opened, so an early request would be in it.
  expect(sent).toHaveLength(0);
  await button(shop, 'Return').tap();
  await expect(shop.toast).toContainText('We can’t find a bank with this IFSC.');
  await type('IFSC', 'LOTS0001234');
  await button(shop, 'Return').tap();
  await expect(shop.top.getByText('Return Request Submitted')).toBeVisible();
  await expect(shop.top.getByText('Refund to Source')).toBeVisible();
});

test('a piece can be exchanged for another product, and the list of orders shows it', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn(ASHA, '/?link=/user/my-orders');
  const piece = button(shop, 'Details of Seed Pearl Maang Tikka').first();
  await piece.tap();
  await button(shop, 'Raise Return').tap();
  await choose(shop, 'I have changed my mind');
  await choose(shop, 'Exchange');
  await choose(shop, 'Same Product');
  await expect(shop.top.getByRole('radio', { name: 'FREE SIZE' })).toBeVisible();
  // Changes from the sizes of the same piece to a link for another product; the form has to follow
  // the switch.
  await choose(shop, 'With other Item');
  // Resolves the path against the current page, which gives a full address like one that a shopper
  // would paste.
  const link = new URL('/products/saree/100118', page.url()).href;
  await shop.top.getByPlaceholder(/^Example/).fill(link);
  await button(shop, 'Submit').tap();
  // Without exact, "M" would match by part and without regard to case, as in "With other Item".
  await shop.top.getByRole('radio', { name: 'M', exact: true }).tap();
  await button(shop, 'Exchange').tap();
  await expect(shop.top.getByText('Exchange Request Submitted')).toBeVisible();
  await expect(shop.top.getByText('Emerald Silk Saree')).toBeVisible();
  await page.goBack();
  // One step back leads to the list, past the form and the order's details, so the request can't
  // be sent twice from there.
  await expect(shop.top).toHaveAttribute('data-page', 'OrderPage');
  await expect(shop.top.getByText('Return Requested')).toBeVisible();
});
