/*
 * Lays out the choices of the payment page from a bag summary that has already loaded, and the
 * strip of checkout steps above them. The summary comes in as a prop, while the ways to pay are
 * read from the shared model further down. The strip needs no summary, so the placeholder can show
 * it as well.
 */
import type { BagSummaryData } from '@/shop/bag/shop_ship_page_model';
import { usePageContext } from '@/core/navigation/page_context';
import { routePop, routeToBag } from '@/shop/navigation/router';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { CouponSelected } from '../coupons/coupon_selected';
import { PriceDetailWidget } from '@/screens/bag/sums/price_detail_widget';
import { RouteStrip } from '@/screens/bag/sums/route_strip';
import { PayOptions } from './pay_options';
import styles from './paymentlisting.module.css';
import { AddGiftCart } from '../redeem/add_gift_card';
import { RedeemOptions } from '../redeem/redeem_options';
import { SelShipAdd } from './sel_ship_add';

interface PaymentlistingProps {
  summary: BagSummaryData;
  currencySign?: string;
}

/** Everything that the shopper can choose on the payment page. */
export function Paymentlisting({ summary, currencySign }: PaymentlistingProps) {
  // The form for a gift card is offered only while the summary has none; a missing list counts as
  // an empty one.
  return (
    <>
      <PaymentStrip />
      <div className={styles.list}>
        <SelShipAdd address={summary.shippingAddress} />
        <CouponSelected />
        <PayOptions />
        <RedeemOptions />
        {!summary.giftCard?.length && <AddGiftCart />}
        <PriceDetailWidget currencySign={currencySign} summary={summary} couponHint={false} />
      </div>
    </>
  );
}

/** The steps of checkout. Tapping an earlier one goes back without asking whether to leave. */
export function PaymentStrip() {
  const context = usePageContext();
  const goBack = (to: 'Cart Page' | 'Shipping Page') => {
    PaymentPageTracking.commonTrack('Header Navigation clicked', to);
    // The bag has a route of its own to go to, whereas the shipping step just pops this page and
    // shows whatever lies beneath it.
    if (to === 'Cart Page') routeToBag(context);
    else routePop(context);
  };
  return (
    <RouteStrip
      step={2}
      onBagTap={() => goBack('Cart Page')}
      onShippingTap={() => goBack('Shipping Page')}
    />
  );
}
