/*
 * Tables of addresses and messages, each with what should be read from it: whether a payment
 * returned, failed or goes on, and which order it names.
 */
import { expect, test } from 'vitest';
import { orderNumberIn, paymentEnd } from './payment_end';

/**
 * A callback such as "/back" names no host, so its rows rely on this origin having the same host
 * as the deployment's site.
 */
const shop = location.origin;
const bank = 'https://bank.example';

// Host and position both matter. "/slip?next=/back" goes on because "/back" comes after the "?",
// and "/3ds/checkout/status" because it is on the bank's host.
test.each([
  ['upi', '/back', `${shop}/back?ok`, 'returned'],
  ['upi', '/back?from=bank', `${shop}/back?from=bank&ok`, 'returned'],
  ['upi', `${bank}/back`, `${bank}/back`, 'returned'],
  ['upi', 'bank.example/back', `${bank}/back`, 'returned'],
  ['upi', '/back', `${shop.replace('//', '//www.')}/back`, 'returned'],
  ['upi', '/back', `${shop}/checkout/cancel-transaction?id=1`, 'failed'],
  ['upi', '/back', `${shop}/checkout/status`, 'failed'],
  ['upi', '', `${shop}/`, 'going on'],
  ['upi', '/back', `${bank}/3ds/checkout/status`, 'going on'],
  ['upi', '/back', `${bank}/3ds?next=${shop}/back`, 'going on'],
  ['upi', '/back', `${shop}/slip?next=/back`, 'going on'],
  ['paypal', '', `${shop}/checkout/paypal/app/status?transId=AB12&x=1`, 'returned with AB12'],
  ['paypal', '', `${shop}/checkout/paypal/app/error`, 'failed'],
  ['paypal', '', `${shop}/checkout/status`, 'going on'],
])('a payment by %s that returns to "%s" is, at %s, %s', (mode, callbackUrl, url, state) => {
  const end = paymentEnd({ mode, callbackUrl }, url);
  const named = end?.reference ? ` with ${end.reference}` : '';
  expect(end ? `${end.hasPaid ? 'returned' : 'failed'}${named}` : 'going on').toBe(state);
});

// The long number would be rounded by JSON.parse, so its digits come from the text. In the nested
// case 5 is found first, but only 70101 equals the outer id.
test.each([
  ['{"order_id": 12345678901234567890}', '12345678901234567890'],
  ['{"bank": {"order_id": 5}, "order_id": 70101}', '70101'],
  ['{"order_id": "AB 12"}', 'AB 12'],
  ['{"order_id": ""}', undefined],
  ['{"other": 1}', undefined],
  ['no record', undefined],
])('the message %s names the order %s', (message, number) => {
  expect(orderNumberIn(message)).toBe(number);
});
