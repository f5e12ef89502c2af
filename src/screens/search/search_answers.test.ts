/*
 * Feeds sample answers to the models behind the search page and checks the lists they build. The
 * index answer covers facets, boosted products and a broken hit; the backend answer covers
 * regional prices, the limit of ten and broken products.
 */
import { expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { PostSearchModel } from './post_search_model';
import { PreSearchModel } from './pre_search_model';

test('a search can be narrowed to the categories, designers and trends that it finds', () => {
  // Two main categories show that the first one wins, and the three trends cover a flag of 1, of 0
  // and of unreadable text.
  const facets = {
    sub_category_token: { '12|Sarees|1|/sarees.jpg': 40, '11|Lehengas|1|/lehengas.jpg': 4 },
    category_token: { '121|Silk Sarees|12|/silk.jpg': 40 },
    curates_token: { '3|Shown|/a.jpg|1': 1, '4|Hidden|/b.jpg|0': 1, '5|New|/c.jpg|soon': 1 },
    celebName_image: { 'Mira Dastan|/mira.jpg': 2 },
    designer_suggestion_token: { '505|Devika Arul': 9 },
  };
  const hit = (productID: number) => ({ productID, productPrice: 10, filterPrice: 9 });
  // Has a price that isn't a number, so product 8 must be missing from the list below.
  const broken = { productID: 8, productPrice: 'soon' };
  const hits = [...[1, 2, 3].map(hit), broken];
  // Product 2 is both boosted and an ordinary hit. It must appear once, in its boosted place: 7,
  // 2, 1, 3.
  const results = [{}, { hits, facets }, { hits: [7, 2].map(hit) }];
  const found = PostSearchModel.fromJson({ results }, 'silk');
  expect(found.categoryItemList).toEqual([
    { id: '12', name: 'Sarees', image: '/sarees.jpg', isSubCat: true },
    { id: '121', name: 'Silk Sarees', image: '/silk.jpg' },
  ]);
  expect(found.curatesHotTrendItemList.map(({ name }) => name)).toEqual(['Shown', 'New']);
  expect(found.celebrityItemList[0]).toMatchObject({ id: 'Mira Dastan', image: '/mira.jpg' });
  expect(found.designerItemList[0]).toMatchObject({ id: '505', name: 'Devika Arul' });
  expect(found.productsItemList.map(({ id }) => id)).toEqual([7, 2, 1, 3]);
  expect(found.isEmpty).toBe(false);
  expect(PostSearchModel.fromJson({ results: [{}, { facets: {} }, {}] }, 'x').isEmpty).toBe(true);
});

/**
 * Has a US list price but no US `filterPrice`, which is why the price to pay is '0' abroad.
 */
const gown = {
  productID: 7,
  designerName: 'Zoya',
  productTitle: 'Gown',
  priceOnRequest: 0,
  productPrice: 20_000,
  filterPrice: 15_000.4,
  discountPercent: 25,
  productPrice_usa: 24_000,
  rts: true,
  image: '/gown.jpg',
};
/**
 * The twelve categories exceed the limit of ten, and the null list must not disturb the others.
 */
const proposed = (product: object) => ({
  data: {
    top_search: ['saree'],
    top_products: [{ ...gown, ...product }],
    top_designers: [{ parentDesignerID: 505, title: 'Devika Arul', url: '/d' }],
    top_categories: Array.from({ length: 12 }, (_, id) => ({ categoryID: id, title: '', url: '' })),
    top_curates: null,
  },
});

test('suggested products have the prices of the shopper’s region', () => {
  const { products, designers, categories } = PreSearchModel.fromJson(proposed({}));
  expect(products[0]).toMatchObject({ displayMrp: '20,000', displayYouPay: '15,000', rts: true });
  expect(designers).toEqual([{ id: '505', name: 'Devika Arul', image: undefined }]);
  expect(categories).toHaveLength(10);

  // The place is shared by the tests. It is set back before the expectation, so a failure there
  // can't leave the US in force for later tests.
  currentPlace.globalIpCountryCode = 'US';
  const [abroad] = PreSearchModel.fromJson(proposed({})).products;
  currentPlace.globalIpCountryCode = 'IN';
  expect(abroad).toMatchObject({ displayMrp: '24,000', displayYouPay: '0' });
});

// One fault is a missing required id, the other an unreadable price. Both must remove the product
// and leave the designer.
test.each([{ productID: undefined }, { filterPrice: 'soon' }])(
  'a suggested product with %j is left out, and doesn’t close the page',
  (fault) => {
    const { products, designers } = PreSearchModel.fromJson(proposed(fault));
    expect([products.length, designers.length]).toEqual([0, 1]);
  },
);
