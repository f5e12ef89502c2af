import { EngagementService } from '@/core/engagement/engagement_service';
import type { Properties } from '@/core/engagement/visitor';
import { ga4Name, segmentAllCommonDataNoSessionChange } from './common_properties';

export const GiftCardTrack = {
  async track(
    name: string,
    category: string,
    label: string,
    { additionalData }: { additionalData?: Properties } = {},
  ): Promise<void> {
    const about = { event_category: category, event_label: label };
    void EngagementService.trackEvent(
      name,
      { ...about, ...segmentAllCommonDataNoSessionChange(), ...additionalData },
      { fbaseAnalyEveName: ga4Name(name), parameters: about },
    );
  },
};
