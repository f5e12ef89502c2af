import { useEffect } from 'react';
import type { TrustReview, TrustReviewItem } from '@/core/models/trust_review';
import { LandingNetworkProvider } from '@/core/providers/landing_provider';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { useModel, useOwnModel } from '@/core/state/use_model';

/** What shoppers say about the shop. */
export class TrustPilotReviewController extends ChangeNotifier {
  isLoading = false;
  /** Without a list when it could not be fetched; undefined until the first load is done. */
  trustReview: TrustReview | undefined;

  constructor(known?: TrustReviewItem[]) {
    super();
    if (known) this.trustReview = { reviews: known };
  }

  async fetchReviewsList(): Promise<void> {
    if (this.isLoading) return;
    this.isLoading = true;
    this.notifyListeners();
    this.trustReview = await new LandingNetworkProvider().fetchReviews();
    this.isLoading = false;
    this.notifyListeners();
  }
}

/** One controller for each block or page, and one load unless the reviews are known. */
export function useReviews(known?: TrustReviewItem[]): TrustPilotReviewController {
  const controller = useOwnModel(() => new TrustPilotReviewController(known));
  useEffect(() => {
    if (!controller.trustReview) void controller.fetchReviewsList();
  }, [controller]);
  return useModel(controller);
}
