/*
 * Reports what the shopper does on the page that confirms an order, with that page as the category
 * and the caller's label. Plain events go through `track`, while a product click goes straight to
 * the engagement service, because it carries a second set of parameters for Firebase.
 */
import { EngagementService } from '@/shop/tracking/engagement_service';
import type { Properties } from '@/shop/tracking/visitor';
import {
  segmentAllCommonDataNoSessionChange,
  SELECT_ITEM,
} from '@/shop/tracking/common_properties';
import type { PlainEvent, Product } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';

const THANK_YOU_PAGE = 'Thank You Page';

/** The events of the page that confirms an order. */
export const ThankyouPageTracking = {
  commonTrack(event: PlainEvent, label: string): void {
    track(event, THANK_YOU_PAGE, label);
  },

  /** `item` is the ordered product as Firebase reads it. */
  productClicked(label: string, product: Properties & Product, item: Properties): void {
    const about = { event_category: THANK_YOU_PAGE, event_label: label };
    // Later spreads win, so a property of the product replaces a common one of the same name.
    void EngagementService.trackEvent(
      'Product Clicked',
      { ...segmentAllCommonDataNoSessionChange(), ...about, ...product },
      { fbaseAnalyEveName: SELECT_ITEM, parameters: { ...about, items: [item] } },
    );
  },
};
