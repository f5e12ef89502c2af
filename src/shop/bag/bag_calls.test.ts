import { expect, test } from 'vitest';
import { testBackend } from '@/test_backend';
import { CartProvider } from './cart_provider';

const backend = testBackend();

test.each([
  [{ message: 'success', code: 1 }, true, 'Event date added successfully'],
  [{ message: 'success', code: 1605 }, true, 'Please select event date for atleast one style.'],
  [{ message: 'no' }, false, 'Something Went Wrong. Please try after some time!'],
])(
  'event dates answered with %o count as saved: %s, and the shopper reads "%s"',
  async (data, taken, toast) => {
    backend.answer(200, { message: 'success', data });
    const dates = [{ id: 7, size_id: 3, date: '2027-01-20', quantity: 1 as const }];
    expect(await CartProvider.addEventDate(dates)).toBe(taken);
    expect(JSON.parse(String(backend.sent.mock.calls[0]![1]!.body))).toEqual({ products: dates });
    expect(await backend.toast()).toBe(toast);
  },
);
