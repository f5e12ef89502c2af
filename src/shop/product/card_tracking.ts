/*
 * Turns a tap on a product's card, or a change of the wishlist, into one tracking event. The
 * product supplies two sets of values: `toSegment` for the general properties and `toFirebase` for
 * the Firebase parameters. Both go to `EngagementService` in a single call that isn't awaited.
 */
import { SELECT_ITEM } from '@/shop/tracking/common_properties';
import { EngagementService } from '@/shop/tracking/engagement_service';
import type { Properties } from '@/shop/tracking/visitor';
import type { ModelList } from './model_list';
import { productParameters } from './product_events';

interface Origin {
  /** False if the shopper didn't come from her last search. */
  querryReq?: boolean;
}

/**
 * `extra` joins only the general properties and `firebaseExtra` only the Firebase parameters. Both
 * are spread last, so they win over a value with the same key.
 */
interface Extras {
  extra?: Properties;
  firebaseExtra?: Properties;
}

/** Reports a tap on a product's card on any page. `position` is counted from 0. */
export function productClickedQuickView(
  product: ModelList,
  pageType: string,
  position: number,
  { extra, firebaseExtra, ...origin }: Origin & Extras = {},
): void {
  const { name } = product;
  // `toSegment` adds 1 to the position, so the first card, 0, is reported as 1.
  const properties = product.toSegment(pageType, name, 'click', position, 'products', origin);
  const about = { event_category: pageType, event_label: name ?? '' };
  void EngagementService.trackEvent(
    'Product Clicked',
    { ...properties, ...extra },
    {
      fbaseAnalyEveName: SELECT_ITEM,
      parameters: { ...product.toFirebase(), ...about, ...firebaseExtra },
    },
  );
}

export function productAddedRemovedToWishlist(
  product: ModelList,
  added: boolean,
  pageType: string,
  position: number,
  origin?: Origin,
): void {
  const { name } = product;
  // Only an addition is a conversion; a removal has neither an event type nor a Firebase name.
  const eventType = added ? 'conversion' : undefined;
  const properties = product.toSegment(pageType, name, eventType, position, 'products', origin);
  const event = added ? 'Product Added to Wishlist' : 'Product Removed from Wishlist';
  void EngagementService.trackEvent(event, properties, {
    fbaseAnalyEveName: added ? 'add_to_wishlist' : undefined,
    parameters: productParameters(properties, product.toFirebase()),
  });
}
