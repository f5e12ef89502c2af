import { EngagementService } from '@/core/engagement/engagement_service';
import { segmentAllCommonDataNoSessionChange } from './common_properties';

/** The plain event of one area of the app. The sink adds who acts. */
export async function trackAreaEvent(name: string, category: string, label: string): Promise<void> {
  void EngagementService.trackEvent(name, {
    event_category: category,
    event_label: label,
    ...segmentAllCommonDataNoSessionChange(),
  });
}
