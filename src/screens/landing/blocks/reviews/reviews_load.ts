import type { TrustReview } from '@/shop/landing/trust_review';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { ScreenLoad } from '@/core/state/screen_load';

/** Loads what shoppers have written about the shop. */
export const reviewsLoad = (): ScreenLoad<TrustReview> =>
  new ScreenLoad(() => LandingNetworkProvider.fetchReviews());
