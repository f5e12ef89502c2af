import { PriceBreakdown } from '@/shop/bag/price_breakdown';
import type { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { money } from '@/shop/country/money';
import { Icon } from '@/core/widgets/icon';
import { checkoutImages } from '@/images/checkout';
import styles from './price_detail_widget.module.css';
import { ShoppingContainer } from './shopping_container';

interface PriceDetailWidgetProps {
  /** The currency sign of the bag; if left out, the shopper's own. */
  currencySign?: string;
  summary: ShopShipPageModel;
  /** Coupons can only be entered on the payment page; other pages show a hint that says so. */
  couponHint?: boolean;
}

/** What the order costs, row by row, as the shop has summed it up. */
export function PriceDetailWidget({
  currencySign,
  summary,
  couponHint = true,
}: PriceDetailWidgetProps) {
  const { data } = summary;
  return (
    <ShoppingContainer>
      <section className={styles.detail}>
        <h2>PRICE DETAIL ( {data?.totalItems ?? 0} Items )</h2>
        <dl className={styles.rows}>
          {data?.priceBreakdown?.map((row, index) => (
            <div key={index} data-minus={PriceBreakdown.isDeduction(row) || undefined}>
              <dt>{row.name ?? 'NA'}</dt>
              <dd>{amountOf(row, currencySign)}</dd>
            </div>
          ))}
        </dl>
        {couponHint && <p className={styles.hint}>(Apply Coupon Codes on payments page)</p>}
        <p className={styles.total}>
          Total Payable <strong>{money(data?.totalAmountPayable ?? '0.0', currencySign)}</strong>
        </p>
        <p className={styles.total} data-savings>
          Total Savings <strong>{money(data?.totalDiscount ?? '0.0', currencySign)}</strong>
        </p>
        {data?.emiEligibility && <p className={styles.emi}>EASY INSTALLMENTS AVAILABLE</p>}
        <p className={styles.safe}>
          <Icon src={checkoutImages.sheild} height={26} />
          {'Safe and Secure Payments. Easy returns. 100%\nAunthentic Products.'}
        </p>
      </section>
    </ShoppingContainer>
  );
}

const amountOf = (row: PriceBreakdown, currencySign?: string) =>
  `${PriceBreakdown.isDeduction(row) ? '- ' : ''}${money(row.amount ?? '0.0', currencySign)}`;
