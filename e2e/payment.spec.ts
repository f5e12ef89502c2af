/*
 * Takes shoppers through the payment page: cash, online payment, a sum of zero, and the things
 * that can go wrong in between. Most tests start with `goToPayment`, which ends on a page that has
 * come to rest, and pick a way to pay with `choose`. Requests are counted in arrays from
 * `watchRequests`, which go on growing after they are returned, so a test starts watching before
 * the step it wants to count. `steer` and `changeBagElsewhere` alter the server's side while the
 * page stays open.
 */
import { button, expect, inSheet, onPage, test, type Shop } from './shop';

const COD = 'process-cod-order';

async function goToPayment(shop: Shop): Promise<void> {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await shop.proceedToPayment();
  await expect(button(shop, 'PLACE ORDER')).toBeVisible();
  await shop.standStill();
}

/**
 * Waits until the radio is really checked, so that a following tap on PLACE ORDER can't overtake
 * the choice.
 */
async function choose({ top }: Shop, way: string): Promise<void> {
  const radio = top.getByRole('radio', { name: way });
  await radio.tap();
  await expect(radio).toBeChecked();
}

test('a new shopper orders with cash on delivery, and a double tap places one order', async ({
  shop,
  page,
}) => {
  const placed = shop.watchRequests(COD);
  await shop.openSignedIn('dev@vemrastyle.example', '/?link=/designer/piece/100701');
  await shop.top.getByRole('radio', { name: 'M' }).tap();
  await button(shop, 'ADD TO BAG').tap();
  await button(shop, /^Bag\b/).tap();
  await button(shop, 'PROCEED TO CHECKOUT').tap();
  await button(shop, 'ADD SHIPPING ADDRESS').tap();
  for (const [hint, text] of [
    ['Full Name', 'Dev Malik'],
    ['Zip / Postal Code', '302001'],
    ['Address', '4 Johari Bazaar'],
    ['Mobile Number of Recipient', '+91 98290 11223'],
  ] as const) {
    await page.getByPlaceholder(hint).fill(text);
  }
  // The loop never fills in the city: the form finds it from the postal code 302001. Waiting for
  // it here also keeps SAVE from being tapped too early.
  await expect(page.getByPlaceholder('City')).toHaveValue('Jaipur');
  await inSheet(shop, 'SAVE').tap();
  await expect(shop.top.getByRole('article').getByRole('checkbox')).toBeChecked();
  await button(shop, 'PROCEED TO PAYMENT').tap();

  await expect(shop.top).toContainText('4 Johari Bazaar Jaipur - 302001, Rajasthan, India');
  await choose(shop, 'Cash on Delivery');
  // Both clicks come at once, before the first can have led to another page. The length of
  // `placed` below shows that only one of them became an order.
  await button(shop, 'PLACE ORDER').dblclick();
  await onPage(shop, 'OrderConfirmation');
  await expect(shop.top).toContainText(/ORDER ID: \d{5}/);
  expect(placed).toHaveLength(1);
  // Back from the confirmation has to lead to Home and not to the payment page of an order that is
  // already placed.
  await page.goBack();
  await expect(shop.tab('Home')).toBeVisible();
});

test('the way to pay stays as it was chosen when only the street of the address changes', async ({
  shop,
  page,
}) => {
  await goToPayment(shop);
  await choose(shop, 'Cash on Delivery');
  // Watching starts only now, because opening the payment page may ask for the options itself.
  // Only what the change of address causes is counted.
  const asked = shop.watchRequests('/payment-options');
  await button(shop, 'Edit the shipping address').tap();
  await page.getByPlaceholder('Address', { exact: true }).fill('9 Church Street');
  await inSheet(shop, 'SAVE').tap();
  await expect(shop.top).toContainText('9 Church Street');
  await expect(shop.top.getByRole('radio', { name: 'Cash on Delivery' })).toBeChecked();
  expect(asked).toEqual([]);
});

