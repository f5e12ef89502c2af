import { EngagementService } from '@/core/engagement/engagement_service';
import type { Properties } from '@/core/engagement/visitor';
import { segmentAllCommonDataNoSessionChange, SELECT_ITEM } from './common_properties';

interface Details {
  additionalData?: Properties;
  /** The GA4 item of the product that the event is about. */
  fData?: Properties;
}

/** What a shopper does on the page that confirms the order. */
export class ThankyouPageTracking {
  async commonTrack(
    name: string,
    label: string,
    { additionalData, fData = {} }: Details = {},
  ): Promise<void> {
    const about = { event_category: 'Thank You Page', event_label: label };
    void EngagementService.trackEvent(
      name,
      { ...about, ...segmentAllCommonDataNoSessionChange(), ...additionalData },
      name === 'Product Clicked'
        ? { fbaseAnalyEveName: SELECT_ITEM, parameters: { ...about, items: [fData] } }
        : {},
    );
  }
}
