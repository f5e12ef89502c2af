import { encodedQuery } from '@/core/utils/texts';
import { AlgoliaSearchRequest, type ListingRequest } from './algolia_search_request';
import { lookForFilters, type IndexFilter } from './filter_text';

/** What a listing shows. A selected value is its id, or its id and name joined by "|". */
export interface ListingQuery {
  userToken?: string;
  querry?: string;
  /** If absent: the products index of the shopper's region. */
  indexName?: string;
  filters?: IndexFilter[];
  designerNames?: string[];
  maincatToken?: string[];
  subCatToken?: string[];
  subSubCatToken?: string[];
  sizeToken?: string[];
  colorName?: string[];
  shopByOccasion?: string[];
  /** Plain values, without a name. */
  deliveryWeek?: string[];
  type?: string[];
  /** In rupees, whatever the shopper's currency. */
  min?: number;
  max?: number;
}

const byId = (attribute: string, values: string[] = []) =>
  values.map((value) => `${attribute}:${value.split('|')[0]}`);

const whole = (attribute: string, values: string[] = []) =>
  values.map((value) => `${attribute}:${value}`);

const filterPriceMapFunctio = (max?: number, min?: number) =>
  max === undefined || min === undefined ? {} : { min, max };

/** Asks the hosted search index for the products of a listing and the counts of its filters. */
export function getAlogliaPLPBody(query: ListingQuery, listingUrl: string): ListingRequest {
  return AlgoliaSearchRequest.getRequestBody({
    indexName: query.indexName,
    query: encodedQuery(query.querry ?? ''),
    filters: lookForFilters(query.filters ?? []),
    listingUrl,
    userToken: query.userToken ?? '',
    selection: {
      filterPrice: filterPriceMapFunctio(query.max, query.min),
      designer_suggestion_token: byId('parentDesignerID', query.designerNames),
      main_category_token: [
        ...byId('categoryID', query.maincatToken),
        ...byId('subCategoryID', query.subCatToken),
        ...byId('subSubCategoryID', query.subSubCatToken),
      ],
      size_token: byId('sizeID', query.sizeToken),
      color_token: byId('colorID', query.colorName),
      shopByOccassion_token: byId('shopByOccassionID', query.shopByOccasion),
      estimated_delivery_week: whole('estimated_delivery_week', query.deliveryWeek),
      classificationTag: whole('classificationTag', query.type),
    },
  });
}
