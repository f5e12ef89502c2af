import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails, type ScreenDetails } from '@/shop/tracking/user_tracking_details';

/** Reports once that a page has opened. Pages without a name in the analytics aren't reported. */
export function useScreenView(name: string | undefined, details?: ScreenDetails): void {
  usePageLife(() => {
    if (name !== undefined) void UserTrackingDetails.trackScreen(name, details);
  });
}
