import { EngagementService } from '@/core/engagement/engagement_service';
import type { Properties } from '@/core/engagement/visitor';
import type { ModelList } from '@/core/models/product/model_list';
import { ga4Name, reportFired, segmentAllCommonDataNoSessionChange } from './common_properties';

interface Details {
  additionalData?: Properties;
  firebaseExtraData?: Properties;
  productsIfAny?: ModelList[];
}

/** The general event, for screens without a tracker of their own. */
export const EventTrack = {
  async commonTrack(
    name: string,
    category: string,
    label: string,
    { additionalData, firebaseExtraData, productsIfAny = [] }: Details = {},
  ): Promise<void> {
    const about = { event_category: category, event_label: label };
    const items = productsIfAny.map((product) => product.toFirebase());
    void EngagementService.trackEvent(
      name,
      { ...about, ...segmentAllCommonDataNoSessionChange(), ...additionalData },
      {
        fbaseAnalyEveName: ga4Name(name),
        parameters: { ...about, ...(items.length ? { items } : undefined), ...firebaseExtraData },
      },
    );
    reportFired(name, category, label, additionalData);
  },
};
