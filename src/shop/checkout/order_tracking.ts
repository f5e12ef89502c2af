/*
 * Reports the stages of placing an order: sending it, its success and its failure. The request is
 * described from the bag, success from the order that the shop returned, and failure only from the
 * shopper and the way of paying. Reports are started without being awaited, so they don't hold up
 * the order.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { phone } from '@/platform/device';
import { bagToSegment, ga4Items } from '@/shop/bag/bag_events';
import type { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import type { OrderConfModel } from './order_conf_model';
import { orderToSegment } from './order_events';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { priceOnRateConverttoINR } from '@/shop/country/prices';
import { segmentAllCommonDataNoSessionChange } from '@/shop/tracking/common_properties';

/** On phones of these makers a purchase is reported a second time. */
const reportedBrands = ['Samsung', 'Motorola', 'Google', 'OnePlus'];

/**
 * The category of the initiated and the failed event. A completed order gets the same text from
 * `orderToSegment`, so the two places must change together.
 */
const ORDER_PLACED = 'Order Placed';

/** The events of placing an order, from the request to its outcome. */
export const OrderTracking = {
  /** Call this right before the order is sent to the shop. */
  orderInitiated(summary: ShopShipPageModel, paymentMode: string): void {
    const currencyCode = summary.data?.currencySymbol ?? '₹';
    const paid = { currencyCode, eventLabel: paymentMode, paymentMode };
    // There is no order yet at this point, so the bag supplies the products and amounts.
    const properties = bagToSegment(summary, ORDER_PLACED, paid);
    void EngagementService.trackEvent('Order Initiated', {
      user_type: 'User Logged In',
      ...properties,
    });
  },

  orderSuccess(order: OrderConfModel, paymentMode: string): void {
    const { customerId } = currentShopper;
    // The shopper's id is read at the time of the call, so she must still be signed in when the
    // success is reported.
    const properties = orderToSegment(order, { customerId, paymentMode });
    // The part that both purchase reports share. It is always given in INR, so the value is
    // converted first, whereas `properties.value` keeps the amount as the order states it.
    const purchase = {
      event_category: properties.event_category,
      event_label: paymentMode,
      currency: 'INR',
      transaction_id: String(properties.order_id ?? null),
      value: priceOnRateConverttoINR(String(properties.value)),
    };
    void EngagementService.trackEvent('Order Completed', properties, {
      fbaseAnalyEveName: 'purchase',
      parameters: {
        ...purchase,
        coupon: properties.promo_code ?? '',
        shipping: properties.shipping,
        tax: properties.tax,
        ...ga4Items(properties, ''),
      },
    });
    // The comparison is exact, including capitals. A phone whose brand is unknown counts as '' and
    // gets no second report.
    if (!reportedBrands.includes(phone.globalDeviceBrand ?? '')) return;
    // Sends a copy, so that a change made to one event's properties while it is reported can't
    // reach the other.
    void EngagementService.trackEvent(
      'Purchase Brand',
      { ...properties },
      { fbaseAnalyEveName: 'Purchase_Brand', parameters: purchase },
    );
  },

  orderFailure(paymentMode: string): void {
    // An order that failed has no data to describe, so the common properties are put together here
    // instead of by `orderToSegment`.
    void EngagementService.trackEvent('Order Failed', {
      ...segmentAllCommonDataNoSessionChange(),
      event_category: ORDER_PLACED,
      event_label: paymentMode,
      user_id: currentShopper.customerId,
      user_type: 'User Logged In',
    });
  },
};
