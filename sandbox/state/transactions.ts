import type { BalanceName } from './bag';
import type { Shopper } from './shopper';

/** Something that has changed a balance. */
export interface Transaction {
  balance: BalanceName;
  at: number;
  /** In rupees; negative if it was taken from the balance. */
  amount: number;
  orderId?: number;
  isGiftCard?: boolean;
  /** The credit has expired unused. */
  hasLapsed?: boolean;
}

/** Changes a balance. Nothing else may do so, or her history would miss the change. */
export function book(shopper: Shopper, change: Omit<Transaction, 'at'>): void {
  shopper.balances[change.balance] += change.amount;
  shopper.transactions.push({ ...change, at: Date.now() });
}
