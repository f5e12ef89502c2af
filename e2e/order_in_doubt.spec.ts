/*
 * Puts orders into a state where the app can't know their outcome, and checks that it neither
 * calls them failed nor loses the news. The helpers build up to that state: open the payment, pay
 * or order on delivery, and have the shop's answers steered to fail, be slow or get lost. Most
 * tests then let the shop answer again with `fail: null` and expect the confirmation, or a dialog
 * about the earlier order. Since the steering lasts until it is changed, its place among the taps
 * decides what is tested.
 */
import { button, expect, inSheet, onPage, test, type Shop } from './shop';

const COD = 'process-cod-order';
/** What the app asks about a payment, and everything that it could ask about an order. */
const ACKNOWLEDGEMENT = '/order-acknowledgement';
const QUESTIONS = 'order/v1/';

const dialog = ({ page }: Shop) => page.getByRole('dialog');

async function goToPayment(shop: Shop): Promise<void> {
  await shop.proceedToPayment();
  // The wait makes sure that the payment page is there before a caller taps anything on it.
  await expect(button(shop, 'PLACE ORDER')).toBeVisible();
}

/** She comes back from another app. */
const returnToApp = ({ page }: Shop): Promise<boolean> =>
  page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));

async function openPayment(shop: Shop): Promise<void> {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await goToPayment(shop);
}

async function orderOnDelivery(shop: Shop): Promise<void> {
  const radio = shop.top.getByRole('radio', { name: 'Cash on Delivery' });
  await radio.tap();
  await expect(radio).toBeChecked();
  await button(shop, 'PLACE ORDER').tap();
}

/**
 * This leaves her in the bag with a new piece while an earlier order is still undecided, so the
 * app has two purchases to keep apart.
 */
async function fillBagAnew(shop: Shop): Promise<void> {
  await shop.tell({ openLink: '/designer/piece/100701' });
  await shop.top.getByRole('radio', { name: 'M' }).tap();
  await button(shop, 'ADD TO BAG').tap();
  await button(shop, /^Bag\b/).tap();
}

/** The bank's page can be read before its fonts are there, but only names its order after them. */
async function seeBank({ top }: Shop): Promise<void> {
  const bank = top.frameLocator('iframe');
  await expect(bank.getByText('You pay')).toBeVisible();
  const progress = () => bank.locator(':root').evaluate(() => document.readyState);
  // The frame is asked for its state repeatedly because its text can be visible while the document
  // is still 'interactive'.
  await expect.poll(progress).toBe('complete');
}

/** Pays while the question about the payment gets only this answer. */
async function payUnconfirmed(
  shop: Shop,
  answer: { status: number; html?: boolean },
): Promise<void> {
  await openPayment(shop);
  const { press } = await shop.goToBank();
  // The failure is set after the bank's page has opened and before the payment, so that the way
  // there works and the first question after paying already fails.
  await shop.steer({ fail: { ...answer, path: ACKNOWLEDGEMENT } });
  await press(/^Pay/);
}

/**
 * She ends at her orders with a paid order whose outcome the app hasn't heard. The 503 stays in
 * force until the caller lifts it.
 */
async function payAndGoOn(shop: Shop): Promise<void> {
  await payUnconfirmed(shop, { status: 503 });
  await button(shop, 'MY ORDERS').tap();
  await onPage(shop, 'OrderPage');
}

test('a payment has not failed because somebody else answers in place of the shop', async ({
  shop,
}) => {
  await payUnconfirmed(shop, { status: 429, html: true });
  await expect(shop.top.getByText('Checking your payment')).toBeVisible();
  await shop.steer({ fail: null });
  await onPage(shop, 'OrderConfirmation');
});

test('whoever loses her session after paying hears of her order when she has signed in again', async ({
  shop,
}) => {
  await payUnconfirmed(shop, { status: 403, html: true });
  await expect(shop.top.getByText('Checking your payment')).toBeVisible();
  await shop.steer({ endSession: 'all' });
  await inSheet(shop, 'Sign in').tap();
  // The failure is lifted only after the session has ended and the sheet has been answered, so the
  // confirmation can't come before she has signed in again.
  await shop.steer({ fail: null });
  await shop.top.getByLabel('Email', { exact: true }).fill('asha@vemrastyle.example');
  await shop.top.getByLabel('Password', { exact: true }).fill('asha1234');
  await shop.top.getByRole('button', { name: 'SIGN IN', exact: true }).tap();
  await onPage(shop, 'OrderConfirmation');
});

test('an order at which the shop is still at work has not failed when the connection breaks', async ({
  shop,
  page,
}) => {
  await openPayment(shop);
  await shop.steer({ slow: { ms: 5000, path: COD } });
  await page.route(`**/*${COD}`, async (route) => {
    // The request still goes to the shop, but nobody waits for it, so it can be broken off for the
    // app after one second while the shop needs five. The `catch` keeps a late failure of this
    // forgotten call from ending the test run as an unhandled rejection.
    void route.fetch().catch(() => undefined);
    await page.waitForTimeout(1000);
    await route.abort();
  });
  await orderOnDelivery(shop);
  await onPage(shop, 'OrderConfirmation');
});

