import { ListingViewModel } from './listing_view_model';
import { indexCall } from './index/index_call';
import type { ListingRequest } from './index/algolia_search_request';
import { AlgoliaSearchResponse } from './index/algolia_search_response';

export const RefineNetworkProvider = {
  /** Loads a listing with changed filters, to show how many products it would have. */
  algoliaSearchFilter(request: ListingRequest, url: string): Promise<ListingViewModel> {
    return indexCall<ListingViewModel>({
      body: request.body,
      read: (answer) =>
        ListingViewModel.fromJson(
          AlgoliaSearchResponse.convertToVelquor(answer, request, url, { categoriesFirst: true }),
        ),
      fail: (failure) => failure,
    });
  },
};
