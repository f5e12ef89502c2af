import type { Points, PointsList } from '@/shop/account/points_list';
import type { TransactionHistory } from '@/shop/account/transaction_history';
import type { PageContext } from '@/core/navigation/page_context';
import { ProfileProvider } from '@/shop/account/profile_provider';
import type { Answer } from '@/core/state/failure_texts';
import { ScreenLoad } from '@/core/state/screen_load';
import { commaStringToDouble, digitFormatter } from '@/shop/country/prices';
import { known } from '@/core/utils/texts';

/** The shopper's balances and their history. */
export type Statement = Partial<PointsList> &
  TransactionHistory &
  Answer & {
    /** Set if only the history couldn't be loaded. */
    historyFailure?: Answer;
  };

/** Loads the wallet and the credit, or the loyalty points. */
export class WalletPointController extends ScreenLoad<Statement> {
  constructor(context: PageContext, isLoyalty = false) {
    super(async () => {
      const [points, history] = await Promise.all([
        isLoyalty
          ? ProfileProvider.getLoyaltyPointsList(context)
          : ProfileProvider.getPointsList(context),
        ProfileProvider.getTransactionHistory(context, isLoyalty),
      ]);
      const historyFailure = history.error === undefined ? undefined : history;
      return { ...history, ...points, error: points.error, historyFailure };
    });
  }
}

/** In the currency that the shopper shops in; an empty balance if the shop doesn't send one. */
export function balanceIn({ buckets = [] }: Statement, kind: 'wallet' | 'credit'): string {
  return writtenBalance(buckets.find((balance) => known(balance[kind]))?.[kind]);
}

/** The shop sends balances as numbers or as texts. */
export const writtenBalance = (balance: Points['wallet'] | undefined): string =>
  digitFormatter(commaStringToDouble(known(balance)));
