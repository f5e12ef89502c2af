/*
 * Checks how product JSON becomes the details that the page shows. It covers the newer services,
 * with regional prices and packed texts, the older ones, and the cards that stand in until the
 * product has loaded. The shopper's country and currency rate are shared state that the reading
 * depends on, so they are set before each read.
 */
import { beforeEach, expect, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import type { JsonObject } from '@/core/utils/json_record';
import { ModelList } from './model_list';
import { ProductItemDetailModel } from './product_item_detail_model';

// The regional test changes both values, so they are put back to India and rupees for the tests
// that follow.
beforeEach(() => {
  currentPlace.globalIpCountryCode = 'IN';
  currentPlace.globalCurrencyRate = 1;
});

/**
 * Prices are in rupees, with a key for India, one for the USA and one for the rest of the world.
 * There is deliberately no `_row` key for the discount or the sizes.
 */
const newer: JsonObject = {
  product_id: 9,
  color_id: 5,
  gallery: ['/uploads/a.jpg|image', '/uploads/a.mp4|video'],
  product_price: 25_000,
  product_price_usa: 30_000,
  product_price_row: 33_000,
  filter_price: 20_000,
  filter_price_usa: 24_000,
  filter_price_row: 26_400,
  discount_percentage: 20,
  discount_percentage_usa: 12.5,
  size_act_token: ['101|M||25000|20|20000||1', '102|L||25000|20|20000||0'],
  size_act_token_usa: ['101|M||30000|20|24000||1'],
};

const read = (json: JsonObject) =>
  ProductItemDetailModel.fromJson(
    { status: 200, message: 'success', data: json },
    { fromNode: true },
  ).data!;

// In the US, 30,000 / 80 = 375 and 24,000 / 80 = 300, and the discount of 12.5 is rounded to 13.
// In AE the `_row` prices apply, but the discount falls back to 0 and the sizes to an empty list.
// `inrMrp` stays at 25,000, as it ignores the region.
test.each([
  ['IN', 1, { mrp: '25000', youPay: '20000', discountPercentage: 20, displayMrp: '25,000' }, 2],
  ['US', 80, { mrp: '375', youPay: '300', discountPercentage: 13, displayMrp: '375' }, 1],
  ['AE', 1, { mrp: '33000', youPay: '26400', discountPercentage: 0, inrMrp: '25000' }, 0],
])(
  'a shopper in %s with a rate of %i sees the prices and sizes of her region',
  (country, rate, prices, sizes) => {
    currentPlace.globalIpCountryCode = country;
    currentPlace.globalCurrencyRate = rate;
    expect(read(newer)).toMatchObject({ id: 9, colorId: '5', ...prices });
    expect(read(newer).sizes).toHaveLength(sizes);
  },
);

test('pictures and sizes are read from packed texts, and absent ones are empty', () => {
  const { mediaGallery, sizes } = read(newer);
  expect(mediaGallery?.map((item) => item.mediaType)).toEqual(['image', 'video']);
  expect(sizes?.[0]).toMatchObject({ id: 101, name: 'M', displayYouPay: '20,000', rts: true });
  // A picture without its type, a null and a size with too few parts are each dropped, and the
  // good entry after them is kept.
  const odd = read({
    gallery: ['/a.jpg', '/b.jpg|image'],
    size_act_token: [null, '101|M', '102|L||9|0|9||0'],
  });
  expect([odd.mediaGallery, odd.sizes]).toMatchObject([[{ mediaType: 'image' }], [{ name: 'L' }]]);
  expect(read({})).toEqual({
    mediaGallery: [],
    sizes: [],
    discountPercentage: 0,
    customizable: false,
    mrp: '0',
    youPay: '0',
    inrMrp: '0',
    inrYouPay: '0',
    displayMrp: '0',
    displayYouPay: '0',
  });
});

// The text 'M' isn't a size object and is left out, while the size next to it survives. The
// numeric price 12,000 is accepted and becomes text.
test('an odd value of a product from the older services costs only itself', () => {
  const sizes = ['M', { id: 102, inr_you_pay: 9600 }];
  const { data } = ProductItemDetailModel.fromJson({ data: { mrp: 12_000, name: {}, sizes } });
  expect(data).toMatchObject({ mrp: '12000', sizes: [{ id: 102, displayYouPay: '9,600' }] });
});

// A card has no media types, so they follow from the file endings. Its parent designer's id, 4,
// fills both designer fields, ahead of 5.
test.each([
  [{ discount_percentage: 12.5 }, { discountPercentage: 13, thumbnailImage: undefined }],
  [
    { parent_designer_id: 4, designer_id: 5 },
    { designerId: 4, parentDesignerId: 4 },
  ],
  [
    { gallery_image: ['/a.jpg', '/a.mp4'] },
    {
      mediaGallery: [
        { url: '/a.jpg', mediaType: 'image' },
        { url: '/a.mp4', mediaType: 'video' },
      ],
    },
  ],
])('a tap on the card %j shows its details before the product has loaded', (card, product) => {
  expect(ModelList.fromJson(card).toProductDetailModel().data).toMatchObject(product);
});
