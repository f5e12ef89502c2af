import { prefs } from '@/core/state/preferences';
import { CCList, CountryCurrencyList } from '@/shop/country/country_currency_list';
import { record, text } from '@/core/utils/json_record';
import { CardLayout } from '@/shop/landing/landing_model';
import { ListingViewModel } from './listing_view_model';
import { ModelList } from '@/shop/product/model_list';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import { diagnostic } from '@/core/utils/writer';
import type { RemoteConfigKey } from '@/shop/config/remote_config_keys';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

const COUNTRIES = 'countries';
const LISTING = 'vemracache';
const RECENTLY_VIEWED = 'recently-viewed';

const FEWEST_DESIGNERS = 4;
const MOST_DESIGNERS = 16;

const listing = record({ data: text('data'), logTime: text('logTime') });

const envelope = (products: readonly ModelList[]) =>
  JSON.stringify({
    status: 200,
    message: 'Success',
    data: { list: products.map((product) => ModelList.toJson(product)) },
  });

/** A phone takes a while to read hundreds of products: those read or written last are at hand. */
let recent: { text?: string; products: readonly ModelList[] } = { products: [] };

/** Keeps answers of the backend, so that a page opens without waiting for the network. */
export class CachePages {
  cacheHomeOtherPage(key: string, body: string): void {
    prefs().set(key, body);
    prefs().set(`${key}LogTime`, localTimeText());
  }

  checkCacheHomePage(key: string): string | undefined {
    const time = prefs().getString(`${key}LogTime`);
    return isFresh(time, 'landing_cache_by') ? prefs().getString(key) : undefined;
  }

  cacheListingPage(key: string, data: string): void {
    prefs().set(LISTING + key, JSON.stringify({ data, logTime: localTimeText() }));
  }

  checkListingPageCache(key: string): string | undefined {
    const stored = prefs().getString(LISTING + key);
    if (!stored || !isFresh(listingTime(stored), 'listing_cache_by')) return undefined;
    return listing.fromJson(JSON.parse(stored)).data;
  }

  /** Makes room at the start of a run; an entry that can't be read goes as well. */
  removeStaleListings(): void {
    for (const key of prefs().keys.filter((name) => name.includes(LISTING))) {
      const time = listingTime(prefs().getString(key) ?? '');
      if (!isFresh(time, 'listing_cache_by')) prefs().remove(key);
    }
  }

  cacheCountryPage(list: CountryCurrencyList): void {
    prefs().set(COUNTRIES, JSON.stringify(CountryCurrencyList.toJson(list)));
  }

  getCacheCountryPage(): string | false {
    return prefs().getString(COUNTRIES) ?? false;
  }

  /** The countries that the shop ships to; none before they have been loaded once. */
  getCountries(): CCList[] {
    const cached = this.getCacheCountryPage();
    if (!cached) return [];
    return CountryCurrencyList.fromJson(JSON.parse(cached)).data?.list ?? [];
  }

  /** Newest first. */
  getRecentlyViewedProducts(): readonly ModelList[] {
    const text = prefs().getString(RECENTLY_VIEWED);
    if (text !== recent.text) recent = { text, products: text ? productsIn(text) : [] };
    return recent.products;
  }

  /** A product that is known keeps its place. */
  addToRecentlyProductsList(product: ModelList): void {
    const products = this.getRecentlyViewedProducts();
    if (products.some((known) => known.id === product.id)) return;
    this.replaceRecentProductList([product, ...products]);
  }

  replaceRecentProductList(products: readonly ModelList[]): void {
    diagnostic(`Recently viewed: ${products.length}`);
    const text = envelope(products);
    recent = { text, products };
    prefs().set(RECENTLY_VIEWED, text);
  }

  /** The landing block "Continue Browsing", once enough designers were seen. */
  getDesignersCache(): CardLayout | undefined {
    const picked: ModelList[] = [];
    for (const product of this.getRecentlyViewedProducts()) {
      const name = product.designerName;
      if (!name) continue;
      if (!picked.some((known) => known.designerName?.includes(name))) picked.push(product);
    }
    if (picked.length < FEWEST_DESIGNERS) return undefined;
    return CardLayout.fromJson({
      layout: 'entity_showcase',
      title: 'Continue Browsing',
      list: picked.slice(0, MOST_DESIGNERS).map(designerCard),
    });
  }
}

export const cachePagesGlobal = new CachePages();

function isFresh(time: string | undefined, limitKey: RemoteConfigKey): boolean {
  return time !== undefined && minutesSince(time) <= remoteConfigGlobal.getInt(limitKey);
}

/** The time stands at the end; parsing dozens of whole listings would hold up the start. */
function listingTime(stored: string): string | undefined {
  return /"logTime":"([^"]*)"\}$/.exec(stored.slice(-64))?.[1];
}

const productsIn = (text: string): readonly ModelList[] =>
  ListingViewModel.fromJson(JSON.parse(text)).data?.list ?? [];

function designerCard({ designerName = '', image, parentDesignerId }: ModelList) {
  const path = designerName.replaceAll(' ', '-').toLowerCase();
  return {
    image,
    url: `/designers/${path}/${parentDesignerId ?? null}`,
    url_tag: 'collection',
    banner_title: 'Continue Browsing',
    section_heading: designerName,
    section_sub_heading: '',
  };
}
