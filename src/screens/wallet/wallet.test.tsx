/*
 * Checks the wallet and loyalty pages as a shopper sees them, with the shop's answers faked, and
 * the transaction table on its own. A test first sets the answers with shopAnswers, then draws a
 * page and waits with shown, because the answers arrive asynchronously. The shopper and the
 * currency are shared state, set anew before each test.
 */
import { act, cleanup, render, screen, within } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import VemraLoyaltyPage from './vemra_loyalty_page';
import VemraWallet from './vemra_wallet';
import { WalletCreditTable } from './wallet_credit_table';

const { sent, toast } = testBackend();

beforeEach(() => {
  currentShopper.signedIn({ customer_id: '41' });
  // The rate matters for gift cards only: 1200 divided by 80 is the $15 expected below.
  Object.assign(currentPlace, { globalCurrencySign: '$', globalCurrencyRate: 80 });
});
// Queries on screen search the whole document, so a page left over from one test would be found by
// the next.
afterEach(cleanup);

function shopAnswers(summary: object, history: object | null): void {
  sent.mockImplementation(async (input) => {
    // Balances and history are told apart by the end of the address alone; every request that
    // isn't for the summary gets the history.
    const data = String(input).endsWith('/summary') ? summary : history;
    return Response.json({ status: 200, message: 'success', data });
  });
}

/** Waits until the text is on the page. */
const shown = (text: string) =>
  expect.poll(() => screen.queryAllByText(text).length).toBeGreaterThan(0);

/**
 * The header is a row as well, so the first one is cut off. The result has one list of texts for
 * each transaction.
 */
const cells = () =>
  screen
    .getAllByRole('row')
    .slice(1)
    .map((row) =>
      within(row)
        .getAllByRole('cell')
        .map(({ textContent }) => textContent),
    );

// Wallet actions are matched exactly, loyalty actions in any letter case. Negative amounts must
// not lead to a doubled minus sign.
test.each([
  [false, 'Add', 200, ['Credit', '+ 200']],
  [false, 'Redeem', 200, ['Debit', '- 200']],
  [true, 'add', 200, ['Credit', '+ 200']],
  [true, 'Redeem', -200, ['Debit', '- 200']],
  [true, 'EXPIRED', -200, ['Expired', '- 200']],
])('a transaction (loyalty: %s) of the kind "%s"', (isLoyalty, action, amount, shown) => {
  const actionDate = '2026-05-16 10:00:00';
  // The empty second transaction proves that missing fields leave blank cells and that a missing
  // action counts as a debit.
  const transactions = [{ actionDate, action, amount, balance: 5 }, {}];
  const scroller = { current: document.body };
  const tabs = [{ title: 'All', transactions }];
  render(<WalletCreditTable isLoyalty={isLoyalty} scroller={scroller} tabs={tabs} />);
  expect(cells()).toEqual([
    ['16/05/2026', '', ...shown, '5'],
    ['', '', 'Debit', '', ''],
  ]);
});

test('balances show as the shop sends them, gift cards in the shopper’s currency', async () => {
  // The balances are found by their keys, not by the names of the buckets, and may be numbers or
  // texts: 1234.5 is rounded to $1,235.
  const buckets = [
    { name: 'Your CREDIT', credit: 1234.5 },
    { name: 'Your Wallet', wallet: '1500' },
  ];
  // Without payments, the shop may send no history at all.
  shopAnswers({ gift_card_balance: 1200, buckets }, null);
  drawOnPage(<VemraWallet gcNo="0" />);
  await shown('$1,235');
  expect(screen.getByText('$1,500')).toBeDefined();
  expect(screen.getAllByRole('tab').map(({ textContent }) => textContent)).toEqual([
    'Vemra Wallet',
    'Vemra Credit (Gift: $15)',
  ]);
  expect(screen.getByText('No Recent Transactions')).toBeDefined();
});

test('a balance that can’t be loaded isn’t shown as zero', async () => {
  shopAnswers({ buckets: [] }, {});
  // Kept before the mock is replaced, so that requests for the history are still answered as
  // before.
  const answer = sent.getMockImplementation()!;
  // The status and the outer message report success; only the missing balances reveal the refusal,
  // whose inner message must reach the toast.
  const refusal = { status: 200, message: 'Success', data: { message: 'Closed for the night' } };
  sent.mockImplementation(async (input) =>
    String(input).endsWith('/summary') ? Response.json(refusal) : answer(input),
  );
  drawOnPage(<VemraWallet />);
  await shown('RETRY');
  expect(screen.queryByText('$0')).toBeNull();
  expect(await toast()).toBe('Closed for the night');
  shopAnswers({ buckets: [] }, {});
  await act(async () => screen.getByRole('button', { name: 'RETRY' }).click());
  await shown('$0');
});

test('balances show although their history can’t be loaded', async () => {
  const buckets = [{ name: 'Vemra Wallet', wallet: 1500 }];
  // An object in place of a list makes the history fail while the balances load.
  shopAnswers({ buckets }, { wallet_transactions: {} });
  drawOnPage(<VemraWallet />);
  await shown('$1,500');
  // The text for an empty history would be untrue here, as nothing is known about the
  // transactions.
  expect(screen.queryByText('No Recent Transactions')).toBeNull();
  shopAnswers({ buckets }, {});
  await act(async () => screen.getByRole('button', { name: 'RETRY' }).click());
  await shown('No Recent Transactions');
});

// The lower-case "ruby" is no known tier and falls back to gold. Without transactions the tier
// changes are left out, though the shop sends two.
test.each([
  [[], 'ruby', 'Gold', 0],
  [[{ action: 'add' }], 'RUBY', 'Ruby', 1],
])('tiers show only beside a history of points: %o', async (transactions, tier, badge, cards) => {
  // The copy has a date that can't be parsed, which must show unchanged.
  const change = { date: '2023-05-16 10:00:00', previous_tier: 'GOLD', current_tier: 'RUBY' };
  shopAnswers(
    { current_tier: tier, tier_change_history: [change, { ...change, date: 'May 2023' }] },
    { transaction_history: transactions },
  );
  drawOnPage(<VemraLoyaltyPage />);
  await shown(badge);
  expect(screen.queryAllByText('Tier Change History')).toHaveLength(cards);
  expect(screen.queryAllByText('16/05/2023')).toHaveLength(cards);
  expect(screen.queryAllByText('May 2023')).toHaveLength(cards);
});
