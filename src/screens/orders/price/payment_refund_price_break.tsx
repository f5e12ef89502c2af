import { useState } from 'react';
import { spacedMoney } from '@/shop/country/money';
import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import type { PriceBreakup } from '@/shop/orders/price_breakup';
import { ViewBreakup } from './breakup_toggle';
import { PriceRow, PriceRows } from './price_breakup';
import { amountIn } from './rate_conversion';
import styles from './payment_refund_price_break.module.css';

interface PaymentRefundPriceBreakProps {
  line: OrderLineItems;
  order: OrderData;
  /**
   * "payment": what a line that is cancelled has cost. "refund": what goes back, and how far that
   * is. "confirmation": the same when it has just been asked for.
   */
  kind: 'payment' | 'refund' | 'confirmation';
  rows?: PriceBreakup[];
  /** Where the money goes, if that is known better than by the line. */
  refundSource?: string;
  isOpenAtFirst?: boolean;
}

/** What a line has cost, or what the shopper gets back for it, and what that is made of. */
export function PaymentRefundPriceBreak(props: PaymentRefundPriceBreakProps) {
  const { line, order, kind, rows = order.refundBreakup, refundSource } = props;
  const { refundInfo, refundProgress, refundTarget, itemSaveAmount = 0, pgDiscountCode } = line;
  const { currency, refundTotalAmount, refundWalletTotalAmount } = order;
  const [isOpen, setOpen] = useState(props.isOpenAtFirst ?? false);
  const isPayment = kind === 'payment';
  const status = (!isPayment && refundProgress?.status) || refundInfo?.status || 'Return';
  const target = refundSource || refundTarget;
  return (
    <div className={styles.box}>
      <div className={styles.header}>
        <b>{status}</b>
        {!isPayment && <ViewBreakup isOpen={isOpen} onTap={() => setOpen(!isOpen)} />}
      </div>
      {kind === 'refund' ? (
        <p className={styles.message}>{refundProgress?.message ?? refundInfo?.message}</p>
      ) : (
        <h2 className={styles.heading}>PAYMENT INFORMATION</h2>
      )}
      <PriceRows
        rows={isPayment || isOpen ? rows : []}
        order={order}
        pgDiscountCode={pgDiscountCode}
      >
        <PriceRow
          label={isPayment ? 'Total Paid - item 1' : `Refund Amount${target ? ` - ${target}` : ''}`}
          amount={amountIn(currency, refundTotalAmount)}
        />
        {isPayment && Math.trunc(itemSaveAmount) !== 0 && (
          <PriceRow label="Total Savings" amount={amountIn(currency, itemSaveAmount)} isSaving />
        )}
        {refundWalletTotalAmount > refundTotalAmount && (
          <PriceRow
            label="Total Refund Amount (incl Wallet, Credit, Loyalty)"
            amount={amountIn(currency, refundWalletTotalAmount, spacedMoney)}
            isTotal
          />
        )}
      </PriceRows>
    </div>
  );
}
