// @vitest-environment node
import { expect, it } from 'vitest';
import { testShop, type Json } from '../test_shop';

const { bootstrap, call, signIn } = testShop();

const summaryOf = (trail: string, body = {}) =>
  call('/korvex/checkout/v1/summary', { trail, body });

it('tells what is to pay, and keeps what the order comes with', async () => {
  const trail = await signIn();
  const note = { is_gift: true, gift_message: 'For you', order_instructions: 'Ring twice' };
  const { json } = await summaryOf(trail, note);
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

it('refuses to speak of an empty bag', async () => {
  const { status, json } = await summaryOf((await bootstrap()).trail);
  expect([status, json.message, json.data.code]).toEqual([202, 'Blocker', 1602]);
});

it('applies one coupon to a bag that it is for, and takes it back', async () => {
  const trail = await signIn();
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

  expect(await coupon('NOSUCH')).toEqual([1811, undefined]);
  expect(await coupon('HEIRLOOM')).toEqual([1811, undefined]);
  expect(await coupon('FESTIVE5000')).toEqual([1812, '199,250']);
  expect(await coupon('save10')).toEqual([1812, '189,450']);
  expect((await summaryOf(trail)).json.data.coupon_details).toMatchObject({
    code: 'SAVE10',
    discount: '14,800',
    discounted_items: { '100214_3': 14_800 },
  });
  expect(await coupon('SAVE10', 'DELETE')).toEqual([1813, '204,250']);
});
