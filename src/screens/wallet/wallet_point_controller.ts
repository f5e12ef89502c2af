import type { Points, PointsList } from '@/shop/account/points_list';
import type { TransactionHistory } from '@/shop/account/transaction_history';
import type { PageContext } from '@/core/navigation/page_context';
import { ProfileProvider } from '@/shop/account/profile_provider';
import type { Answer } from '@/core/state/failure_texts';
import { ScreenLoad } from '@/core/state/screen_load';
import { commaStringToDouble, digitFormatter } from '@/shop/country/prices';
import { known } from '@/core/utils/texts';

/** What a shopper has in place of money, and how it has come and gone. */
export type Statement = Partial<PointsList> & TransactionHistory & Answer;

/** Her wallet and her credit, or her loyalty points. */
export class WalletPointController extends ScreenLoad<Statement> {
  constructor(context: PageContext, isLoyalty = false) {
    super(async () => {
      const [points, history] = await Promise.all([
        isLoyalty
          ? ProfileProvider.getLoyaltyPointsList(context)
          : ProfileProvider.getPointsList(context),
        ProfileProvider.getTransactionHistory(context, isLoyalty),
      ]);
      const { error, errorState }: Answer = points.error === undefined ? history : points;
      return { ...points, ...history, error, errorState };
    });
  }
}

/** In the currency that she shops in; nothing of a kind that the shop doesn't name. */
export function balanceIn({ buckets = [] }: Statement, kind: 'wallet' | 'credit'): string {
  const balance = buckets.find(({ name = '' }) => name.toLowerCase().includes(kind));
  return writtenBalance(balance?.[kind]);
}

/** Balances come as texts. */
export const writtenBalance = (balance: Points['wallet'] | undefined): string =>
  digitFormatter(commaStringToDouble(known(balance)));