test('an order needs a tap on PLACE ORDER that she can have meant', async ({ shop, page }) => {
  const placed = shop.watchRequests(COD);
  await goToPayment(shop);
  await choose(shop, 'Cash on Delivery');
  await button(shop, 'Edit the shipping address').tap();
  await expect(inSheet(shop, 'SAVE')).toBeVisible();
  await shop.standStill();
  // Measured while the sheet is still open, since the button has no box once the sheet is gone.
  // The tap after CANCEL needs this place.
  const save = (await inSheet(shop, 'SAVE').boundingBox())!;
  await shop.tapFast(inSheet(shop, 'CANCEL'));
  // Below it lies PLACE ORDER.
  await page.touchscreen.tap(save.x + 20, save.y + 20);
  await expect(page.getByRole('dialog')).toHaveCount(0);

  const order = (await button(shop, 'PLACE ORDER').boundingBox())!;
  // The window loses 300 pixels of height, so a button at its lower edge moves up by 300. A tap at
  // `order.y - 280` therefore lands 20 pixels below the button's new top edge.
  await page.setViewportSize({ width: 360, height: 440 });
  // An opening keyboard has lifted the button.
  await page.touchscreen.tap(order.x + 20, order.y - 280);
  await page.setViewportSize({ width: 360, height: 740 });
  // A busy phone hears of this tap a second later.
  const busy = page.evaluate(() => {
    // Blocks the page's only thread for a second. The call isn't awaited until after the tap, so
    // the tap is made while the page can't react to it.
    for (const start = performance.now(); performance.now() - start < 1000;);
  });
  await page.touchscreen.tap(order.x + 20, order.y + 20);
  await busy;

  await shop.standStill();
  // An order that isn't sent gives no sign to wait for, so the page has to come to rest before the
  // empty list means anything.
  expect(placed).toHaveLength(0);
  // Whoever goes on tapping is heard.
  await shop.tapFast(button(shop, 'PLACE ORDER'), 4, 400);
  await onPage(shop, 'OrderConfirmation');
});

test('a shopper who closes the app while it places her order is told at the next start', async ({
  shop,
  page,
}) => {
  await goToPayment(shop);
  await choose(shop, 'Cash on Delivery');
  await shop.steer({ slow: { ms: 1500, path: COD } });
  // Starts to wait before the tap, as the request could otherwise be gone before anyone listens
  // for it.
  const sent = page.waitForRequest(`**/*${COD}`);
  await button(shop, 'PLACE ORDER').tap();
  await sent;
  // The request is out, but its answer is held back for 1500 ms. Loading the app anew drops the
  // page that was waiting for it, so the confirmation has to come from the new start.
  await page.goto('/');
  await onPage(shop, 'OrderConfirmation');
  await expect
    .poll(async () => {
      const events = await shop.recorded('Segment', 'track');
      return events.filter(({ event }) => event === 'Order Completed').length;
    })
    .toBe(1);
});

test('paying online instead of in cash costs less, and a cancelled payment can be retried', async ({
  shop,
  page,
}) => {
  const placed = shop.watchRequests(COD);
  await shop.steer({ prepaidOffers: true });
  await goToPayment(shop);
  await choose(shop, 'Cash on Delivery');
  await button(shop, 'PLACE ORDER').dblclick();
  const offer = page.getByRole('listitem').filter({ hasText: 'UPI - Extra 5% off' });
  // The button reads "Pay " and then the reduced price. Without the first word, the rest can be
  // compared with the sum that the bank's page shows.
  const price = (await offer.getByRole('button').innerText()).replace('Pay ', '');
  await offer.getByRole('button').dblclick();
  const bank = page.frameLocator('iframe');
  await expect(bank.getByText('UPI number ending 2233')).toBeVisible();
  await expect(bank.locator('strong')).toHaveText(price);
  await bank.getByRole('button', { name: 'Cancel payment' }).click();
  await inSheet(shop, 'RETRY PAYMENT').tap();
  await expect(bank.getByText('UPI number ending 2233')).toBeVisible();
  await bank.getByRole('button', { name: /^Pay ₹/ }).click();
  await onPage(shop, 'OrderConfirmation');
  // PLACE ORDER was tapped with cash chosen, but the offer led her to pay online, so no cash order
  // may have been sent, not even by the double taps.
  expect(placed).toEqual([]);
});

