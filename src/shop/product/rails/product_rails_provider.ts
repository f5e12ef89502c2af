/*
 * Fetches the product rails by two routes. Bought-together, also-viewed and curated collections go
 * through quietCall, which differs per rail only in its label, URL and reader. The three visual
 * search rails share recommended, which checks the connection, posts the query and converts the
 * answer itself. Both routes give an empty list on failure, so callers can't tell a failed call
 * from a rail without products.
 */
import {
  buyTogetherApi,
  curatesViewedApi,
  customerViewedApi,
  visenzeRecommendationsApi,
} from '@/shop/backend/api_urls';
import { visenzeQuerry } from './visual_search_queries';
import { asList, dataOf, type JsonObject } from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
import { CuratesPdpModel, type CuratePdpSingle } from './curates_pdp_model';
import type { ModelList } from '../model_list';
import { ProductModelNode } from './product_model_node';
import { VisezeModel } from './viseze_model';
import { backendCall } from '@/shop/backend/backend_call';
import { BaseClientAlgolia } from '@/shop/backend/base_client_algolia';
import { InternetConnection } from '@/core/state/connectivity';
import { isTimeout } from '@/shop/backend/metered_request';
import { headerPrint } from '@/shop/config/header_print';
import { crashlytics } from '@/platform/services/crashlytics';

/**
 * The calls for products that go with another one. After a failure the page just doesn't show them.
 */
export const ProductRailsProvider = {
  buyTogether(productId: number): Promise<ModelList[]> {
    // The products are one level deeper here, in the list inside data; customerViewed finds them
    // directly in data.
    const read = (envelope: JsonObject) => cardsIn(dataOf(envelope).list);
    return quietCall('Bought Together: ', buyTogetherApi(productId), read);
  },

  customerViewed(productId: number): Promise<ModelList[]> {
    const read = ({ data }: JsonObject) => cardsIn(data);
    return quietCall('Customer Also Viewed Products : ', customerViewedApi(productId), read);
  },

  curatesViewed(
    categoryId: number,
    rootCategoryId: number,
    subCategoryId: number,
  ): Promise<CuratePdpSingle[]> {
    const url = curatesViewedApi(categoryId, rootCategoryId, subCategoryId);
    // The reader is handed over without its object, which works because fromJson doesn't use
    // `this`.
    return quietCall('Curates Viewed : ', url, CuratesPdpModel.fromJson);
  },

  shopTheLookProducts(productId: number): Promise<ModelList[]> {
    return recommended('Shop-the-look', '2383', productId);
  },

  buyTogetherVisenze(productId: number): Promise<ModelList[]> {
    return recommended('BGT', '2384', productId);
  },

  similarProducts(productId: number): Promise<ModelList[]> {
    return recommended('Similar', '2385', productId);
  },
};

/**
 * A missing or null list counts as empty, so an answer without products gives no cards instead of
 * an error.
 */
const cardsIn = (products: JsonObject[string]): ModelList[] =>
  readEach(asList(products ?? []), ProductModelNode.toModelList);

/**
 * The item type comes from the reader, so cards and curated collections can share the same failure
 * handling.
 */
const quietCall = <T>(
  label: string,
  url: string,
  read: (envelope: JsonObject) => T[],
): Promise<T[]> =>
  backendCall<T[]>({ label, url, read, recordTimeout: false, quiet: true, fail: () => [] });

/** Products that the visual search recommends for one place in the app. */
async function recommended(
  label: string,
  placementId: string,
  productId: number,
): Promise<ModelList[]> {
  // The connection check, the request and the parsing all stay inside the try, so that an error in
  // any of them ends in an empty rail rather than a rejected promise.
  try {
    if (!(await InternetConnection.checkInternet())) return [];
    const url = visenzeRecommendationsApi(productId, visenzeQuerry(placementId));
    headerPrint(`${label}-Visenze Products : ${productId}`);
    const answer = await BaseClientAlgolia.post(url);
    if (answer.status !== 200) return [];
    // The body is awaited here so that malformed JSON reaches the catch. Without a result list the
    // conversion gives undefined, which becomes an empty list.
    return VisezeModel.toListModelList(VisezeModel.fromJson(await answer.json())) ?? [];
  } catch (error) {
    // Timeouts are left out of the error reports; other errors are recorded, though the caller
    // sees an empty list either way.
    if (!isTimeout(error)) crashlytics.recordError(error);
    return [];
  }
}
