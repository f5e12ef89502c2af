import type { TrustReview } from '@/core/models/trust_review';
import { LandingNetworkProvider } from '@/core/providers/landing_provider';
import { ScreenLoad } from '@/core/state/screen_load';

/** What shoppers say about the shop. */
export const reviewsLoad = (): ScreenLoad<TrustReview> =>
  new ScreenLoad(() => new LandingNetworkProvider().fetchReviews());
