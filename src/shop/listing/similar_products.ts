import { vemraYoumayAlsoLikeSubCat, vemraYoumayAlsoLikeSubCatPrice } from './index/index_bodies';
import { ListModelData } from './listing_view_model';
import type { ModelList } from '@/shop/product/model_list';
import { indexCall } from './index/index_call';
import type { IndexResult } from './index/index_answer';
import { productToChildListingWrapper } from './index/index_products';
import { getAlgoliaUserToken } from '@/shop/tracking/user_token';

/** Products of the same category. The product itself is left out. */
export interface SimilarProducts {
  similar: ModelList[];
  /** Similar products that ship within a day. */
  faster: ModelList[];
}

/** If fewer products than this have about the same price, products of any price are shown. */
const ENOUGH = { similar: 15, faster: 30 };

/** `price` and `band`, the greatest difference from it, are in rupees. */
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
