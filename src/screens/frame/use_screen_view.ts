import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails, type ScreenDetails } from '@/shop/tracking/user_tracking_details';

/** Tells the analytics once that a page has opened. Some have no name there. */
export function useScreenView(name: string | undefined, details?: ScreenDetails): void {
  usePageLife(() => {
    if (name !== undefined) void UserTrackingDetails.trackScreen(name, details);
  });
}
