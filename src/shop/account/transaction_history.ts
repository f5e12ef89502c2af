import { asObject, list, num, orFail, own, record, text, type Of } from '@/core/utils/json_record';

export const TransactionData = record({
  /** Such as "2027-02-14 10:30:00". */
  actionDate: text('action_date'),
  orderId: text('order_id'),
  action: text('action'),
  amount: num('amount'),
  /** The balance after this transaction. */
  balance: num('balance'),
});
export type TransactionData = Of<typeof TransactionData>;

const transactionHistory = record({
  walletTransactions: orFail(list('wallet_transactions', TransactionData)),
  creditTransactions: orFail(list('credit_transactions', TransactionData)),
  transactionHistory: orFail(list('transaction_history', TransactionData)),
  error: own<string>(),
});

/** The payments into and out of a shopper's wallet and credit, or her loyalty points. */
export type TransactionHistory = Of<typeof transactionHistory>;
export const TransactionHistory = {
  /** An answer without data is a history without payments. */
  fromJson: (answer: unknown): TransactionHistory =>
    transactionHistory.fromJson(asObject(answer).data ?? {}),
};
