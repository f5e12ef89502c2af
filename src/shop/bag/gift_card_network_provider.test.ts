import { expect, test } from 'vitest';
import { testBackend } from '@/test_backend';
import { GiftCardNetworkProvider } from './gift_card_network_provider';

const { answer } = testBackend();

test.each([
  [200, { message: 'On its way again' }, { message: '', success: 'On its way again' }],
  [200, { message: 'blocker', data: { message: 'Used up' } }, { message: 'Used up' }],
  [404, { message: 'Closed' }, { message: 'Closed' }],
])('sending a gift card again, answered with %s and %j, gives %j', async (status, body, result) => {
  answer(status, body);
  expect(await GiftCardNetworkProvider.resendGiftCard(7)).toEqual(result);
});
