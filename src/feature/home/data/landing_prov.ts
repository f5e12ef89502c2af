import { createRef } from 'react';
import type { LandingViewModel } from '@/core/models/landing_model';
import { LandingNetworkProvider } from '@/core/providers/landing_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { DataState } from '@/core/state/data_state';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { crashlytics } from '@/platform/services/crashlytics';

export const HOME = 'home';

/** One landing page: how far its load has come, and what the server answered. */
export class LandingProv extends ChangeNotifier {
  /** The scrolling body of the page. */
  readonly scroller = createRef<HTMLDivElement>();
  state = DataState.uninitialized;
  answer: LandingViewModel | undefined;

  async getLandingListning(url: string, name: string): Promise<void> {
    const first = this.state === DataState.uninitialized;
    // The tab host records the views of the home tab.
    if (first && name !== HOME) void new UserTrackingDetails().trackScreen(name);
    this.enter(first ? DataState.initialFetching : DataState.moreFetching);
    try {
      this.answer = await new LandingNetworkProvider().getlandingPage(url);
      this.enter(this.answer.error === undefined ? DataState.fetched : DataState.error);
    } catch (error) {
      crashlytics.recordError(error);
      this.enter(DataState.error);
    }
  }

  private enter(state: DataState): void {
    this.state = state;
    this.notifyListeners();
  }
}
