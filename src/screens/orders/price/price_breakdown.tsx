/*
 * Draws the price of a line or an order as a short header with a breakdown that opens below it.
 * The caller chooses the total, the savings and the rows, while currency, payment method and
 * coupon code are read from the order. `PriceRows` draws the rows and puts the total and the
 * savings passed as children after them.
 */
import { spacedMoney } from '@/shop/country/money';
import type { OrderData } from '@/shop/orders/my_order_model';
import type { PriceBreakup } from '@/shop/orders/price_breakup';
import { PriceRow, PriceRows } from './price_rows';
import { amountIn } from './rate_conversion';
import { BreakupToggle } from './breakup_toggle';
import styles from './price_breakdown.module.css';

interface PriceBreakdownProps {
  order: OrderData;
  isItem: boolean;
  /**
   * If undefined, the header leaves the price out, and the "Total Paid" row vanishes too:
   * `amountIn` gives an empty text, for which `PriceRow` draws nothing.
   */
  total?: number;
  /** `saved` is for the header and `savings` for the last row: the shop sends two amounts. */
  saved?: number;
  savings?: number;
  /**
   * Their order matters, because `PriceRows` draws a rule after the first two. Without any rows,
   * the total still shows.
   */
  rows?: PriceBreakup[];
  /**
   * Goes before the order's own code for this discount, which `PriceRows` takes if this one is
   * missing or empty.
   */
  pgDiscountCode?: string;
}

/** The price of a line or of the whole order, and how it was paid. */
export function PriceBreakdown(props: PriceBreakdownProps) {
  const { order, isItem, total, saved = 0, savings = 0, rows, pgDiscountCode } = props;
  const { currency, paymentMethod, orderLineItems = [] } = order;
  // Drops the fraction, so a saving of 0.75 counts as none and 1.5 counts as one. The test runs on
  // the amount before it is converted to the order's currency.
  const isAmount = (amount: number) => Math.trunc(amount) !== 0;
  return (
    <div className={styles.box}>
      <div className={styles.header}>
        {total !== undefined && (
          <p>
            <span>TOTAL {isItem ? 'ITEM' : 'ORDER'} PRICE</span>
            <b>{amountIn(currency, total)}</b>
          </p>
        )}
        {paymentMethod && (
          <p>
            <span>PAYMENT MODE:</span>
            <b>{paymentMethod}</b>
          </p>
        )}
      </div>
      {isAmount(saved) && (
        <p className={styles.saved}>
          You Saved <b>{amountIn(currency, saved, spacedMoney)}</b> on this item
        </p>
      )}
      <BreakupToggle>
        <h3>PAYMENT INFORMTION</h3>
        <PriceRows
          rows={rows}
          order={order}
          pgDiscountCode={pgDiscountCode}
          without={isItem ? 'Shipping Charges' : undefined}
        >
          <PriceRow
            label={`Total Paid - item${isItem ? '' : 's'} ${orderLineItems.length}`}
            amount={amountIn(currency, total)}
          />
          {isAmount(savings) && (
            <PriceRow label="Total Savings" amount={amountIn(currency, savings)} isSaving />
          )}
        </PriceRows>
      </BreakupToggle>
    </div>
  );
}
