/*
 * Runs the checkout calls against a mocked backend and checks both what is sent and how the
 * answers are read. One summary, deliberately mixed in its number formats and empty values, serves
 * as the readable bag, and single fields of it are then spoiled. Answers are queued with
 * `backend.answer` before the call that is to receive them.
 */
import { expect, test, vi } from 'vitest';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { testBackend } from '@/test_backend';
import { CheckoutProvider, noNotes } from './checkout_provider';

const backend = testBackend();

const line = { id: 7, size_id: 3, mrp: 39999, you_pay: 27999, name: 'Lehenga set' };
// An odd value costs nobody the bag, and fractions and texts count.
const summary = {
  total_items: 1,
  total_amount_payable: '27,999',
  list: [{ ...line, display_mrp: '39,999', display_you_pay: '27,999' }],
  redeemable_items: [
    { title: 'REDEEM FROM WALLET', redeemed_amount: 500 },
    { title: 'REDEEM FROM CREDIT', balance: '1,012.5' },
  ],
  gift_card: [{ giftCardId: 4, currencyRate: 83.4, you_pay: 59.5 }],
  coupon_details: [],
  promo_prompt: [null],
  shipping_address: {},
  price_breakdown: [{ name: 'Bag Total', type: 1, amount: '39,999' }],
  free_gift_items: '',
};

/**
 * The options of a request are the second argument of the mocked call, and `call` counts from 0.
 */
const bodyOf = (call: number): unknown =>
  JSON.parse(String(backend.sent.mock.calls[call]![1]!.body));

test("the bag is priced with the shopper's notes for the order", async () => {
  backend.answer(200, { status: 200, message: 'Success', data: summary });
  const { data, error } = await CheckoutProvider.getShippingPageList({
    ...noNotes(),
    giftMessage: 'For you',
  });
  expect(bodyOf(0)).toEqual({ is_gift: false, gift_message: 'For you', order_instructions: '' });
  expect(error).toBeUndefined();
  expect(data!.list![0]!.displayYouPay).toBe('27,999');
  // The first item has no balance and reads as 0, while the second has the text '1,012.5' and
  // reads as 1012.5.
  expect(data!.redeemableItems![0]).toMatchObject({ redeemedAmount: 500, balance: 0 });
  expect(data!.redeemableItems![1]!.balance).toBe(1012.5);
  expect(data!.freeGiftItems).toEqual([]);
  // The summary sends `{}` for the address, which must not pass for a chosen one.
  expect(data!.shippingAddress, 'none is chosen').toBeUndefined();

  // A refusal comes with status 202. Its reason is the message inside `data`, not the outer
  // 'Blocker'.
  backend.answer(202, { message: 'Blocker', data: { message: 'Your bag is empty', code: 1602 } });
  const empty = await CheckoutProvider.getShippingPageList();
  expect(empty).toMatchObject({ error: 'Your bag is empty', code: 1602 });
});

// Each case replaces one field of a summary that is otherwise readable, so the failure is due to
// that field.
test.each([{ list: {} }, { list: [null] }, { total_amount_payable: '' }])(
  'a bag with %j can’t be loaded, rather than being shown as empty or free',
  async (odd) => {
    backend.answer(200, { message: 'Success', data: { ...summary, ...odd } });
    expect(await CheckoutProvider.getShippingPageList()).toMatchObject({ error: FAILURE_TEXT });
  },
);

test('a redemption is reported only if the shop accepts it', async () => {
  const report = vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
  const redeem = () => CheckoutProvider.redeemRemoveItems(500, true, 'wallet');
  backend.answer(202, { message: 'Blocker', data: { message: 'More than is to pay' } });
  expect(await redeem()).toMatchObject({ error: 'More than is to pay' });
  expect(report).not.toHaveBeenCalled();
  // The empty list stands for no coupon. It may be read as undefined, because `toEqual` ignores
  // undefined fields.
  backend.answer(200, { message: 'Success', data: { message: 'Redeemed', coupon_details: [] } });
  expect(await redeem()).toEqual({ message: 'Success', data: { message: 'Redeemed' } });
  expect(report.mock.calls.map(([name]) => name)).toEqual(['Redeem Success']);
});
