// @vitest-environment node
import { expect, test } from 'vitest';
import { CuratesPdpModel } from '@/shop/product/rails/curates_pdp_model';
import { ProductModelNode } from '@/shop/product/rails/product_model_node';
import { VisezeModel } from '@/shop/product/rails/viseze_model';
import { testShop, type Json } from '../test_shop';

const shop = testShop();

const SAREE = 100_118;
const WITH_ONE = 100_716;
const WITH_NONE = 100_717;

async function recommended(id: number, placement: number, key = 'rail-key'): Promise<Json> {
  const query = new URLSearchParams({
    app_key: key,
    placement_id: String(placement),
    attrs_to_get: 'productTitle,subCategoryTitle,filterPrice,rts,priceOnRequest',
    limit: '15',
    filters: 'forIndia:1',
  });
  const url = `${shop.origin}/v1/product/recommendations/${id}?${query}`;
  return (await fetch(url, { method: 'POST' })).json() as Promise<Json>;
}

test('the visual search recommends similar products, other pieces or a whole look, by placement', async () => {
  const cards = async (id: number, placement: number) =>
    VisezeModel.toListModelList(VisezeModel.fromJson(await recommended(id, placement)))!;
  const kinds = async (placement: number) =>
    new Set((await cards(SAREE, placement)).map(({ subCategoryTitle }) => subCategoryTitle));
  expect(await kinds(2385)).toEqual(new Set(['Sarees']));
  expect(await kinds(2384)).not.toContain('Sarees');
  expect(await kinds(2383)).toContain('Necklaces');
  const counts = [SAREE, WITH_ONE, WITH_NONE].map(async (id) => (await cards(id, 2385)).length);
  expect(await Promise.all(counts)).toEqual([15, 1, 0]);
  expect(await recommended(SAREE, 2385, 'photo-key')).toMatchObject({ status: 'fail' });
});

test('the shop recommends what others bought or viewed with a product, and collections', async () => {
  const browse = '/korvex/browse/v1/products';
  const data = async (path: string) => (await shop.call(browse + path)).json.data;
  const bought = (await data(`/${WITH_ONE}/bought-together`)).list.map(
    ProductModelNode.toModelList,
  );
  expect(bought).toMatchObject([{ id: expect.any(Number), categoryName: expect.any(String) }]);
  expect(await data(`/${SAREE}/customers-also-viewed`)).toHaveLength(15);
  const curates = (await shop.call(`${browse}/curate-exposure-products/1/12/121`)).json;
  for (const { images } of CuratesPdpModel.fromJson(curates)) {
    expect(images.length).toBeGreaterThan(2);
  }
});
