/*
 * Shows one or more lists of transactions as tabs, each with a table of its own. WalletTables
 * turns the transactions into rows, settling with actionOf whether each is a credit, a debit or
 * expired. RowWindow then draws the rows through drawRow, using the scroller that the page passes
 * in.
 */
import { Tabs } from '@base-ui/react/tabs';
import { useMemo, type RefObject } from 'react';
import type { TransactionData } from '@/shop/account/transaction_history';
import { dobFormatFilterTrip } from '@/core/forms/dob_format';
import { RowWindow, type Row } from '@/core/scrolling/row_window';
import { SideScroll } from '@/core/scrolling/side_scroll';
import styles from './wallet_credit_table.module.css';

interface HistoryTab {
  title: string;
  transactions?: readonly TransactionData[];
}

interface WalletCreditTableProps {
  heading?: string;
  tabs: readonly HistoryTab[];
  isLoyalty?: boolean;
  /** The element that scrolls the card. */
  scroller: RefObject<HTMLElement | null>;
}

/** The card with the history of the wallet, the credit or the points. */
export function WalletCreditTable({ heading, tabs, ...table }: WalletCreditTableProps) {
  // Tabs are identified by position, not by title, because a title can change while the tab is
  // open, as the credit tab's does with the gift balance.
  return (
    <section className={styles.card}>
      {heading && <h2 className={styles.heading}>{heading}</h2>}
      <Tabs.Root defaultValue={0}>
        <Tabs.List className={styles.tabs}>
          {tabs.map(({ title }, index) => (
            <Tabs.Tab key={index} value={index}>
              {title}
            </Tabs.Tab>
          ))}
        </Tabs.List>
        {tabs.map(({ transactions = nothing }, index) => (
          <Tabs.Panel key={index} value={index}>
            <SideScroll>
              <WalletTables transactions={transactions} {...table} />
            </SideScroll>
          </Tabs.Panel>
        ))}
      </Tabs.Root>
    </section>
  );
}

/**
 * Shared by all draws on purpose: a new empty list each time would defeat the useMemo in
 * WalletTables.
 */
const nothing: TransactionData[] = [];
/**
 * The order must match the cells in drawRow, which are not tied to these names.
 */
const columns = ['DATE', 'ORDER ID', 'ACTION', 'AMOUNT', 'BALANCE'];

interface WalletTablesProps extends Pick<WalletCreditTableProps, 'isLoyalty' | 'scroller'> {
  transactions: readonly TransactionData[];
}

function WalletTables({ transactions, isLoyalty = false, scroller }: WalletTablesProps) {
  // Rows are built again only if the transactions or the kind of history change, so RowWindow
  // otherwise gets the same list.
  const rows = useMemo(
    () => transactions.map((transaction, index) => rowOf(transaction, index, isLoyalty)),
    [transactions, isLoyalty],
  );
  return (
    <div role="table" className={styles.table}>
      <div role="row" className={styles.row}>
        {columns.map((name) => (
          <span key={name} role="columnheader">
            {name}
          </span>
        ))}
      </div>
      {rows.length > 0 ? (
        <RowWindow rows={rows} scroller={scroller} draw={drawRow} />
      ) : (
        <p className={styles.none}>No Recent Transactions</p>
      )}
    </div>
  );
}

/**
 * Each row reports this height to RowWindow; nothing here measures the drawn row.
 */
const HEIGHT = 40;

interface TransactionRow extends Row {
  transaction: TransactionData;
  action: Action;
}

type Action = 'Credit' | 'Debit' | 'Expired';

/**
 * The key is the position, so transactions without an order or with equal contents don't clash.
 */
const rowOf = (
  transaction: TransactionData,
  index: number,
  isLoyalty: boolean,
): TransactionRow => ({
  key: String(index),
  height: HEIGHT,
  transaction,
  action: actionOf(transaction, isLoyalty),
});

/** The shop writes actions on loyalty points in varying letter case, and points can expire. */
function actionOf({ action = '' }: TransactionData, isLoyalty: boolean): Action {
  // The match is exact here: "Add" is a credit, while "add" or a missing action is a debit.
  if (!isLoyalty) return action === 'Add' ? 'Credit' : 'Debit';
  // With lower case, "EXPIRED" and "Expired" are treated alike; whatever is neither expired nor
  // add ends as a debit.
  const name = action.toLowerCase();
  if (name === 'expired') return 'Expired';
  return name === 'add' ? 'Credit' : 'Debit';
}

function drawRow({ transaction, action }: TransactionRow) {
  const { actionDate = '', orderId, amount, balance } = transaction;
  // The sign follows the action and not the amount: a redemption of -200 and one of 200 both show
  // as "- 200". An amount of 0 is still written, and only a missing one leaves the cell blank.
  const isCredit = action === 'Credit';
  return (
    <div role="row" className={styles.row}>
      <span role="cell">{dobFormatFilterTrip(actionDate, { format: 'dd/MM/yyyy' })}</span>
      <span role="cell">{orderId}</span>
      <span role="cell">{action}</span>
      <span role="cell" className={isCredit ? styles.credit : styles.debit}>
        {amount !== undefined && `${isCredit ? '+' : '-'} ${Math.abs(amount)}`}
      </span>
      <span role="cell">{balance}</span>
    </div>
  );
}
