import { VisualSearchTracker } from '@/platform/services/visual_search_tracker';
import { deployment } from '@/platform/deployment';

const { visualSearchPhotoKey, visualSearchRailKey } = deployment;

/**
 * One tracker for each place in the app that shows results of the visual search. The number is its
 * placement id.
 */
export const visenzeEventsImageSearch = new VisualSearchTracker(visualSearchPhotoKey, 2389);
export const visenzeEventsShopTheLook = new VisualSearchTracker(visualSearchRailKey, 2383);
export const visenzeEventsBestPair = new VisualSearchTracker(visualSearchRailKey, 2384);
export const visenzeEventsSimilarProd = new VisualSearchTracker(visualSearchRailKey, 2385);
