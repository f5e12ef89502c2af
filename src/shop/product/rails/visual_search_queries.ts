import { currentPlace } from '@/shop/shopper/current_place';
import { getForCountry } from '@/shop/country/country';
import { deployment } from '@/platform/deployment';

/** The parameters of requests to the visual search. Every value is a text. */

const PHOTO_PLACEMENT = '2389';

const attributes = [
  'productID',
  'image',
  'gallery_image',
  'productTitle',
  'url',
  'category',
  'productPrice',
  'filterPrice',
  'discountPercent',
  'productStock',
  'designerName',
  'forIndia',
  'forOutsideIndia',
  'forUSA',
  'sizeActToken',
  'priceOnRequest',
  'popularity',
  'categoryTitle',
  'subCategoryTitle',
  'subSubCategoryTitle',
  'url_path',
  'rts',
].join(',');

/** Finds products that go with the one on the page. */
export const visenzeQuerry = (placementId: string): Record<string, string> => ({
  app_key: deployment.visualSearchRailKey,
  placement_id: placementId,
  attrs_to_get: attributes,
  limit: '15',
  filters: `${getForCountry()}:1`,
});

/** Finds products that look like a photo, or like the part of it inside `box`. */
export const visenzeSearchQuerry = (box?: string): Record<string, string> => ({
  app_key: deployment.visualSearchPhotoKey,
  placement_id: PHOTO_PLACEMENT,
  attrs_to_get: attributes,
  limit: '100',
  ...(box !== undefined && { box }),
  filters: `${currentPlace.globalIpCountryCode === 'US' ? 'forUSA' : getForCountry()}:1`,
});
