import { EngagementService } from './engagement_service';
import { reportFired, segmentAllCommonDataNoSessionChange, SELECT_ITEM } from './common_properties';
import {
  detailsForSegmentOnly,
  type DetailsOf,
  type EventName,
  type PropertiesOf,
  type Tapped,
} from './events';
import type { Properties } from './visitor';

/**
 * Reports what a shopper did. `category` is the area of the app, `label` the thing that the event
 * is about. Firebase gets the products as items.
 */
export function track<N extends EventName>(
  name: N,
  category: string,
  label: string,
  ...[details]: DetailsOf<N>
): void {
  const { products, ...others } = (details ?? {}) as Partial<Tapped>;
  const about = { event_category: category, event_label: label };
  const shared = detailsForSegmentOnly.has(name) ? {} : others;
  const items = products && { items: products.map((product) => product.toFirebase()) };
  const properties: Properties = { ...segmentAllCommonDataNoSessionChange(), ...about, ...others };
  void EngagementService.trackEvent(name, properties as PropertiesOf<N>, {
    fbaseAnalyEveName: items ? SELECT_ITEM : name,
    parameters: { ...about, ...shared, ...items },
  });
  // Also written to the log, which the monitoring agent reads.
  reportFired(name, category, label, shared);
}
