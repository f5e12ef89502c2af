/*
 * Draws the card that sums up a whole order: gift message, loyalty points, then the price. It only
 * picks fields from the order and leaves the layout of the sum to `PriceBreakdown`, which gets the
 * order's own rows and the same saving for header and last row.
 */
import type { OrderData } from '@/shop/orders/my_order_model';
import { rateConversion } from './rate_conversion';
import styles from './order_breakdown_section.module.css';
import { PriceBreakdown } from './price_breakdown';

/** The price, the messages and the points of the whole order. */
export function OrderBreakdownSection({ order }: { order: OrderData }) {
  // The special message stands inside the gift block, so it shows only along with a gift message.
  // Points are tested against undefined, so 0 points still show. They are divided by the
  // currency's rate like money: 800 points at a rate of 80 read as 10.
  const { currency, giftMessage, specialMessage, loyaltyPoints } = order;
  const { totalAmount, saveAmount, orderPriceBreakup } = order;
  return (
    <section className={styles.card}>
      {giftMessage && (
        <div className={styles.gift}>
          <h2>GIFT MESSAGE : </h2>
          <p>{giftMessage}</p>
          <h2>SPECIAL COMMENTS:</h2>
          <p>{specialMessage || 'MA'}</p>
        </div>
      )}
      {loyaltyPoints !== undefined && (
        <div>
          <h2>LOYALTY POINTS EARNED:</h2>
          <b className={styles.points}>{rateConversion(loyaltyPoints, currency?.rate)} Points</b>
          <p className={styles.note}>
            These loyalty points will get added into your wallet after the return / exchange period
            of the product ends.
          </p>
        </div>
      )}
      <PriceBreakdown
        order={order}
        isItem={false}
        total={totalAmount}
        saved={saveAmount}
        savings={saveAmount}
        rows={orderPriceBreakup}
      />
    </section>
  );
}
