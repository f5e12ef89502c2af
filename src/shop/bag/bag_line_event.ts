import { EngagementService } from '@/shop/tracking/engagement_service';
import type { ModelList } from '@/shop/product/model_list';
import { productParameters } from '@/shop/product/product_events';
import type { EventWith, Product } from '@/shop/tracking/events';

interface LineEvent {
  category: string;
  /** The page that shows the product, if it isn't the one in `category`. */
  pageType?: string;
  eventType?: string;
  selectedSizeName?: string;
  /**
   * The event's GA4 name. Without it, Firebase gets the event's own name and only a few properties.
   */
  ga4?: string;
}

/** Reports what the shopper did with one line of the bag. */
export function bagLineEvent(
  event: EventWith<Product>,
  line: ModelList,
  { category, pageType = category, eventType, selectedSizeName, ga4 }: LineEvent,
): void {
  const properties = line.toSegment(category, line.name, eventType, undefined, pageType, {
    selectedSizeName,
  });
  void EngagementService.trackEvent(event, properties, {
    fbaseAnalyEveName: ga4,
    parameters: productParameters(properties, line.toFirebase({ selectedSizeName })),
  });
}
