import { createRef } from 'react';
import type { LandingViewModel } from '@/shop/landing/landing_model';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { hasLayout } from './layouts';

export const HOME = 'home';

/** Set once a landing page has been opened. The menu only opens the reviews after that. */
export const globalHomePageKey = new ValueNotifier<symbol | undefined>(undefined);

/** The content of one landing page. */
export class LandingProv extends ScreenLoad<LandingViewModel> {
  /** The element that scrolls the page. */
  readonly scroller = createRef<HTMLDivElement>();

  constructor(url: string, name: string) {
    super((again) => this.getLandingListning(url, name, again));
  }

  private async getLandingListning(url: string, name: string, again: boolean) {
    // The tab host records the views of the home tab.
    if (!again && name !== HOME) void UserTrackingDetails.trackScreen(name);
    const answer = await LandingNetworkProvider.getlandingPage(url, { fresh: again });
    return answer.error === undefined && isBlank(answer) ? { error: FAILURE_TEXT } : answer;
  }
}

/** True if this version of the app knows none of the page's blocks. Shortcuts aren't enough. */
const isBlank = ({ data, socialData }: LandingViewModel): boolean =>
  !socialData && !data?.cards?.some(hasLayout);