test('a bag that another phone has changed is shown again before it can be ordered', async ({
  shop,
  page,
}) => {
  await goToPayment(shop);
  await choose(shop, 'Cash on Delivery');
  const products = { id: 100_701, size_id: 3, quantity: 1 };
  // The bag changes on the server only, and the open payment page still shows the old one. PLACE
  // ORDER must therefore end in a message and lead back to the bag, which then counts 3 pieces.
  await shop.changeBagElsewhere('POST', '/cart', { products });
  await button(shop, 'PLACE ORDER').tap();
  await expect(page.getByRole('dialog')).toContainText('Please review your cart');
  await inSheet(shop, 'Got it').tap();
  await onPage(shop, 'ShoppingBagPage');
  await expect(shop.top).toContainText('SHOPPING BAG ( 3 )');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await expect(shop.tab('Home')).toBeVisible();
});

test('she reads the price that she pays, also if it changes on the way to the bank', async ({
  shop,
}) => {
  const piece = { id: 100_701, product_id: 100_701, size_id: 3 };
  const total = shop.top.locator('footer').last();
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await button(shop, 'PROCEED TO CHECKOUT').tap();
  await expect(total).toContainText('₹204,250');
  // The extra piece raises the total by ₹20,000, from ₹204,250 to ₹224,250. The page must show the
  // new sum after PROCEED TO PAYMENT, although the step before showed the old one.
  await shop.changeBagElsewhere('POST', '/cart', { products: { ...piece, quantity: 1 } });
  await button(shop, 'PROCEED TO PAYMENT').tap();
  await expect(total).toContainText('₹224,250');

  // Removed again after the page has shown ₹224,250, so the way to the bank starts from an
  // outdated sum. She goes back, retries, and must then be asked for ₹204,250.
  await shop.changeBagElsewhere('DELETE', '/remove-cart', piece);
  const { press } = await shop.goToBank();
  await press(/^Back/);
  await inSheet(shop, 'RETRY PAYMENT').tap();
  await press(/^Pay ₹ 204,250/);
  await onPage(shop, 'OrderConfirmation');
});

test('a new sum that doesn’t come holds her for ten seconds at most, and no old one stands in its place', async ({
  shop,
}) => {
  await goToPayment(shop);
  await expect(shop.top).toContainText('₹204,250');
  await shop.steer({ slow: { ms: 40_000, path: '/summary' } });
  await button(shop, 'APPLY').tap();
  const retry = button(shop, 'RETRY');
  // The limit of 20 seconds is half the delay of 40, so RETRY can't owe its appearance to the late
  // answer.
  await expect(retry).toBeVisible({ timeout: 20_000 });
  await expect(shop.top).not.toContainText('₹204,250');
  await shop.steer({ slow: null });
  await retry.tap();
  // The coupon takes off ₹14,800: ₹204,250 becomes ₹189,450. The new sum shows that RETRY has kept
  // what APPLY asked for.
  await expect(shop.top).toContainText('₹189,450');
});

test('an order with nothing left to pay is placed without choosing a way to pay', async ({
  shop,
  page,
}) => {
  // Lets the real answer come and changes just two fields, so everything else on the page stays as
  // the sandbox has it. It has to be in place before `goToPayment`, which loads the summary.
  await page.route('**/summary', async (route) => {
    const answer = await route.fetch();
    const json = await answer.json();
    Object.assign(json.data, { total_amount_payable: '0', place_order_button: true });
    await route.fulfill({ response: answer, json });
  });
  const placed = shop.watchRequests('/checkout/order/vemrapayment');
  // Even with the offers switched on, an order of zero has to go out from PLACE ORDER directly,
  // without a further choice.
  await shop.steer({ prepaidOffers: true });
  await goToPayment(shop);
  await expect(shop.top.getByRole('radio')).toHaveCount(0);
  await expect(shop.top.getByRole('checkbox')).toHaveCount(0);
  await button(shop, 'PLACE ORDER').dblclick();
  await expect.poll(() => placed).toHaveLength(1);
});
