// @vitest-environment node
import { expect, it } from 'vitest';
import { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { testShop, type Json } from '../test_shop';

const { bootstrap, call, signIn, turn } = testShop();

const summaryOf = (trail: string, body = {}) =>
  call('/korvex/checkout/v1/summary', { trail, body });

it('answers what is to pay, and keeps the gift message and the instructions', async () => {
  const trail = await signIn();
  // Sent along with the request for the summary, and expected back unchanged as additional_info.
  const note = { is_gift: true, gift_message: 'For you', order_instructions: 'Ring twice' };
  const { json } = await summaryOf(trail, note);
  // The free gift is a third line in the list but isn't among the 2 items, and costs 0. The
  // discount is already contained in the bag total, so 204,250 is also what is to pay.
  expect(json.data).toMatchObject({
    total_items: 2,
    total_amount_payable: '204,250',
    total_discount: '6,250',
    price_breakdown: [
      { name: 'Bag Total', type: 1, amount: '204,250' },
      { name: 'Shipping Charges', type: 1, amount: '0' },
      { name: 'Taxes', type: 1, amount: '0' },
    ],
    list: [{ is_free_gift: 0 }, { promo_excluded: true }, { is_free_gift: 1, you_pay: '0' }],
    free_gift_items: [{ id: 100_703 }],
    shipping_address: { id: 501 },
    identical_address: true,
    place_order_button: false,
    additional_info: note,
  });
});

it('answers made-to-measure and reduced pieces and gift cards in another currency', async () => {
  // Both switches are turned before the session is opened, and the summary then comes in dollars.
  await turn({ country: 223, location: 223 });
  const tara = { email: 'tara@vemrastyle.example' };
  // Opens a session directly by email, for a shopper whose bag holds other things than that of
  // signIn.
  const { trailId } = (await call('/sandbox/session', { body: tara })).json;
  const { data } = ShopShipPageModel.fromJson((await summaryOf(trailId)).json);
  // toMatchObject compares the length of arrays too, so there are exactly four lines and one gift
  // card, which make the 5 items.
  expect(data).toMatchObject({
    currencyCode: 'USD',
    totalItems: 5,
    list: [{ customized: true }, {}, { promoExcluded: true }, {}],
    giftCard: [{ giftAmount: '100', voucherAmount: '$ 100' }],
  });
});

it('refuses an order if another phone has changed its price, until the new price was shown', async () => {
  // Two sessions of one shopper, who has the same bag in both.
  const [trail, other] = [await signIn(), await signIn()];
  const place = async () => {
    const { json } = await call('/korvex/order/v1/checkout/order/cod', { trail });
    // A refusal carries a code and a placed order the amount, so one value tells which of them
    // came back.
    return json.data.code ?? json.data.total_amount_payable;
  };
  // The summary records the price as shown. The order is later compared with it.
  await summaryOf(trail);
  const products = { id: 100_701, size_id: 3, quantity: 1 };
  await call('/korvex/cart/v1/cart', { trail: other, body: { products } });
  // The piece added from the other session raises the price to 224,250, but this session was last
  // shown 204,250.
  expect(await place()).toBe(1933);
  // Asking for the summary again shows the new price, and the same order then goes through.
  await summaryOf(trail);
  expect(await place()).toBe('224,250');
});

it('refuses to sum up an empty bag', async () => {
  // A new guest has nothing in the bag. The refusal comes with status 202, so a caller has to look
  // at the message and code to notice it.
  const { status, json } = await summaryOf((await bootstrap()).trail);
  expect([status, json.message, json.data.code]).toEqual([202, 'Blocker', 1602]);
});

it('applies one coupon at a time, only to a bag that qualifies, and removes it', async () => {
  const trail = await signIn();
  // The method also chooses the path, as applying and removing have a path each. The result is the
  // code with the new amount.
  const coupon = async (code: string, method?: 'DELETE') => {
    const path = method ? '/remove-coupon' : '/coupon';
    const body = { coupon: code };
    const { json } = await call(`/korvex/checkout/v1${path}`, { trail, body, method });
    return [json.data.code, json.data.total_amount_payable];
  };
  const { json } = await call('/korvex/checkout/v1/coupon/0', { trail });
  const codes = (list: Json[]) => list.map(({ promo_code }) => promo_code);
  expect(codes(json.data.applicableCoupon)).toEqual(['SAVE10', 'FESTIVE5000']);
  expect(codes(json.data.nonApplicableCoupon)).toEqual(['HEIRLOOM']);

  // A code that doesn't exist and one the bag doesn't qualify for are refused with the same
  // number. Refusals bring no sums, so the amount is undefined.
  expect(await coupon('NOSUCH')).toEqual([1811, undefined]);
  expect(await coupon('HEIRLOOM')).toEqual([1811, undefined]);
  // 204,250 less 5,000.
  expect(await coupon('FESTIVE5000')).toEqual([1812, '199,250']);
  // Small letters are accepted. The new coupon takes the place of the old one: 204,250 less 14,800
  // is 189,450, with nothing left of the 5,000.
  expect(await coupon('save10')).toEqual([1812, '189,450']);
  // Items are keyed by product id and size. The whole discount falls on one piece, as the other is
  // excluded from promotions.
  expect((await summaryOf(trail)).json.data.coupon_details).toMatchObject({
    code: 'SAVE10',
    discount: '14,800',
    discounted_items: { '100214_3': 14_800 },
  });
  expect(await coupon('SAVE10', 'DELETE')).toEqual([1813, '204,250']);
});

/**
 * Takes the trail first, so that a test can name it once. The amount is unknown in type because
 * wrong kinds are sent on purpose. A success gives what is left to pay, a refusal its message.
 */
const redemptions = (trail: string) => async (type: string, amount: unknown, method?: 'DELETE') => {
  const path = '/korvex/checkout/v1/redeem-item';
  const { json } = await call(path, { trail, method, body: { type, amount, page: 'cart' } });
  return json.data.total_amount_payable ?? json.data.message;
};

async function enterCode(trail: string) {
  // Verifying repeats the same body as sending and adds the code, so both requests speak of the
  // same intent and address.
  const code = { intent: 'wallet', communicator: 'email', email: 'asha@vemrastyle.example' };
  await call('/velquor/v1/otp/send', { trail, body: code });
  await call('/velquor/v1/otp/verify', { trail, body: { ...code, otp: 12345 } });
}

it('pays from a balance only after a one-time code, and can take the payment back', async () => {
  const trail = await signIn();
  const redeem = redemptions(trail);
  const isOpen = async () => (await summaryOf(trail)).json.data.redeemed_otp_verified;
  expect([await isOpen(), await redeem('wallet', 500)]).toEqual([0, expect.any(String)]);
  await enterCode(trail);
  expect(await isOpen()).toBe(1);

  // One rupee more than the wallet holds.
  expect(await redeem('wallet', 1_501)).toBe('There is ₹ 1,500 in your wallet.');
  // The text '500' is refused as well: an amount has to arrive as a number.
  for (const wrong of [0, -5, 1.5, '500', null]) {
    expect(await redeem('wallet', wrong)).toBe('Please enter a whole amount.');
  }
  expect(await redeem('wallet', 500)).toBe('203,750');
  // Redeeming again sets the amount rather than adding to it, so the sum stays at 204,250 less
  // 500.
  expect(await redeem('wallet', 500)).toBe('203,750');
  // Payments from different balances add up: 203,750 less 820 is 202,930.
  expect(await redeem('loyalty points', 820)).toBe('202,930');
  const { data } = ShopShipPageModel.fromJson((await summaryOf(trail)).json);
  // Each balance is shown without what is redeemed: 1,500 less 500 leaves 1,000, and the points
  // are used up.
  expect(data!.redeemableItems).toMatchObject([
    { balance: 1_000, redeemedAmount: 500 },
    { balance: 250, redeemedAmount: 0 },
    { balance: 0, redeemedAmount: 820 },
  ]);
  // Only the wallet's 500 come back. The 820 from the points stay redeemed, which makes 203,430.
  expect(await redeem('wallet', 500, 'DELETE')).toBe('203,430');
});

it('turns a gift card into credit once, and lets credit pay for a whole order', async () => {
  const trail = await signIn();
  const add = async (number: string, pin: string) =>
    (await call(`/korvex/checkout/v1/gift-card/${number}/${pin}`, { trail })).json.data.code;
  // A wrong PIN must not use the card up, since the same number is accepted below with the right
  // one.
  expect(await add('6042118025000014', '1111')).toBe(1831);
  expect(await add('6042118005000038', '9753')).toBe(1831);
  expect(await add('6042118002000021', '0246')).toBe(1832);
  expect(await add('6042118025000014', '2468')).toBe(1832);
  // The card that was accepted a moment ago is refused the second time.
  expect(await add('6042118025000014', '2468')).toBe(1831);

  const cart = '/korvex/cart/v1';
  // Adds a piece for 20,000 and then takes out the two the bag began with, so that exactly 20,000
  // are to pay.
  await call(`${cart}/cart`, { trail, body: { products: { id: 100_701, size_id: 3 } } });
  for (const [product_id, size_id] of [
    [100_214, 3],
    [100_118, 4],
  ]) {
    const body = { product_id, size_id };
    await call(`${cart}/remove-cart`, { trail, body, method: 'DELETE' });
  }
  await enterCode(trail);
  const redeem = redemptions(trail);
  // With both cards added the credit is larger than the bill, so the limit is now what is left to
  // pay.
  expect(await redeem('credit', 20_001)).toBe('There is only ₹ 20,000 left to pay.');
  expect(await redeem('credit', 20_000)).toBe('0');
  // The first test expects false here with 204,250 to pay; it turns true when a balance covers
  // everything.
  expect((await summaryOf(trail)).json.data.place_order_button).toBe(true);
});
