import { EngagementService } from './engagement_service';
import { ga4Name, reportFired, segmentAllCommonDataNoSessionChange } from './common_properties';
import { toldToSegmentAlone, type DetailsOf, type EventName } from './events';
import type { Properties } from './visitor';

interface Addressed {
  products?: { toFirebase(): Properties }[];
  /** What Firebase calls the event, where its own name doesn't tell. */
  ga4?: string;
}

/**
 * Tells the analytics what a shopper did: the area of the app, what it was about, and what the event
 * tells besides. Its products reach Firebase as items.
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
  // The monitoring agent reads the log.
  reportFired(name, category, label, toldToAll);
}
