import { useState } from 'react';
import { spacedMoney } from '@/shop/country/money';
import type { OrderData } from '@/shop/orders/my_order_model';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import type { PriceBreakup } from '@/shop/orders/price_breakup';
import { ViewBreakup } from './breakup_toggle';
import { PriceRow, PriceRows } from './price_rows';
import { amountIn } from './rate_conversion';
import styles from './payment_refund_price_break.module.css';

interface PaymentRefundPriceBreakProps {
  line: OrderLineItems;
  order: OrderData;
  /**
   * "payment": the price of a cancelled line. "refund": the amount that is paid back, and its
   * progress. "confirmation": the amount that will be paid back, right after the shopper has asked
   * for it.
   */
  kind: 'payment' | 'refund' | 'confirmation';
  rows?: PriceBreakup[];
  /** Where the money goes, if the page knows that better than the line does. */
  refundSource?: string;
  isOpenAtFirst?: boolean;
}

/** The price of a line or the refund for it, with the rows that make up the sum. */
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
        {refundWalletTotalAmount > (refundTotalAmount ?? 0) && (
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
