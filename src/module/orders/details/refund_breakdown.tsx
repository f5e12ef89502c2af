/*
 * Shows the state of a refund and, behind a toggle, the rows that make up its amount. Totals and
 * rows come from the order, status and target from the line.
 */
import type { OrderData } from '@/core/models/orders/my_order_model';
import type { OrderLineItems } from '@/core/models/orders/order_line_items';
import { PriceRow, PriceRows } from '../widgets/price_breakup';
import { amountIn } from '../widgets/rate_conversion';
import { BreakupToggle } from './breakup_toggle';
import styles from './price_breakdown.module.css';

/** What went back to the shopper, and where to. */
export function RefundBreakdown({ order, line }: { order: OrderData; line: OrderLineItems }) {
  const { currency, refundBreakup, refundTotalAmount, refundWalletTotalAmount } = order;
  const { refundProgress = {}, refundInfo, refundTarget, pgDiscountCode } = line;
  // The status falls back in steps: the progress entry, then `refundInfo`, then "Return".
  const { message = '', status = refundInfo?.status ?? 'Return' } = refundProgress;
  // A message that mentions the wallet outranks `refundTarget`. With neither, the label is plain
  // "Refund Amount". The second total appears only if it is larger: 500 against 300 shows it,
  // equal sums do not.
  const target = /wallet/i.test(message) ? 'Wallet' : refundTarget;
  return (
    <div className={styles.box}>
      <p className={styles.refund}>
        <b>{status}</b>
        {message}
      </p>
      <BreakupToggle>
        <PriceRows rows={refundBreakup} order={order} pgDiscountCode={pgDiscountCode}>
          <PriceRow
            label={`Refund Amount${target ? ` - ${target}` : ''}`}
            amount={amountIn(currency, refundTotalAmount)}
          />
          {refundWalletTotalAmount > refundTotalAmount && (
            <PriceRow
              label="Total Refund Amount (incl Wallet, Credit, Loyalty)"
              amount={amountIn(currency, refundWalletTotalAmount, ' ')}
            />
          )}
        </PriceRows>
      </BreakupToggle>
    </div>
  );
}
