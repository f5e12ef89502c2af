import { ListingProvider } from '@/core/providers/listing_provider';
import type { ListingRequest } from '@/core/services/facet_wrapper_search/algolia_search_request';

export class ListingRepo {
  private readonly provider = new ListingProvider();

  searchRepo(label: string, request: ListingRequest, page: number) {
    return this.provider.getSearchListDetails(label, request, page);
  }
}
