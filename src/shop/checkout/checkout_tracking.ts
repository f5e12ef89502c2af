/*
 * Reports what the shopper does on the checkout page, with the address step as the category. The
 * start of checkout is built from the whole bag, changes to a single line go through
 * `bagLineEvent`, and simpler events go through `track`. Nothing is returned or awaited, so a
 * caller can't tell whether a report arrived.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { bagToSegment, ga4Items } from '@/shop/bag/bag_events';
import type { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import type { ModelList } from '@/shop/product/model_list';
import { bagLineEvent } from '@/shop/bag/bag_line_event';
import type { DetailsOf, EventName } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';

export const ADDRESS_STEP = 'Checkout Address Summary';

/** The events of the checkout page, where the shopper chooses the order's addresses. */
export const CheckoutTracking = {
  checkoutStarted(summary: ShopShipPageModel): void {
    const currencyCode = summary.data?.currencyCode ?? 'INR';
    // The GA4 parameters below are taken from these same properties, so both reports of the bag
    // agree on value, currency and items.
    const properties = bagToSegment(summary, ADDRESS_STEP, { currencyCode });
    void EngagementService.trackEvent('Checkout Started', properties, {
      fbaseAnalyEveName: 'begin_checkout',
      parameters: {
        currency: properties.currency,
        value: properties.value,
        coupon: properties.promo_code ?? '',
        event_category: ADDRESS_STEP,
        ...ga4Items(properties, ''),
      },
    });
  },

  billingSameAsShipping(same: boolean): void {
    // Without `as const` the type would widen to string, and `track` could no longer match it with
    // a known event name.
    const event = `Billing Same As Shipping ${same ? 'Checked' : 'Unchecked'}` as const;
    track(event, ADDRESS_STEP, same ? 'checked' : 'unchecked');
  },

  removeFromCart(line: ModelList): void {
    bagLineEvent('Product Removed', line, { category: ADDRESS_STEP });
  },

  productAdd2Wishlist(line: ModelList, selectedSizeName?: string): void {
    const wished = { category: ADDRESS_STEP, selectedSizeName, ga4: 'add_to_wishlist' };
    bagLineEvent('Product Added to Wishlist', line, wished);
  },

  /** `category` is the page, because the address form is also used outside checkout. */
  commonTrack<N extends EventName>(
    event: N,
    category: string,
    label: string,
    ...additionalData: DetailsOf<N>
  ): void {
    // The type of the further details depends on the event, so a call that lacks the details its
    // event needs doesn't compile.
    track(event, category, label, ...additionalData);
  },
};
