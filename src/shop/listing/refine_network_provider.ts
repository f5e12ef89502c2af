import { ListingViewModel } from './listing_view_model';
import { indexCall } from './index/index_call';
import type { ListingRequest } from './index/algolia_search_request';
import { AlgoliaSearchResponse } from './index/algolia_search_response';

export const RefineNetworkProvider = {
  /** What a listing would show, and count, if it were narrowed so. */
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
