import { EngagementService } from './engagement_service';
import { ga4Name, reportFired, segmentAllCommonDataNoSessionChange } from './common_properties';
import { toldToSegmentAlone, type DetailsOf, type EventName } from './events';
import type { Properties } from './visitor';

interface Addressed {
  products?: { toFirebase(): Properties }[];
  /** The event's GA4 name, if it has one. */
  ga4?: string;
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
  const { products = [], ga4 = ga4Name(name), ...told } = (details ?? {}) as Addressed;
  const about = { event_category: category, event_label: label };
  const toldToAll = toldToSegmentAlone.has(name) ? {} : told;
  const parameters = { ...about, ...toldToAll };
  const items = products.map((product) => product.toFirebase());
  void EngagementService.trackEvent(
    name,
    { ...segmentAllCommonDataNoSessionChange(), ...about, ...told },
    {
      fbaseAnalyEveName: ga4,
      parameters: items.length > 0 ? { ...parameters, items } : parameters,
    },
  );
  // Also written to the log, which the monitoring agent reads.
  reportFired(name, category, label, toldToAll);
}