test('a payment that was cancelled is known as such, though her list of orders has come late', async ({
  shop,
}) => {
  // The delay has to be set before the payment opens, so that a list requested on the way is
  // already late by three seconds.
  await shop.steer({ slow: { ms: 3000, path: '/user/orders' }, silentBank: true });
  await openPayment(shop);
  const { press } = await shop.goToBank();
  await press(/^Cancel/);
  await expect(dialog(shop)).toContainText('Payment Failed');
});

test('an order whose answer got lost is told wherever she is by then', async ({ shop }) => {
  const placed = shop.watchRequests(COD);
  await openPayment(shop);
  // The shop receives the order but its answer is lost, and the questions about it fail too. That
  // leaves the app with no way to find out, until `fail` is lifted on another page.
  await shop.steer({ lose: { times: 1, path: COD }, fail: { status: 503, path: QUESTIONS } });
  await orderOnDelivery(shop);
  await expect(dialog(shop)).toContainText("We don't know yet whether your order was placed.");
  await inSheet(shop, 'Got it').tap();
  await shop.tell({ openLink: '/wedding' });
  await onPage(shop, 'HomePage');
  await shop.steer({ fail: null });
  await onPage(shop, 'OrderConfirmation');
  await expect(shop.top).toContainText('ORDER ID: 70101');
  // One request in all: the app found its order by asking and didn't send it a second time.
  expect(placed).toHaveLength(1);
});

test('an earlier order doesn’t pass for the one in the bag now, which is ordered next', async ({
  shop,
}) => {
  await payAndGoOn(shop);
  await fillBagAnew(shop);
  await shop.steer({ fail: null });
  // Without this event she would simply stay in the bag; coming back gives the app a reason to ask
  // again.
  await returnToApp(shop);
  await expect(dialog(shop)).toContainText('Your earlier order 70101 has been successfully placed');
  await inSheet(shop, 'Got it').tap();
  await onPage(shop, 'ShoppingBagPage');
  await goToPayment(shop);
  await orderOnDelivery(shop);
  await onPage(shop, 'OrderConfirmation');
  // The number has to be the next one. A 70101 here would mean that the earlier order was shown as
  // the outcome of this one.
  await expect(shop.top).toContainText('ORDER ID: 70102');
});

test('a shop that doesn’t answer holds her for ten seconds at most', async ({ shop, page }) => {
  await openPayment(shop);
  // The shop takes 40 seconds, far longer than the ten she may be held, so the dialog has to come
  // from the app giving up and not from an answer.
  await shop.steer({ slow: { ms: 40_000, path: '/v1/' } });
  await orderOnDelivery(shop);
  await expect(dialog(shop)).toContainText("We don't know yet");
  await inSheet(shop, 'My orders').tap();
  await onPage(shop, 'OrderPage');
  await page.goBack();
  // Going back skips the payment page, where she could have placed the same order again.
  await onPage(shop, 'ShoppingBagPage');
});

test('whoever leaves the bank without paying can order, even if the shop never says what became of it', async ({
  shop,
  page,
}) => {
  await openPayment(shop);
  await shop.goToBank();
  await seeBank(shop);
  // The failure starts only once the bank's page is complete, so the app already knows which order
  // is in doubt when she leaves.
  await shop.steer({ fail: { status: 503, path: ACKNOWLEDGEMENT } });
  await page.goBack();
  await expect(button(shop, 'MY ORDERS')).toBeVisible();
  await page.goBack();
  await shop.tell({ openLink: '/cart' });
  await shop.proceedToPayment();
  await orderOnDelivery(shop);
  await expect(dialog(shop)).toContainText('you may get both orders, and pay for both');
  // Both answers to the warning are tried: Wait leaves her on the payment page with nothing
  // ordered, and the next attempt has to warn her again before 'Order again' goes through.
  await inSheet(shop, 'Wait').tap();
  await button(shop, 'PLACE ORDER').tap();
  await inSheet(shop, 'Order again').tap();
  await onPage(shop, 'OrderConfirmation');
});

test('whoever pays in her bank’s app after she has left its page reads that, not of an emptied bag', async ({
  shop,
  page,
}) => {
  await openPayment(shop);
  await shop.goToBank();
  await seeBank(shop);
  const pay = shop.top.frameLocator('iframe').getByRole('button', { name: /^Pay ₹/ });
  // The address must be read now, because the frame with the button is gone once she has left the
  // page.
  const address = (await pay.getAttribute('formaction'))!;
  // The shop has just said that nothing was paid.
  await page.route('**/summary', async (route) => {
    // The payment is posted before the request for the summary goes on. By the time the shop
    // answers it, the order is paid, and the app must show that instead of a bag without its
    // pieces.
    await page.request.post(address);
    await route.continue();
  });
  await page.goBack();
  await shop.tell({ openLink: '/cart' });
  await onPage(shop, 'OrderConfirmation');
});

