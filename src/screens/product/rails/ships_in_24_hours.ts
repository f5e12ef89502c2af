/*
 * Builds the address of a category's listing of quickly sent products and loads the products
 * behind it. Category 12 gives `/ships-in-24-hours?category_id=12`. The user token has to be there
 * before the request can be built, and an answer without a list gives an empty array.
 */
import type { ModelList } from '@/shop/product/model_list';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { getAlgoliaUserToken } from '@/shop/tracking/user_token';
import { AlgoliaBodyClassInit } from '@/shop/listing/query_state';

/** The address of the listing with products that are sent within a day. */
export const shipsIn24Hours = (categoryId: number): string =>
  `/ships-in-24-hours?category_id=${categoryId}`;

export async function getShippingin24Hours(categoryId: number): Promise<ModelList[]> {
  const url = shipsIn24Hours(categoryId);
  const state = AlgoliaBodyClassInit.getAlgoliaReuest(await getAlgoliaUserToken(), url);
  const request = state.getAlgoliaClassBody(url);
  const { data } = await ListingProvider.getListingProducts(request, url);
  return data?.list ?? [];
}
