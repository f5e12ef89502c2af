/*
 * Checks the index names, filter texts and page sizes that the request builders produce, without
 * sending anything. The builders read the shopper's country from one shared object, so a test that
 * changes it must have it put back before the next one runs.
 */
import { afterEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { getCleranceSaleForCountry } from '@/shop/country/country';
import {
  algoliaBody,
  newPageDesignerLogicsBody,
  vemraYoumayAlsoLikeSubCat,
  vemraYoumayAlsoLikeSubCatPrice,
} from './index_bodies';

afterEach(() => void (currentPlace.globalIpCountryCode = 'IN'));

// The expected flags hang on the exact code: 'USA' gives the American market, while 'US' counts as
// outside India.
test.each([
  ['IN', 'forIndia', 'isClearanceStock'],
  ['USA', 'forUSA', 'isClearanceStockUsa'],
  ['US', 'forOutsideIndia', 'isClearanceStockRow'],
])('a shopper in %s sees only products that are sold there', (country, market, clearance) => {
  currentPlace.globalIpCountryCode = country;
  const [rail] = vemraYoumayAlsoLikeSubCat(11, '7', true).requests;
  expect(rail).toMatchObject({
    filters: `productStock > 0 AND ${market}=1 AND subCategoryID=11 AND estimated_delivery_week:0`,
    hitsPerPage: 45,
  });
  expect(getCleranceSaleForCountry()).toEqual({ name: clearance, value: true });
});

test('a row of products can be limited to a price range', () => {
  const [rail] = vemraYoumayAlsoLikeSubCatPrice(11, 1000, 5000.5, '7', false).requests;
  // The text is compared exactly, spaces included. The whole number 1000 has to appear as 1000.0,
  // while 5000.5 keeps its form.
  expect(rail!.filters).toBe(
    'productStock > 0 AND forIndia=1 AND subCategoryID=11  AND (filterPrice >=1000.0 AND filterPrice <=5000.5) ',
  );
  expect(rail!.hitsPerPage).toBe(15);
});

test('the search page asks for suggested words, products and chosen designers', () => {
  const { requests, strategy } = algoliaBody(' red saree ', '7');
  expect(strategy).toBe('none');
  expect(
    requests.map(({ indexName, facets, params }) => [indexName, facets?.length, params]),
  ).toEqual([
    ['products_query_suggestions', undefined, 'query=red%20saree'],
    ['Products', 6, 'query=red%20saree'],
    ['Products', 5, 'query=red%20saree'],
  ]);
  // Without designers there is nothing to ask, so the list of requests stays empty.
  expect(newPageDesignerLogicsBody([], 0)).toEqual({ requests: [], strategy: 'none' });
});
