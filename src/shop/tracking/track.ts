import { EngagementService } from './engagement_service';
import { reportFired, segmentAllCommonDataNoSessionChange, SELECT_ITEM } from './common_properties';
import { toldToSegmentAlone, type DetailsOf, type EventName } from './events';
import type { Properties } from './visitor';

interface Addressed {
  /** What the shopper has tapped. */
  products?: { toFirebase(): Properties }[];
}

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
  const { products, ...properties } = (details ?? {}) as Addressed;
  const about = { event_category: category, event_label: label };
  const toldToAll = toldToSegmentAlone.has(name) ? {} : properties;
  const items = products && { items: products.map((product) => product.toFirebase()) };
  void EngagementService.trackEvent(
    name,
    { ...segmentAllCommonDataNoSessionChange(), ...about, ...properties },
    {
      fbaseAnalyEveName: items ? SELECT_ITEM : name,
      parameters: { ...about, ...toldToAll, ...items },
    },
  );
  // Also written to the log, which the monitoring agent reads.
  reportFired(name, category, label, toldToAll);
}
