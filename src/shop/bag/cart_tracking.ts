/*
 * Turns what a shopper does with the bag into analytics events. The whole bag and free gifts go
 * straight to `EngagementService`, single lines go through `bagLineEvent`, and ready-made events
 * through `track`. The promises of `EngagementService` are dropped with `void`, so the page
 * doesn't wait for them.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import { bagToSegment, freeGiftToSegment, ga4Items } from './bag_events';
import type { FreeGiftItem } from './free_gift_item';
import type { ShopShipPageModel } from './shop_ship_page_model';
import type { ModelList } from '@/shop/product/model_list';
import { known } from '@/core/utils/texts';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { bagLineEvent } from './bag_line_event';
import type { PlainEvent } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';

const CART = 'Cart';

/** The events of the bag page. */
export const CartTracking = {
  cartViewed(summary: ShopShipPageModel): void {
    const { customerId, details } = currentShopper;
    const email = known(details?.email);
    // The email decides who counts as signed in, not `customerId`. A shopper without a known email
    // is labelled "Guest User", even if `userID` below carries an id.
    const label = email ?? 'Guest User';
    // Currency, value and items of the second event are taken from these properties, so both
    // events report the same sums.
    const properties = bagToSegment(summary, CART, { eventLabel: label });
    void EngagementService.trackEvent('Cart Viewed', properties, {
      fbaseAnalyEveName: 'view_cart',
      parameters: {
        currency: properties.currency,
        value: properties.value,
        event_category: CART,
        event_label: label,
        userID: customerId,
        user_type: email ? 'User Logged In' : 'Guest User',
        ...ga4Items(properties),
      },
    });
  },

  removeFromCart(line: ModelList): void {
    bagLineEvent('Product Removed', line, { category: CART, ga4: 'remove_from_cart' });
  },

  moveToWishlist(line: ModelList): void {
    const conversion = { eventType: 'conversion', ga4: 'add_to_wishlist' };
    bagLineEvent('Product Added to Wishlist', line, { category: CART, ...conversion });
  },

  /** `line` is the wished product in the chosen size. */
  productAddFromWishlist(line: ModelList): void {
    const place = { category: 'Wishlist', pageType: CART, ga4: 'add_to_cart' };
    // `||` and not `??`, so that an empty size name is reported as "NA" too.
    bagLineEvent('Product Added', line, { ...place, selectedSizeName: line.sizeName || 'NA' });
  },

  freeGiftClicked(gift: FreeGiftItem): void {
    const properties = freeGiftToSegment(gift, gift.name ?? '');
    void EngagementService.trackEvent('Free Gift Promo Clicked', properties);
  },

  commonCartTrack(event: PlainEvent, label: string): void {
    track(event, CART, label);
  },
};
