/*
 * Builds request bodies as plain data for the search page, the rails of products and the new
 * arrivals; sending them is left to the caller. The product requests share one stock and market
 * condition, to which each builder adds its own with AND. Country and index name are looked up
 * while a body is built, so a body should be built anew once the shopper's place has changed.
 */
import { getIndexNameOnRegion, IndexNameRegion } from './index_names';
import { cardAttributes, type IndexBody, type IndexRequest } from './index_request';
import { getForCountry } from '@/shop/country/country';
import { encodedQuery, realText } from '@/core/utils/texts';

/** The requests to the hosted search index that are not for listings. */

const SUGGESTIONS = 'products_query_suggestions';

/**
 * A function and not a constant, because the name depends on the shopper's region and on remote
 * configuration, which can change after this module is loaded.
 */
const productsIndex = () => getIndexNameOnRegion(IndexNameRegion.Products);
/**
 * For a shopper in India this gives "productStock > 0 AND forIndia=1". It has no brackets, so
 * conditions should be joined to it with AND.
 */
const inStock = () => `productStock > 0 AND ${getForCountry()}=1`;

/**
 * With the strategy 'none' the index runs every request, whatever the earlier ones found.
 */
const body = (...requests: IndexRequest[]): IndexBody => ({ requests, strategy: 'none' });

/** What the search page suggests while the shopper types. */
export function algoliaBody(query: string, userToken: string): IndexBody {
  // The words are encoded because params is itself a query string: a bare "&" in them would begin
  // another parameter.
  const params = `query=${encodedQuery(query)}`;
  const shopper = { clickAnalytics: true, userToken, enablePersonalization: true };
  const topics = [
    'celebName_image',
    'curates_token',
    'designer_suggestion_token',
    'shopByOccassion_token',
  ];
  // Results come back in the order of the requests, so a reader finds suggestions first, products
  // second and chosen designers third. Moving a request means changing its reader too.
  return body(
    { indexName: SUGGESTIONS, params, hitsPerPage: 18, ...shopper },
    {
      indexName: productsIndex(),
      params,
      facets: ['category_token', 'sub_category_token', ...topics],
      maxValuesPerFacet: 12,
      attributesToRetrieve: cardAttributes,
      filters: `miniMeFlag=0 AND ${inStock()}`,
      hitsPerPage: 10,
      analyticsTags: ['app-search', 'app-pre-search'],
      ...shopper,
    },
    {
      indexName: productsIndex(),
      params,
      facets: ['category_token', ...topics],
      maxValuesPerFacet: 16,
      attributesToRetrieve: cardAttributes,
      filters: `miniMeFlag=0 AND ${inStock()} AND elevateDesigner:true`,
      hitsPerPage: 10,
      ...shopper,
      analyticsTags: ['app-search', 'app-boost'],
      distinct: true,
      removeWordsIfNoResults: 'none',
    },
  );
}

/** Products of a sub-category, for the rails of the product page. */
export const vemraYoumayAlsoLikeSubCat = (
  subCategoryId: number,
  userToken: string,
  fasterDelivery: boolean,
): IndexBody => rail(`subCategoryID=${subCategoryId} `, userToken, fasterDelivery);

export const vemraYoumayAlsoLikeSubCatPrice = (
  subCategoryId: number,
  lowest: number,
  highest: number,
  userToken: string,
  fasterDelivery: boolean,
): IndexBody => {
  // Both ends belong to the range. The limits are written as decimals, so 1000 becomes 1000.0.
  const prices = `(filterPrice >=${realText(lowest)} AND filterPrice <=${realText(highest)})`;
  // The space at the end matters, as the delivery condition is appended directly behind this text.
  return rail(`subCategoryID=${subCategoryId}  AND ${prices} `, userToken, fasterDelivery);
};

/**
 * The products text must end with a space, because "AND estimated_delivery_week:0" follows without
 * one. That condition narrows the choice to week 0, and three times as many products are then
 * requested, 45 instead of 15.
 */
const rail = (products: string, userToken: string, fasterDelivery: boolean): IndexBody =>
  body({
    indexName: productsIndex(),
    filters: `${inStock()} AND ${products}${fasterDelivery ? 'AND estimated_delivery_week:0' : ''}`,
    hitsPerPage: fasterDelivery ? 45 : 15,
    attributesToRetrieve: cardAttributes,
    page: 0,
    analytics: false,
    userToken,
    enablePersonalization: true,
  });

/** The latest products of each designer, for the page of new arrivals. */
export const newPageDesignerLogicsBody = (designerIds: number[], page: number): IndexBody =>
  body(
    ...designerIds.map((id) => ({
      indexName: 'Products_productID_downward',
      filters: `miniMeFlag=0 AND ${inStock()} AND parentDesignerID:${id}`,
      hitsPerPage: 15,
      page,
      analytics: false,
      analyticsTags: ['app-browse'],
    })),
  );
