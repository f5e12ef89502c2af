import type { BalanceName } from './bag';
import type { Shopper } from './shopper';

/** Something that has changed a balance. */
export interface Transaction {
  balance: BalanceName;
  at: number;
  /** In rupees, as the balance; less than nothing where it has gone. */
  amount: number;
  orderId?: number;
  isGiftCard?: boolean;
  /** She hasn't used it in time. */
  hasLapsed?: boolean;
}

/** The way to change a balance: her history tells of it from then on. */
export function book(shopper: Shopper, change: Omit<Transaction, 'at'>): void {
  shopper.balances[change.balance] += change.amount;
  shopper.transactions.push({ ...change, at: Date.now() });
}
