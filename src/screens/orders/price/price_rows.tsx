import type { ReactNode } from 'react';
import type { OrderData } from '@/shop/orders/my_order_model';
import type { PriceBreakup } from '@/shop/orders/price_breakup';
import styles from './price_rows.module.css';
import { amountIn } from './rate_conversion';

interface PriceRowProps {
  label: string;
  amount: string;
  /** The code of the coupon or offer that this row belongs to. */
  applied?: string;
  isSaving?: boolean;
  isTotal?: boolean;
}

/** One row of a price breakdown; nothing without an amount. */
export function PriceRow({ label, amount, applied, isSaving, isTotal }: PriceRowProps) {
  if (!amount) return null;
  return (
    <div
      className={styles.row}
      data-saving={isSaving || undefined}
      data-total={isTotal || undefined}
    >
      <dt>
        {label}
        {applied && (
          <span className={styles.applied}>
            <b>{`'${applied}'`}</b> Applied
          </span>
        )}
      </dt>
      <dd>{amount}</dd>
    </div>
  );
}

interface PriceRowsProps {
  rows?: PriceBreakup[];
  order: OrderData;
  /** The code of a discount that the payment gateway has given. */
  pgDiscountCode?: string;
  /** The name of a row to leave out, because it isn't part of this sum. */
  without?: string;
  children: ReactNode;
}

/** The first two rows are the price of the pieces, the others charges and discounts. */
const FIRST_CHARGE = 2;

/** The rows that make up a sum. Amounts that round to nothing are left out. */
export function PriceRows(props: PriceRowsProps) {
  const { rows = [], order, pgDiscountCode, without, children } = props;
  const { currency, promoCode } = order;
  const codes: Record<string, string | undefined> = {
    'Coupon Discount': promoCode,
    'Payment Gateway Discount': pgDiscountCode || order.pgDiscountCode,
  };
  const shown = (row: PriceBreakup, index: number) => {
    const { name = '', amount = 0, sign } = row;
    if (name === without || Math.abs(amount / (currency?.rate || 1)) < 0.5) return null;
    return (
      <PriceRow
        key={index}
        label={name}
        applied={codes[name]}
        isSaving={name === 'Coupon Discount'}
        amount={`${sign === '-' ? '- ' : ''}${amountIn(currency, amount)}`}
      />
    );
  };
  return (
    <dl className={styles.rows}>
      {rows.slice(0, FIRST_CHARGE).map(shown)}
      <hr />
      {rows.slice(FIRST_CHARGE).map(shown)}
      <hr />
      {children}
    </dl>
  );
}
