/*
 * Answers what a signed-in shopper holds in wallet, credit and loyalty points, with a summary and
 * a history for each page of the app. Every route is built by ofShopper, which compares the id in
 * the path with the session before the route's own reader runs, so the readers need no check of
 * their own. They take present amounts from held and past changes from historyOf, both worked out
 * from the same request.
 */
import { held } from '../bag/balances';
import { BUYER } from '../data/past_orders';
import { tierChanges } from '../data/tiers';
import type { Answer } from '../http/answer';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get, type Route } from '../http/router';
import { historyOf, POINTS_FOR_RUPEE } from '../orders/balance_history';
import { isGuest, type Shopper } from '../state/shopper';

const { success, failure } = envelope('profile');

const DAY = 24 * 60 * 60 * 1000;

/** A shopper's wallet, credit and points, and their histories. */
export const balanceRoutes: readonly Route[] = [
  ofShopper('wallet/summary', (request) => ({
    gift_card_balance: fromGiftCards(request.session.shopper),
    buckets: [
      { name: 'Vemra Wallet', info: 'From returned pieces', wallet: held(request, 'wallet') },
      { name: 'Vemra Credit', info: 'From gift cards and us', credit: held(request, 'credit') },
    ],
  })),
  ofShopper('wallet/transaction-history', (request) => ({
    wallet_transactions: historyOf(request, 'wallet'),
    credit_transactions: historyOf(request, 'credit'),
  })),
  ofShopper('loyalty-points/summary', (request) => {
    const { shopper } = request.session;
    // Any shopper but this one gets an empty list, so the tier falls back to 'GOLD' and its
    // history is empty. The first entry counts as the present tier, so the order of tierChanges
    // matters.
    const changes = shopper.email === BUYER ? tierChanges : [];
    // Dates are written in UTC without fraction or zone: 2030-05-01T10:20:30.000Z becomes
    // 2030-05-01 10:20:30.
    return {
      current_tier: changes[0]?.current ?? 'GOLD',
      tier_change_history: changes.map(({ daysAgo, previous, current, status }) => ({
        date: new Date(Date.now() - daysAgo * DAY).toISOString().slice(0, 19).replace('T', ' '),
        previous_tier: previous,
        current_tier: current,
        status,
      })),
      buckets: [
        {
          name: 'Loyalty Points',
          info: 'Ten points are worth a rupee',
          loyalty_points: Math.round(shopper.balances['loyalty points'] * POINTS_FOR_RUPEE),
          loyalty_currency_equivalent: held(request, 'loyalty points'),
        },
      ],
    };
  }),
  ofShopper('loyalty-points/transaction-history', (request) => ({
    transaction_history: historyOf(request, 'loyalty points'),
  })),
];

/** Answers only the shopper whose id is in the path: nobody may read another's balances. */
function ofShopper(path: string, read: (request: ShopRequest) => object): Route {
  return get(`/users/:customer/${path}`, (request): Answer => {
    const { shopper } = request.session;
    // Path parts are text, so the id is compared as text. A guest is refused even if the number
    // fits.
    const isHers = !isGuest(shopper) && request.params.customer === String(shopper.id);
    return isHers ? success(read(request)) : failure(400, 'This is somebody else’s account.');
  });
}

/** How much of the credit came from gift cards, in rupees. Other credit is spent first. */
function fromGiftCards({ balances, transactions }: Shopper): number {
  // Entries that aren't from gift cards are passed over, and with no entries the sum is 0.
  const added = transactions.reduce(
    (sum, { isGiftCard, amount }) => (isGiftCard ? sum + amount : sum),
    0,
  );
  // With 2,000 from cards and a balance of 2,250, all 2,000 are left. Once 300 are spent the
  // balance is 1,950, so the cards can account for no more than that.
  return Math.min(added, balances.credit);
}
