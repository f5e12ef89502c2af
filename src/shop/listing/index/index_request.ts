/** One query of a request to the hosted search index. */
export interface IndexRequest {
  indexName: string;
  /** "query=", followed by the encoded search words. */
  params?: string;
  /** A product must match at least one text of every list. */
  facetFilters?: string[][];
  facets?: string[];
  maxValuesPerFacet?: number;
  attributesToRetrieve?: readonly string[];
  filters?: string;
  numericFilters?: string[];
  hitsPerPage: number;
  /** Counted from 0. */
  page?: number;
  analytics?: boolean;
  analyticsTags?: string[];
  clickAnalytics?: boolean;
  userToken?: string;
  enablePersonalization?: boolean;
  distinct?: boolean;
  removeWordsIfNoResults?: 'none';
}

export interface IndexBody {
  requests: IndexRequest[];
  strategy?: 'none';
}

const priced = (region: 'usa' | 'row') => [
  `productPrice_${region}`,
  `discountPercent_${region}`,
  `filterPrice_${region}`,
  `size_act_token_${region}`,
  `offerDiscountPercent_${region}`,
  `offerFilterPrice_${region}`,
  `discountedProduct_${region}`,
];

/** The attributes that a product card needs. */
export const cardAttributes: readonly string[] = [
  'gallery_image',
  'offerDiscountPercent',
  'offerFilterPrice',
  'designerName',
  'discountPercent',
  'productID',
  'productPrice',
  'filterPrice',
  'priceOnRequest',
  'image',
  'productTitle',
  'url',
  'rts',
  'productThumbImg',
  'productLabel',
  'categoryID',
  'subCategoryID',
  'subSubCategoryID',
  'size_act_token',
  ...priced('usa'),
  ...priced('row'),
];