test('another country doesn’t keep the outcome of an order from her', async ({ shop, page }) => {
  await payAndGoOn(shop);
  await page.goBack();
  await page.goBack();
  await shop.tab('Menu').tap();
  await button(shop, /^Country and currency/).tap();
  await page.getByPlaceholder('Country name').fill('united s');
  await page.getByRole('button', { name: 'United States' }).tap();
  await page.getByRole('button', { name: 'Yes' }).tap();
  // Home must be current before the shop answers again, so that the news arrives after the change
  // of country and not before it.
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
  await shop.steer({ fail: null });
  await onPage(shop, 'OrderConfirmation');
});

test('a link that takes the place of the bank’s page doesn’t hide what she has paid', async ({
  shop,
}) => {
  await openPayment(shop);
  const { press } = await shop.goToBank();
  await shop.top.frameLocator('iframe').getByText('What else the sandbox’s bank can do').tap();
  await press(/^Pay, and never return/);
  // The link replaces the bank's page, which won't return by itself, so the app has to find out
  // about the payment on its own.
  await shop.tell({ openLink: '/wedding' });
  await onPage(shop, 'OrderConfirmation');
});

test('a paid order that the shop doesn’t list yet has not failed, whatever is in the next bag', async ({
  shop,
  page,
}) => {
  await shop.steer({ silentBank: true });
  await openPayment(shop);
  const { press } = await shop.goToBank();
  await page.route('**/user/orders?*', async (route) => {
    const response = await route.fetch();
    const { data, ...answer } = await response.json();
    // Only order 70101 is taken out of the real list, and the rest of the answer stays as it was.
    // Together with the 'Not paid' below, both sources now speak against an order that was paid.
    const listed = data.filter(({ order_id: id }: { order_id: number }) => id !== 70_101);
    await route.fulfill({ response, json: { ...answer, data: listed } });
  });
  const unpaid = { message: 'Blocker', data: { code: 1904, message: 'Not paid' } };
  await page.route(`**${ACKNOWLEDGEMENT}/NA`, (route) =>
    route.fulfill({ status: 202, json: unpaid }),
  );
  await press(/^Pay/);
  await button(shop, 'MY ORDERS').tap();
  await onPage(shop, 'OrderPage');
  await fillBagAnew(shop);
  // The wait is set up before she returns, and the check comes only after the answer has arrived.
  // An absent dialog would otherwise pass at once, before the app had anything to react to.
  const asked = page.waitForResponse(`**${ACKNOWLEDGEMENT}/NA`);
  await returnToApp(shop);
  await asked;
  await shop.standStill();
  await expect(dialog(shop)).toHaveCount(0);
  // With the routes gone, the next return sees the shop's real answers, and the same order is now
  // reported as placed.
  await page.unrouteAll();
  await returnToApp(shop);
  await expect(dialog(shop)).toContainText('Your earlier order 70101 has been successfully placed');
});

test('whoever agrees in her bank’s app to what an earlier page has asked for has paid', async ({
  shop,
  page,
  context,
}) => {
  await openPayment(shop);
  const { press } = await shop.goToBank();
  await seeBank(shop);
  // The next page of the bank names another order.
  await page.route('**/order/gateway/**', async (route) => {
    const response = await route.fetch();
    // Every mention of 70101 in the reloaded page becomes 70102, as if the bank's page had been
    // made for a new order.
    const body = (await response.text()).replaceAll('70101', '70102');
    await route.fulfill({ response, body });
  });
  // The reload is caused by the connection coming back, so the wait for it has to be registered
  // before going offline.
  const reloaded = page.waitForResponse('**/order/gateway/**');
  await context.setOffline(true);
  await expect(shop.top.getByText(/You are offline/)).toBeVisible();
  await context.setOffline(false);
  expect(await (await reloaded).text()).toContain('70102');
  await press(/^Pay/);
  await onPage(shop, 'OrderConfirmation');
  // The last page spoke of 70102, yet 70101 is the order that was paid. Asking only about the
  // number on the latest page would miss it.
  await expect(shop.top).toContainText('ORDER ID: 70101');
});

test('the news of an order waits until the maintenance is over', async ({ shop, page }) => {
  await payAndGoOn(shop);
  await shop.steer({ fail: null, maintenance: true });
  await page.reload();
  await onPage(shop, 'Maintenance');
  // The first check would pass even if the confirmation came a moment later, so three seconds are
  // given for it to intrude before looking again.
  await page.waitForTimeout(3000);
  await onPage(shop, 'Maintenance');
  await shop.steer({ maintenance: false });
  await page.reload();
  await onPage(shop, 'OrderConfirmation');
});
