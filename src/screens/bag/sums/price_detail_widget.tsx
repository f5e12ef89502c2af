import { PriceBreakdown } from '@/shop/bag/price_breakdown';
import type { BagSummaryData } from '@/shop/bag/shop_ship_page_model';
import { money } from '@/shop/country/money';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import styles from './price_detail_widget.module.css';
import { ShoppingContainer } from './shopping_container';

interface PriceDetailWidgetProps {
  /** The currency sign of the bag; if left out, the shopper's own. */
  currencySign?: string;
  summary: BagSummaryData;
  /** Coupons can only be entered on the payment page; other pages show a hint that says so. */
  couponHint?: boolean;
}

/** What the order costs, row by row, as the shop has summed it up. */
export function PriceDetailWidget({
  currencySign,
  summary,
  couponHint = true,
}: PriceDetailWidgetProps) {
  const { totalItems = 0, priceBreakdown = [], totalAmountPayable, totalDiscount } = summary;
  return (
    <ShoppingContainer>
      <section className={styles.detail}>
        <h2>PRICE DETAIL ( {totalItems} Items )</h2>
        <dl className={styles.rows}>
          {priceBreakdown.map(
            (row, index) =>
              row.amount && (
                <div key={index} data-minus={PriceBreakdown.isDeduction(row) || undefined}>
                  <dt>{row.name ?? 'NA'}</dt>
                  <dd>
                    {PriceBreakdown.isDeduction(row) && '- '}
                    {money(row.amount, currencySign)}
                  </dd>
                </div>
              ),
          )}
        </dl>
        {couponHint && <p className={styles.hint}>(Apply Coupon Codes on payments page)</p>}
        <p className={styles.total}>
          Total Payable <strong>{money(totalAmountPayable, currencySign)}</strong>
        </p>
        {totalDiscount && (
          <p className={styles.total} data-savings>
            Total Savings <strong>{money(totalDiscount, currencySign)}</strong>
          </p>
        )}
        {summary.emiEligibility && <p className={styles.emi}>EASY INSTALLMENTS AVAILABLE</p>}
        <p className={styles.safe}>
          <Icon src={checkoutImages.sheild} height={26} />
          {'Safe and Secure Payments. Easy returns. 100%\nAunthentic Products.'}
        </p>
      </section>
    </ShoppingContainer>
  );
}
