import { expect, test, vi } from 'vitest';
import { EngagementService } from '@/shop/tracking/engagement_service';
import { testBackend } from '@/test_backend';
import { CheckoutProvider, noNotes } from './checkout_provider';

const backend = testBackend();

const line = { id: 7, size_id: 3, mrp: 39999, you_pay: 27999, name: 'Lehenga set' };
const summary = {
  total_items: 1,
  total_amount_payable: '27,999',
  list: [{ ...line, display_mrp: '39,999', display_you_pay: '27,999' }],
  redeemable_items: [{ title: 'REDEEM FROM WALLET', redeemed_amount: 500 }],
  price_breakdown: [{ name: 'Bag Total', type: 1, amount: '39,999' }],
  free_gift_items: '',
};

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
  expect(data!.redeemableItems![0]).toMatchObject({ redeemedAmount: 500, balance: 0 });
  expect(data!.freeGiftItems).toEqual([]);

  backend.answer(202, { message: 'Blocker', data: { message: 'Your bag is empty', code: 1602 } });
  const empty = await CheckoutProvider.getShippingPageList();
  expect(empty).toMatchObject({ error: 'Your bag is empty', code: 1602 });
});

test('a redemption is reported only if the shop accepts it', async () => {
  const report = vi.spyOn(EngagementService, 'trackEvent').mockResolvedValue();
  const redeem = () => CheckoutProvider.redeemRemoveItems(500, true, 'wallet');
  backend.answer(202, { message: 'Blocker', data: { message: 'More than is to pay' } });
  expect(await redeem()).toMatchObject({ error: 'More than is to pay' });
  expect(report).not.toHaveBeenCalled();
  backend.answer(200, { message: 'Success' });
  expect(await redeem()).toEqual({ message: 'Success' });
  expect(report.mock.calls.map(([name]) => name)).toEqual(['Redeem Success']);
});
