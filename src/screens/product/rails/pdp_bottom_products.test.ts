/*
 * Checks which products the rails below a product get from stubbed backend answers: the price
 * band, the fallback from one search to another, and failures that end in empty lists. Each test
 * sets its answer before it asks a fresh model, because a model keeps the similar products it has
 * found.
 */
import { expect, onTestFinished, test } from 'vitest';
import { currentPlace } from '@/shop/shopper/current_place';
import type { ProductData } from '@/shop/product/product_data';
import type { JsonObject } from '@/core/utils/json_record';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { testBackend } from '@/test_backend';
import { PDPBottomProducts } from './pdp_bottom_products';
import type { PDPProvider } from '../pdp_provider';

const { sent, answer, toast } = testBackend();

const product = { id: 9, categoryId: 12, youPay: '125', inrYouPay: '10000' };
/**
 * The cast provider holds nothing but the product data, which is the part of it that the model
 * reads.
 */
const productsOf = (data: Partial<ProductData> = product) =>
  new PDPBottomProducts({ productDetail: { data } } as PDPProvider);

/** An answer with this many products, whose ids count up from `first`. */
const hits = (count: number, first = 1): JsonObject => ({
  hits: Array.from({ length: count }, (_, place) => ({
    productID: first + place,
    productPrice: 1,
    filterPrice: 1,
  })),
});

const ids = (products: { id?: number }[]) => products.map(({ id }) => id);

test('similar products cost about as much as this one in rupees, in every country', async () => {
  // With 80 rupees to the unit, 125 is 10000 rupees. A quarter of that is 2500, hence the band
  // from 7500 to 12500 below.
  currentPlace.globalCurrencyRate = 80;
  // The four results answer four queries sent together. The third has the similar products at the
  // price: ids 1 to 20 without the product itself, 9, leave 19.
  answer(200, { results: [hits(0), hits(0), hits(20), hits(0)] });
  const products = productsOf();
  expect(ids(await products.getSimilarProducts())).toHaveLength(19);
  const { requests } = JSON.parse(String(sent.mock.lastCall![1]!.body));
  const band = '(filterPrice >=7500.0 AND filterPrice <=12500.0)';
  expect(requests.map(({ filters }: JsonObject) => String(filters).includes(band))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  // The same answer also says that no similar product is delivered sooner.
  expect(await products.getFasterDeliveryStyles()).toEqual([]);
  expect(sent).toHaveBeenCalledTimes(1);
});

// Id 9 is dropped before counting: 16 hits leave 15, which is enough, while 15 hits leave 14, so
// the list without the price band is used. If that one is empty, even 3 priced products are kept.
test.each([
  ['enough at the price', hits(16), hits(20, 100), 15, 1],
  ['too few at the price, one of them the product itself', hits(15), hits(20, 100), 20, 100],
  ['no others in the category', hits(3), hits(0), 3, 1],
])('similar products: %s', async (_, priced, all, count, first) => {
  answer(200, { results: [hits(0), hits(0), priced, all] });
  const found = await productsOf().getSimilarProducts();
  expect([found.length, found[0]?.id]).toEqual([count, first]);
});

test('similar products come from the visual search, if that knows the category', async () => {
  remoteConfigGlobal.setDefaults({ visenze_subCat: '11, 12' });
  // Category 12 would otherwise stay listed and send the later tests to the visual search.
  onTestFinished(() => remoteConfigGlobal.setDefaults({}));
  const found = { status: 'OK', result: [{ product_id: '7', data: {} }] };
  answer(200, found);
  const products = productsOf();
  expect(ids(await products.getSimilarProducts())).toEqual([7]);
  expect(ids(await products.getBougthTogetherProducts())).toEqual([7]);
  const places = sent.mock.calls.map(([url]) =>
    new URL(String(url)).searchParams.get('placement_id'),
  );
  expect(places).toEqual(['2385', '2384']);
  // The visual search now fails, which counts as finding nothing, so the ordinary search is asked:
  // 16 hits without id 9 make 15.
  sent.mockImplementation(async (url) =>
    String(url).includes('recommendations')
      ? new Response('', { status: 500 })
      : Response.json({ results: [hits(0), hits(0), hits(16), hits(0)] }),
  );
  expect(await productsOf().getSimilarProducts()).toHaveLength(15);
});

// Product 7 has a price that is not a number. It is dropped alone, and 8 still shows.
test('a product that can’t be read is left out of its row', async () => {
  const list = [{ product_id: 7, filter_price: 'soon' }, { product_id: 8 }];
  answer(200, { message: 'success', data: { list } });
  expect(ids(await productsOf().getBougthTogetherProducts())).toEqual([8]);
});

// Three kinds of failure: an error status, a refusal with a message of its own, and a success
// whose list is not an array.
test.each([
  [500, 'broken'],
  [202, { message: 'Blocker', data: { message: 'No', code: 1 } }],
  [200, { message: 'success', data: { list: {} } }],
])('a failed request leaves a rail empty without a message (%i)', async (status, body) => {
  answer(status, body);
  const products = productsOf();
  const answers = await Promise.all([
    products.getBougthTogetherProducts(),
    products.getSimilarProducts(),
    products.getFasterDeliveryStyles(),
    products.getCuratesViewed(),
    products.getCustomerViewed(),
  ]);
  expect(answers).toEqual([[], [], [], [], []]);
  expect(await toast()).toBeUndefined();
});
