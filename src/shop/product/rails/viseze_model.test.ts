/*
 * Runs raw answers through fromJson and toListModelList together, to check that missing or
 * malformed values cost a product its prices at most, unless its id can't be read.
 */
import { expect, test } from 'vitest';
import { VisezeModel } from './viseze_model';

/**
 * The result list is set here, so the conversion can't give undefined.
 */
const cardOf = (product: object) =>
  VisezeModel.toListModelList(VisezeModel.fromJson({ result: [product] }))![0];

test('a product from the visual search becomes a card, even if some of its prices are missing', () => {
  // The price 12000.4 is rounded to 12000, and the empty one is read as '0.0' and shown as 0.
  const data = { productPrice: '12000.4', filterPrice: '', rts: '0.0', priceOnRequest: '0.0' };
  expect(
    cardOf({
      product_id: '7',
      data: { ...data, sizeActToken: ['3|M||12000|20|9600|9600|1'] },
      tags: { category: 'Women' },
    }),
  ).toMatchObject({
    id: 7,
    displayMrp: '12,000',
    inrMrp: '12000',
    displayYouPay: '0',
    rts: false,
    priceOnRequest: false,
    rootCategoryName: 'Women',
    sizes: { list: [{ id: 3, name: 'M', displayYouPay: '9,600' }] },
  });
  // A price that is no number makes pricesOf fall back to '0'; the card itself survives.
  expect(cardOf({ product_id: '7', data: { productPrice: 'soon' } })).toMatchObject({
    displayMrp: '0',
  });
  expect(cardOf({})).toMatchObject({ id: 0, displayMrp: '0', sizes: { list: [] } });
});

test('products that can’t be read are left out', () => {
  // The first has no fields to read and the second has an id that is no number, so just 7 remains.
  const products = [null, { product_id: 'x' }, { product_id: '7' }];
  const cards = VisezeModel.toListModelList(VisezeModel.fromJson({ result: products }));
  expect(cards?.map(({ id }) => id)).toEqual([7]);
});
