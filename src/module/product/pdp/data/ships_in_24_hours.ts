import type { ModelList } from '@/core/models/product/model_list';
import { ListingProvider } from '@/core/providers/listing_provider';
import { getAlgoliaUserToken } from '@/core/utils/shopper';
import { AlgoliaBodyClassInit } from '@/core/utils/urldecoder_for_algolia/algolia_body_class_init';

/** The listing of what leaves the house within a day. */
export const shipsIn24Hours = (categoryId: number): string =>
  `/ships-in-24-hours?category_id=${categoryId}`;

export async function getShippingin24Hours(categoryId: number): Promise<ModelList[]> {
  const url = shipsIn24Hours(categoryId);
  const state = AlgoliaBodyClassInit.getAlgoliaReuest(await getAlgoliaUserToken(), url);
  const request = state.getAlgoliaClassBody(url);
  const { data } = await new ListingProvider().getListingProducts(request, url);
  return data?.list ?? [];
}
