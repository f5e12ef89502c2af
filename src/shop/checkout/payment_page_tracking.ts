/*
 * Sends the payment page's events, with PAYMENT_STEP as the category that sets them apart from
 * those of other steps. Events about a line of the bag go through `bagLineEvent`, which is given
 * the whole line, and the others go straight to `track`. Nothing is kept between calls.
 */
import type { ModelList } from '@/shop/product/model_list';
import { bagLineEvent } from '@/shop/bag/bag_line_event';
import type { PlainEvent } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';

export const PAYMENT_STEP = 'Checkout Payment Summary';

/** The events of the payment page. */
export const PaymentPageTracking = {
  promoCodeFailed(code: string, label: string, reason: string): void {
    track('Promo Code Failed', PAYMENT_STEP, label, {
      coupon_code: code,
      error_reason: reason,
      status: 'Failed',
    });
  },

  // A code that was refused belongs in `promoCodeFailed`, as both names chosen here go out with
  // the status 'Success'.
  promoCodeAppRemSuccess(code: string, applied: boolean, label: string): void {
    const event = applied ? 'Promo Code Applied' : 'Promo Code Removed';
    track(event, PAYMENT_STEP, label, { coupon_code: code, status: 'Success' });
  },

  removeFromCart(line: ModelList): void {
    bagLineEvent('Product Removed From Cart', line, { category: PAYMENT_STEP });
  },

  productAdd2Wishlist(line: ModelList, selectedSizeName?: string): void {
    const wished = { category: PAYMENT_STEP, selectedSizeName, ga4: 'add_to_wishlist' };
    bagLineEvent('Product Added to Wishlist', line, wished);
  },

  commonTrack(event: PlainEvent, label: string): void {
    track(event, PAYMENT_STEP, label);
  },
};
