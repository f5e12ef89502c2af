import { vemraYoumayAlsoLikeSubCat, vemraYoumayAlsoLikeSubCatPrice } from './index/index_bodies';
import { ListModelData } from './listing_view_model';
import type { ModelList } from '@/shop/product/model_list';
import { indexCall } from './index/index_call';
import type { IndexResult } from './index/index_answer';
import { productToChildListingWrapper } from './index/index_products';
import { getAlgoliaUserToken } from '@/shop/account/shopper';

/** Of one category, without the product that they are like. */
export interface SimilarProducts {
  similar: ModelList[];
  /** Those that leave the house within a day. */
  faster: ModelList[];
}

/** A group takes its products from the whole category when fewer cost about as much. */
const ENOUGH = { similar: 15, faster: 30 };

/** The price and the band around it are in rupees, as the index has them. */
export async function similarVEMRAExclusiveProductsAlgolia(
  categoryId: number,
  band: number,
  price: number,
  productId: number,
): Promise<SimilarProducts> {
  const shopper = await getAlgoliaUserToken();
  const [lowest, highest] = [price - band, price + band];
  const bodies = [true, false].flatMap((faster) => [
    vemraYoumayAlsoLikeSubCatPrice(categoryId, lowest, highest, shopper, faster),
    vemraYoumayAlsoLikeSubCat(categoryId, shopper, faster),
  ]);
  return indexCall<SimilarProducts>({
    body: { requests: bodies.flatMap(({ requests }) => requests) },
    read: ({ results }) => ({
      faster: group(results.slice(0, 2), ENOUGH.faster, productId),
      similar: group(results.slice(2), ENOUGH.similar, productId),
    }),
    fail: () => ({ similar: [], faster: [] }),
  });
}

function group([atPrice, all]: IndexResult[], enough: number, productId: number): ModelList[] {
  const priced = othersIn(atPrice, productId);
  if (priced.length >= enough) return priced;
  const others = othersIn(all, productId);
  return others.length > 0 ? others : priced;
}

function othersIn(result: IndexResult | undefined, productId: number): ModelList[] {
  if (!result) return [];
  const { list = [] } = ListModelData.fromJson(productToChildListingWrapper(result));
  return list.filter(({ id }) => id !== productId);
}
