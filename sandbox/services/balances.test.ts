// @vitest-environment node
import { expect, it } from 'vitest';
import { PointsList } from '@/shop/account/points_list';
import { TransactionHistory, type TransactionData } from '@/shop/account/transaction_history';
import { testShop } from '../test_shop';

const { call, signIn, turn } = testShop();

/**
 * signIn is expected to sign in the shopper with this id. The balance routes refuse any other id
 * in the path, so both tests depend on it.
 */
const ASHA = 41_027;

/**
 * Asks for both answers at once and merges their parsed fields into one object. If both had a
 * field of the same name, the history's would win, as it is spread last.
 */
async function accountOf(trail: string, kind: 'wallet' | 'loyalty-points') {
  const [summary, history] = await Promise.all(
    ['summary', 'transaction-history'].map((path) =>
      call(`/korvex/profile/v1/users/${ASHA}/${kind}/${path}`, { trail }),
    ),
  );
  return {
    ...PointsList.fromJson(summary!.json),
    ...TransactionHistory.fromJson(history!.json),
  };
}

/** From zero on, each amount must lead to the balance beside it, and the last to the present. */
function expectToAddUp(history: TransactionData[] = [], present = ''): void {
  let sum = 0;
  // The history comes newest first, so it is reversed to start from zero with the oldest entry.
  for (const { action, amount = 0, balance } of history.toReversed()) {
    // Spent amounts count as negative whichever sign they carry: after 2,000 added, both 300 and
    // -300 leave 1,700.
    sum += action === 'Add' ? amount : -Math.abs(amount);
    expect(balance).toBe(sum);
  }
  // The summary gives its balance as text. If history and balance are both missing, this still
  // fails, since '0' is not ''.
  expect(String(sum)).toBe(present);
}

it.each([{}, { rate: 83 }])('the history of each balance adds up to it: %o', async (switches) => {
  await turn(switches);
  const trail = await signIn();
  const { buckets, walletTransactions, creditTransactions } = await accountOf(trail, 'wallet');
  expectToAddUp(walletTransactions, buckets![0]!.wallet);
  expectToAddUp(creditTransactions, buckets![1]!.credit);
  expect(creditTransactions!.length).toBeGreaterThan(100);
  const loyalty = await accountOf(trail, 'loyalty-points');
  expectToAddUp(loyalty.transactionHistory, loyalty.buckets![0]!.loyaltyPoints);
});

it('lists a gift card just added and credit just spent, but only to their owner', async () => {
  const trail = await signIn();
  await call('/korvex/checkout/v1/gift-card/6042118002000021/0246', { trail });
  const code = { intent: 'wallet', communicator: 'email', email: 'asha@vemrastyle.example' };
  await call('/velquor/v1/otp/send', { trail, body: code });
  await call('/velquor/v1/otp/verify', { trail, body: { ...code, otp: 12345 } });
  const body = { type: 'credit', amount: 300, page: 'cart' };
  await call('/korvex/checkout/v1/redeem-item', { trail, body });
  await call('/korvex/order/v1/checkout/order/cod', { trail });
  const { giftCardBalance, creditTransactions } = await accountOf(trail, 'wallet');
  // 250 of older credit and 2,000 from the card make 2,250, and 300 spent leave 1,950, less than
  // the card brought.
  expect(giftCardBalance).toBe(1_950);
  // toMatchObject wants arrays of equal length, so the older entries are filled in from the answer
  // itself and only the first two are really compared.
  expect(creditTransactions).toMatchObject([
    { action: 'Redeem', amount: 300, balance: 1_950, orderId: 'VS-70101' },
    { action: 'Add', amount: 2_000, balance: 2_250 },
    ...creditTransactions!.slice(2),
  ]);
  const foreign = await call('/korvex/profile/v1/users/41028/wallet/summary', { trail });
  expect(foreign.status).toBe(400);
});
