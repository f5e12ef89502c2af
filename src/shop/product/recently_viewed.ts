import { prefs } from '@/core/state/preferences';
import { list, object, record } from '@/core/utils/json_record';
import { diagnostic } from '@/core/utils/log';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { ModelList } from './model_list';

const stored = record({
  data: object('data', record({ list: list<ModelList>('list', ModelList) })),
});

const envelope = (products: readonly ModelList[]) =>
  JSON.stringify({
    status: 200,
    message: 'Success',
    data: { list: products.map((product) => ModelList.toJson(product)) },
  });

/**
 * The products that were last read or written, because a phone takes long to parse hundreds of
 * them.
 */
let recent: { text?: string; products: readonly ModelList[] } = { products: [] };

/** The recently viewed products, newest first. */
export function getRecentlyViewedProducts(): readonly ModelList[] {
  const text = prefs().getString(storedKeys.recentlyViewed);
  if (text !== recent.text) recent = { text, products: text ? productsIn(text) : [] };
  return recent.products;
}

/** A product that is in the list already is renewed at its place, as its price may have changed. */
export function addToRecentlyProductsList(product: ModelList): void {
  const products = getRecentlyViewedProducts();
  const place = products.findIndex((known) => known.id === product.id);
  replaceRecentProductList(place < 0 ? [product, ...products] : products.with(place, product));
}

export function replaceRecentProductList(products: readonly ModelList[]): void {
  diagnostic(`Recently viewed: ${products.length}`);
  const text = envelope(products);
  recent = { text, products };
  prefs().set(storedKeys.recentlyViewed, text);
}

const productsIn = (text: string): readonly ModelList[] =>
  stored.fromJson(JSON.parse(text)).data?.list ?? [];
