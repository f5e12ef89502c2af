/*
 * Checks what a shopper is told after a gift card is sent again or redeemed, above all when the
 * shop's answer is missing or misleading. Requests are told apart by their URL: those with
 * "/gift-card/" redeem, the others ask for her credit.
 */
import { expect, test } from 'vitest';
import { testBackend } from '@/test_backend';
import { GiftCardNetworkProvider } from './gift_card_network_provider';

const { sent, answer } = testBackend();

// The status alone doesn't decide: the second case comes with 200, but its "blocker" makes it a
// refusal, and the inner message becomes the text.
test.each([
  [200, { message: 'On its way again' }, { message: '', success: 'On its way again' }],
  [200, { message: 'blocker', data: { message: 'Used up' } }, { message: 'Used up' }],
  [404, { message: 'Closed' }, { message: 'Closed' }],
])('sending a gift card again, answered with %s and %j, gives %j', async (status, body, result) => {
  answer(status, body);
  expect(await GiftCardNetworkProvider.resendGiftCard(7)).toEqual(result);
});

/**
 * A function, because the body of a `Response` can be read only once.
 */
const down = () => new Response('', { status: 503 });
const add = () => GiftCardNetworkProvider.reedemGiftCard('6042118002000021', '0246');

test('a gift card that the shop calls used was added by the first try if her credit has grown since', async () => {
  const used = { message: 'Blocker', data: { message: 'Used' } };
  const tries = [down(), Response.json(used, { status: 202 })];
  // The credit is 250 before the first try and can't be read after it, so the outcome stays open.
  // Later it is 2250, and that growth of 2000 outweighs the answer "Used".
  const credits = [250, undefined, 2250, 2250];
  sent.mockImplementation(async (url) => {
    if (String(url).includes('/gift-card/')) return tries.shift()!;
    const credit = credits.shift();
    return credit ? Response.json({ message: 'success', data: { buckets: [{ credit }] } }) : down();
  });
  expect((await add()).message).toContain("We don't know yet");
  expect(await add()).toEqual({ message: '', success: 'Gift card added successfully.' });
});

test('a gift card becomes credit even if the shop can’t say how much she has', async () => {
  const added = { message: 'success', data: { message: 'Added' } };
  sent.mockImplementation(async (url) =>
    String(url).includes('/gift-card/') ? Response.json(added) : down(),
  );
  expect((await add()).success).toBe('Added');
});
