// @vitest-environment node
import { expect, it } from 'vitest';
import { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { PaymentOptionsModel } from '@/shop/checkout/payment_options_model';
import { testShop } from '../test_shop';

/**
 * The whole shop is kept as well, since openBank needs its origin.
 */
const shop = testShop();
const { bootstrap, call, signIn, turn } = shop;

const orders = '/korvex/order/v1/checkout';
const older = '/velquor/v1/checkout/process-cod-order';

/** The HTTP status and the message of an answer, and its order's id or the code of a refusal. */
async function outcome(answer: ReturnType<typeof call>) {
  // Waits for the call itself, so that tests can pass it on without awaiting. A refusal has no
  // order id, and its code takes that place.
  const { status, json } = await answer;
  return [status, json.message, json.data.order_id ?? json.data.code];
}
/**
 * Without a reference it sends "NA", which asks about the payment without naming an order.
 */
const acknowledge = (trail: string, reference: number | 'NA' = 'NA') =>
  outcome(call(`${orders}/order-acknowledgement/${reference}`, { trail }));

/**
 * Flattens the answer and gives empty lists for missing ones, so tests can search both without
 * checks. Asking for the options is more than reading: it also brings the shopper up to date about
 * her bag, on which a later test relies.
 */
async function optionsOf(trail: string) {
  const { json } = await call('/korvex/checkout/v1/payment-options', { trail });
  const { data, ...answer } = PaymentOptionsModel.fromJson(json);
  const { indianPayments = [], internationalPayments = [] } = data?.list ?? {};
  return { ...answer, ...data, indianPayments, internationalPayments };
}

/** How many orders the shop has taken, and how many payments the banks, since the test began. */
async function booked() {
  // The first number counts orders and the second charges. Cash on delivery therefore gives [1, 0]
  // and a payment at the bank [1, 1].
  const { json } = await call('/sandbox/switches');
  return [json.orders.length, json.charges.length];
}

it.each([
  ['GET', `${orders}/order/cod`],
  ['POST', older],
] as const)('places a cash-on-delivery order only once, by %s', async (method, path) => {
  const trail = await signIn();
  const place = () => call(path, { trail, method });
  const { json, headers } = await place();
  // One of the two ways is a GET, and a cached answer would claim an order that was never placed.
  expect(headers.get('Cache-Control')).toBe('no-store');
  expect(json.message).toBe('success');
  expect(OrderConfModel.fromJson(json).data).toMatchObject({
    orderId: 70_101,
    totalAmountPayable: '204,250',
    shippingAddress: { id: 501 },
    items: [{ id: 100_214 }, { id: 100_118 }, { isFreeGift: true }],
    extraItems: [{ productId: 100_214, displayYouPaid: '148,000' }, {}, {}],
  });
  const [status, word, code] = await outcome(place());
  // The refusal is the same on both paths, but the older one sends it with status 200 instead of
  // 202.
  expect([status, word, code]).toEqual([path === older ? 200 : 202, 'Blocker', 1602]);
  expect(await booked()).toEqual([1, 0]);
});

it('refuses cash on delivery abroad, without an address, and from guests and blocked shoppers', async () => {
  const trail = await signIn();
  const place = () => outcome(call(`${orders}/order/cod`, { trail }));
  const send = (address_id: number) =>
    call('/korvex/address/v1/address/select/checkout', {
      trail,
      body: { address_id, selection_type: 'identical' },
    });
  // The address changes from one abroad to none, and then to a good one, so that the block is the
  // only thing left to refuse.
  await send(503);
  expect(await place()).toEqual([202, 'Blocker', 1902]);
  await send(0);
  expect(await place()).toEqual([202, 'Blocker', 1301]);
  await send(501);
  await turn({ blocked: true });
  expect(await place()).toEqual([202, 'Blocker', 1901]);
  expect((await optionsOf(trail)).isBlockedForOrder).toBe(true);
  const guest = (await bootstrap()).trail;
  // The block is still switched on, yet a guest is refused with a different code. The status is
  // left open here.
  expect(await outcome(call(`${orders}/order/cod`, { trail: guest }))).toContain(1501);
  expect(await booked()).toEqual([0, 0]);
});

it('places an order without a payment if balances pay for all of it, and spends them', async () => {
  const trail = await signIn();
  const place = () => outcome(call(`${orders}/order/vemrapayment`, { trail }));
  // While something is left to pay, this way of ordering is refused.
  expect(await place()).toEqual([202, 'Blocker', 1903]);

  const bag = '/korvex/cart/v1';
  // With both products gone, the gift card of 1,000 is all that is left to pay, which is exactly
  // what the wallet gives below.
  for (const [product_id, size_id] of [
    [100_214, 3],
    [100_118, 4],
  ]) {
    await call(`${bag}/remove-cart`, { trail, method: 'DELETE', body: { product_id, size_id } });
  }
  const gift = { recipientsEmail: 'a@b.example', recipientName: 'A', senderName: 'B' };
  await call(`${bag}/gift-card`, {
    trail,
    body: { ...gift, giftAmount: '1000', specialMessage: '', currency: 'INR' },
  });
  // The wallet can be drawn on after a code was verified, and both requests need the same intent
  // and address.
  const code = { intent: 'wallet', communicator: 'email', email: 'asha@vemrastyle.example' };
  await call('/velquor/v1/otp/send', { trail, body: code });
  await call('/velquor/v1/otp/verify', { trail, body: { ...code, otp: 12345 } });
  const redeem = () =>
    call('/korvex/checkout/v1/redeem-item', {
      trail,
      body: { type: 'wallet', amount: 1_000, page: 'cart' },
    });
  // Nothing may be left to pay, or the order below would be refused as it was at first.
  expect((await redeem()).json.data.total_amount_payable).toBe('0');
  expect(await place()).toEqual([200, 'success', 70_101]);
  expect(await place()).toEqual([202, 'Blocker', 1602]);

  const { mails } = (await call('/sandbox/switches')).json;
  const sent = mails.find(({ to }: { to: string }) => to === gift.recipientsEmail);
  // The pin is the last four characters of the subject, while the card's code is a field of the
  // mail. Together they let the bought card be added to an account.
  const pin = sent.subject.slice(-4);
  const added = await call(`/korvex/checkout/v1/gift-card/${sent.code}/${pin}`, { trail });
  expect(added.json.data.code).toBe(1832);
});

it('lets the bank take the money only once, whatever is pressed on however many of its pages', async () => {
  const trail = await signIn();
  const [card, upi] = (await optionsOf(trail)).indianPayments;
  // Both pages are opened before either is used, because a page opened after the payment would
  // lead straight to the return address and have no buttons.
  const [first, second] = [await openBank(card!.url!), await openBank(upi!.url!)];
  // The order id stands as JSON inside a quoted string of the page, hence the backslashes.
  expect(first.text).toContain('{\\"order_id\\":70101}');

  // Leaving the bank without paying keeps the purchase open: declining and cancelling lead to
  // different addresses, and neither stops the payment below.
  expect(await acknowledge(trail, 70_101)).toEqual([202, 'Blocker', 1904]);
  expect(await first.press('Decline')).toMatch(/\/checkout\/status$/);
  expect(await first.press('Cancel')).toMatch(/\/checkout\/cancel-transaction$/);
  expect(await acknowledge(trail)).toEqual([202, 'Blocker', 1904]);
  // The first press pays. The others, even "Cancel" on the second page, find the purchase paid and
  // lead to the same return address.
  for (const [page, button] of [
    [first, 'Pay ₹'],
    [first, 'Pay ₹'],
    [second, 'Pay ₹'],
    [second, 'Cancel'],
  ] as const) {
    expect(await page.press(button)).toContain(card!.callbackUrl);
  }
  // With or without the order's number, the shop now confirms the same order.
  expect(await acknowledge(trail, 70_101)).toEqual([200, 'success', 70_101]);
  expect(await acknowledge(trail)).toEqual([200, 'success', 70_101]);
  expect(await booked()).toEqual([1, 1]);
});

it('refuses an order with a piece that was sold meanwhile, until she has heard of the bag without it', async () => {
  const tara = { email: 'tara@vemrastyle.example' };
  const trail: string = (await call('/sandbox/session', { body: tara })).json.trailId;
  const [card] = (await optionsOf(trail)).indianPayments;
  const body = {
    firstname: 'Tara Sen',
    mobile: '9845012234',
    address_one: '5 Park Street',
    postal_code: '700016',
    city_name: 'Kolkata',
    state_id: 1509,
    country_id: 99,
  };
  // She has no address yet, so the bank's page shows a notice in place of a price. The address
  // added next removes that obstacle and brings out the one about the sold piece.
  expect((await openBank(card!.url!)).text).toContain('where to send it');
  await call('/korvex/address/v1/address/checkout', { trail, body });
  expect(await outcome(call(`${orders}/order/cod`, { trail }))).toEqual([202, 'Blocker', 1933]);
  expect((await openBank(card!.url!)).text).toContain('Please review your cart');
  // Fetching the options again is how she hears of the changed bag. Without this call the page
  // would go on asking her to review the cart.
  await optionsOf(trail);
  expect((await openBank(card!.url!)).text).toContain('You pay');
});

it('takes no money if the price has changed since the bank’s page showed it', async () => {
  const trail = await signIn();
  const [card] = (await optionsOf(trail)).indianPayments;
  const bank = await openBank(card!.url!);
  // The open page still carries the old amount in the addresses of its buttons. The coupon makes
  // the bag cheaper, the two amounts differ, and so pressing "Pay" neither charges her nor places
  // an order.
  await call('/korvex/checkout/v1/coupon', { trail, body: { coupon: 'SAVE10' } });
  expect(await bank.press('Pay ₹')).toMatch(/\/checkout\/status$/);
  expect(await booked()).toEqual([0, 0]);
});

it('confirms a payment that it hears of late, even if the shopper never returns from the bank', async () => {
  const trail = await signIn();
  await turn({ silentBank: true });
  const [card] = (await optionsOf(trail)).indianPayments;
  const bank = await openBank(card!.url!);
  // With this switch on, the page doesn't name the order, so the app can't learn its number there.
  expect(bank.text).not.toContain('order_id');
  // An empty string means that the answer had no Location, so the browser stays on the page.
  expect(await bank.press('Take nothing, and never return')).toBe('');
  expect(await booked()).toEqual([0, 0]);
  await bank.press('Pay, and return before the shop knows');
  // The awaits run one after the other, which matters because each question counts: the first two
  // are told that the bank hasn't been heard, and the third gets the order.
  const answers = [await acknowledge(trail), await acknowledge(trail), await acknowledge(trail)];
  expect(answers.map(([status]) => status)).toEqual([503, 503, 200]);
  // Paying again on the same page adds no second charge.
  expect(await bank.press('Pay, and never return')).toBe('');
  expect(await booked()).toEqual([1, 1]);
});

it('offers PayPal abroad, whose page names the order only in the address that it returns to', async () => {
  await turn({ country: 223 });
  const trail = await signIn();
  const { indianPayments, internationalPayments } = await optionsOf(trail);
  expect(indianPayments.some(({ mode }) => mode === 'cod')).toBe(false);
  const payPal = internationalPayments.find(({ mode }) => mode === 'paypal');
  const bank = await openBank(payPal!.url!);
  // The app has to take the number from transId in the return address instead. Cancelling first
  // shows that the purchase can still be paid afterwards.
  expect(bank.text).not.toContain('order_id');
  expect(await bank.press('Cancel')).toMatch(/\/checkout\/paypal\/app\/error$/);
  expect(await bank.press('Pay $')).toContain('/checkout/paypal/app/status?transId=70101');
});

it('charges less for paying at once, as offered', async () => {
  await turn({ prepaidOffers: true });
  const trail = await signIn();
  const { isPgDiscount, indianPayments } = await optionsOf(trail);
  expect(isPgDiscount).toBe(true);
  // Several ways to pay may carry offers; the last one that has some is meant here.
  const offers = indianPayments.findLast(({ payuOffers }) => payuOffers.length)!.payuOffers;
  // Five per cent off 204,250 leaves 194,037.5, which is offered as 194,037. The bank's button and
  // the confirmation must show the same sum.
  expect(offers).toMatchObject([{ discount: 3 }, { title: 'UPI', discount: 5, amount: '194,037' }]);
  const bank = await openBank((offers[1] as { url: string }).url);
  await bank.press('Pay ₹ 194,037');
  const { json } = await call(`${orders}/order-acknowledgement/70101`, { trail });
  expect(json.data.total_amount_payable).toBe('194,037');
});

it('keeps an order whose answer was lost', async () => {
  const trail = await signIn();
  // The switch loses one answer, not the order behind it. The call fails for the app, and the
  // second attempt is refused because the order was already taken, so one order is booked and not
  // two.
  await turn({ lose: { path: '/order/cod' } });
  const place = () => call(`${orders}/order/cod`, { trail });
  await expect(place()).rejects.toThrow();
  expect(await outcome(place())).toEqual([202, 'Blocker', 1602]);
  expect(await booked()).toEqual([1, 0]);
});

/** A bank's page, opened as the app's web view opens it. Pressing a button gives where it leads. */
async function openBank(url: string) {
  // A full address only loses its origin. A bare path is put behind the order service's own, as
  // the app would do.
  const address = url.startsWith('http') ? url.replace(shop.origin, '') : `${orders}/order${url}`;
  const { text } = await call(address);
  return {
    text,
    // Finds a button by the start of its label, so "Pay ₹" fits whatever the amount. A label that
    // isn't on the page makes the test fail with an error. The page is not read again, so a button
    // keeps the address, and the amount in it, from when the page was opened.
    async press(button: string): Promise<string> {
      const named = [...text.matchAll(/formaction="([^"]+)">([^<]+)</g)];
      const [, action] = named.find(([, , name]) => name!.startsWith(button))!;
      // No trail is sent, as the key in the address is enough to find the purchase. The redirect
      // is read from its header and not followed by the test.
      const { headers } = await call(action!, { method: 'POST' });
      return headers.get('Location') ?? '';
    },
  };
}
