/*
 * Checks how products are read from the shop's JSON, stored and read again, and turned into bag
 * lines and tracking values. Displayed prices are converted from rupees on access, so the tests
 * depend on the shared exchange rate, which is reset before each one.
 */
import { beforeEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import { ModelList } from './model_list';
import { ProductSize } from './sizes/product_size';

beforeEach(() => void (currentPlace.globalCurrencyRate = 83));

// At the rate 83, 100000 rupees give 1204.8, shown as "1,205". Only the number 1 marks a free
// gift, so `true` is read as false. A null `id` gives way to `product_id`.
test.each<[object, Partial<ModelList>]>([
  [{ id: null, product_id: 5 }, { id: 5 }],
  [
    { id: '123', size_id: 7 },
    { id: 123, couponCheck: '123_7' },
  ],
  [{ sub_category_id: '' }, { subCategoryId: undefined }],
  [{ is_free_gift: 1 }, { isFreeGift: true }],
  [{ is_free_gift: true }, { isFreeGift: false }],
  [{ discount_percentage: 33.5 }, { discountPercentage: '34' }],
  [{}, { discountPercentage: '0', mrp: '0.0', customization: {}, displayMrp: '0', rts: false }],
  [{ customization: 'abc' }, { customization: { customization: 'abc' } }],
  [{ size_guide_content: {} }, { sizeGuideContent: undefined }],
  [{ inr_mrp: '100000' }, { displayMrp: '1,205' }],
  [{ inr_mrp: '' }, { displayMrp: '0' }],
])('the product %j is read', (json, product) => {
  const read = ModelList.fromJson(json);
  for (const [key, value] of Object.entries(product)) {
    // Only the fields named in the row are compared.
    expect(read[key as keyof ModelList], key).toEqual(value);
  }
});

test('a product whose price isn’t a number is refused', () => {
  expect(() => ModelList.fromJson({ id: 1, inr_you_pay: 'soon' })).toThrow('no number');
});

// The passed values hide the getters, even when undefined, so `displayYouPay` isn't converted from
// rupees.
test('a line of the bag shows the prices that the shop has formatted', () => {
  const line = ModelList.fromJson({ inr_mrp: '8,300', display_mrp: '99' }, true);
  expect([line.displayMrp, line.displayYouPay]).toEqual(['99', undefined]);
});

test('a stored product comes back with prices at the current rate', () => {
  const sizes = [{ id: 7, name: 'M', mrp: '12,000', you_pay: '9,000', inr_mrp: '8300' }];
  const seen = ModelList.fromJson({ id: 1, size_id: 7, is_free_gift: 1, inr_mrp: 83, sizes });
  const stored = ModelList.toJson(seen);
  // The stored form leaves out `size_id`, hence "1_null" below, and writes the gift mark as a
  // boolean, which is read back as false.
  expect(Object.keys(stored)).toHaveLength(24);
  // The rate changes between storing and reading, so 83 rupees now show as "83" instead of "1".
  currentPlace.globalCurrencyRate = 1;
  const back = ModelList.fromJson(stored);
  expect(back).toMatchObject({ id: 1, displayMrp: '83', isFreeGift: false, couponCheck: '1_null' });
  expect(back.sizes?.list?.[0]).toMatchObject({ name: 'M', displayMrp: '8,300' });
  // The values come from the chosen size: 12000 - 9000 = 3000.
  expect(back.boughtTogther()).toMatchObject({ item_discount: 3000, price: 9000, size: 'M' });
});

test('only a line that is made to measure sends its measurements', () => {
  // The measurements are there, but without `customized` they are left out, and five keys remain.
  const line = { id: 1, sizeId: 2, quantity: 1, parentId: 0, customization: { waist: '28' } };
  expect(Object.keys(new ModelList(line).toCartJson())).toHaveLength(5);
  expect(new ModelList({ ...line, customized: true }).toCartJson()).toMatchObject({
    customize: true,
    customization: { waist: '28' },
  });
});

test("the event for a size without a product has the size's own price", () => {
  const size = ProductSize.fromJson({ id: 7, mrp: '12,000' });
  expect(ProductSize.toSegment(size, 'Size Chart', 'M')).toMatchObject({
    item_mrp: 12_000,
    item_image_url: '',
  });
});
