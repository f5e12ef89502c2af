import { beforeEach, expect, test } from 'vitest';
import { globalData } from '@/core/global/global_data';
import { ListingProvider } from '@/core/providers/listing_provider';
import { AlgoliaBodyClassInit } from '@/core/utils/urldecoder_for_algolia/algolia_body_class_init';
import { testBackend } from '@/test_backend';
import { productOf } from '../data/catalogue';
import { kindAt } from '../data/catalogue/categories';
import type { Product } from '../data/catalogue/product';
import { answerQuery, type Query } from './query';

// What the app lists for the shop's own links, asked of the index as the app asks it.

const { sent } = testBackend();

beforeEach(() => {
  globalData.globalIpCountryCode = 'IN';
  sent.mockImplementation(async (_, init) => {
    const { requests } = JSON.parse(String(init!.body)) as { requests: Query[] };
    return Response.json({ results: requests.map(answerQuery) });
  });
});

/** All products of a listing, page by page. */
async function productsOf(url: string): Promise<Product[]> {
  const state = AlgoliaBodyClassInit.getAlgoliaReuest('7', url);
  const found: Product[] = [];
  for (let page = 0, pages = 1; page < pages; page++) {
    const request = state.getAlgoliaClassBody(url, page);
    const { data, error } = await new ListingProvider().getListingProducts(request, url);
    if (!data?.list?.length) throw new Error(error ?? `Page ${page} of ${url} is empty`);
    pages = data.pageLinks!.length;
    found.push(...data.list.map(({ id }) => productOf(id!)!));
  }
  return found;
}

const lehengas = kindAt('women/lehengas');
const price = ({ price, off }: Product) => price * (1 - off / 100);

test.each<[url: string, atLeast: number, belongs: (product: Product) => boolean]>([
  [
    `/ships-in-24-hours?category_id=${lehengas.id}`,
    10,
    ({ weeks, range }) => weeks === 0 && range.kind === lehengas,
  ],
  ['/ships-in-24-hours?discount=1', 50, ({ weeks, off }) => weeks === 0 && off > 0],
  ['/price/lehengas-under-70000', 41, (one) => price(one) >= 19_990 && price(one) <= 70_010],
  [
    '/search?q=lehnga&price=0-90000',
    41,
    (one) => one.range.kind === lehengas && price(one) <= 90_010,
  ],
  ['/designers/ilaira/501', 10, ({ designer }) => designer.id === 501],
  [
    '/collection/women/lehengas?color_id=4|Red&sort=price_asc',
    5,
    ({ shade }) => shade.colour.id === 4,
  ],
  ['/new/men', 5, ({ isNew, range }) => isNew && range.kind.department.name === 'Men'],
])('%s lists what it says, on every page', async (url, atLeast, belongs) => {
  const products = await productsOf(url);
  expect(products.length).toBeGreaterThanOrEqual(atLeast);
  expect(products.filter((product) => !belongs(product))).toEqual([]);
});
