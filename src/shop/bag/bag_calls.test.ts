/*
 * Checks what the shopper is told after changes to her bag, with a backend that gives prepared
 * answers. One test covers event dates, where the code inside the data picks the text. The other
 * loses the answer to a change and lets the bag itself show whether it was made.
 */
import { expect, test, vi } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { testBackend } from '@/test_backend';
import { CartProvider } from './cart_provider';
import { pricedBag } from './priced_bag';

const backend = testBackend();

test.each([
  [{ message: 'success', code: 1 }, true, 'Event date added successfully'],
  [{ message: 'success', code: 1605 }, true, 'Please select event date for atleast one style.'],
  [{ message: 'no' }, false, 'Something Went Wrong. Please try after some time!'],
])(
  'event dates answered with %o count as saved: %s, and the shopper reads "%s"',
  async (data, taken, toast) => {
    // The outer message says success in every case, so only the inner data can decide the outcome.
    backend.answer(200, { message: 'success', data });
    const dates = [{ id: 7, size_id: 3, date: '2027-01-20', quantity: 1 as const }];
    expect(await CartProvider.addEventDate(dates)).toBe(taken);
    expect(JSON.parse(String(backend.sent.mock.calls[0]![1]!.body))).toEqual({ products: dates });
    expect(await backend.toast()).toBe(toast);
  },
);

test.each([
  ['28', 'Your changes are saved'],
  ['30', undefined],
])(
  'if the answer to a waist of 28 is lost and the bag has %s, she reads "%s"',
  async (waist, saved) => {
    const measured = (size: string) =>
      new ModelList({ id: 9, sizeId: 3, customized: true, customization: { waist: size } });
    backend.answer(500, '<html>');
    // The owner calls its ask anew for each look, so this replacement supplies the bag that is
    // compared.
    vi.spyOn(pricedBag, 'ask').mockResolvedValue({
      data: { totalAmountPayable: '900', list: [measured(waist)], freeGiftItems: [] },
    });
    // Product and size match in both cases; only the waist tells a saved change from one that
    // wasn't made.
    const { success } = await CartProvider.updateCartItem(measured('28'), 9, 3);
    expect(success).toBe(saved);
  },
);
