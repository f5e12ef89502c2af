/*
 * Names a listing by its address, for tracking and reports. The names come from ordered lists of
 * rules, and the first rule that matches decides, so the order within a list is part of its
 * meaning. `viewedListing` gives the page type and event of an opened listing, while
 * `listingPageType` has a list for each kind of action on it. The lists differ in order, in
 * wording and in whether they look at the whole address or just its path, so one address can have
 * different names.
 */
import type { EventWith, Listing } from '@/shop/tracking/events';
import { readAddress } from './address/listing_address';

/**
 * A text or test for an address, and the kind of listing that it stands for. The first match
 * counts.
 */
type Rule<T> = readonly [test: string | ((url: string) => boolean), kind: T];

function firstMatch<T>(url: string, rules: readonly Rule<T>[], otherwise: T): T {
  // A text may match anywhere in the address, even inside a longer word or in the query, and upper
  // and lower case differ.
  const match = rules.find(([test]) => (typeof test === 'string' ? url.includes(test) : test(url)));
  return match ? match[1] : otherwise;
}

/** Only matches if the address is no search: a search may have the same parameter. */
const unsearched = (part: string) => (url: string) =>
  url.includes(part) && !readAddress(url).parameters.some(([key]) => key === 'q');

export type ListingEvent = EventWith<Listing>;

interface ListingView {
  pageType: string;
  event: ListingEvent;
  ga4?: string;
}

const view = (pageType: string, event: ListingEvent, ga4?: string): ListingView => ({
  pageType,
  event,
  ga4,
});

const productList = view('Product Category Page', 'Product List Viewed', 'view_item_list');

/**
 * Where two texts can occur in one address, the earlier rule decides. `/designers/new-label/3`
 * contains both "designers" and "new", and is a Designer Page because "designers" comes first.
 * `/search?q=gown&category_id=5` passes the `category_id=` rule, as it has a `q`, and reaches
 * "search" at the end.
 */
const views: Rule<ListingView>[] = [
  ['vemra-curates', view('Curates Page', 'Curates Page Viewed')],
  [unsearched('curates='), view('Curates Page', 'Curates Page Viewed')],
  ['color/', view('Dynamic Colors', 'Color Page Viewed')],
  ['/visenze-list', productList],
  ['occasion/', view('Dynamic Occasion', 'Occasion Page Viewed')],
  ['clearance-sale', view('Clearance Sale Page', 'Clearance Sale Page Viewed')],
  ['price/', view('Dynamic Pricing', 'Price Page Viewed')],
  ['products', view('Product Page', 'Product Page Viewed')],
  ['offers', view('Offers Page', 'Offers Page Viewed')],
  ['ready-to-ship', view('Ready to Ship Page', 'Ready to Ship Page Viewed')],
  ['designers', view('Designer Page', 'Designer Page Viewed')],
  [unsearched('designerID='), view('Designer Page', 'Designer Page Viewed')],
  ['new', view('New Page', 'New Page Viewed')],
  [unsearched('category_id='), productList],
  [unsearched('categoryID='), productList],
  ['search', view('Search Page', 'Products Searched', 'search')],
];

export const viewedListing = (url: string): ListingView => firstMatch(url, views, productList);

const pageTypes = {
  'clearance-sale': 'Clearance Sale Page',
  'collection/': 'Product Category Page',
  'color/': 'Dynamic Colors',
  designer: 'Designer Page',
  designers: 'Designer Page',
  'image-search': 'Image search – Product Page',
  new: 'New Page',
  'occasion/': 'Dynamic Occasion',
  offers: 'Offers Page',
  'price/': 'Dynamic Pricing',
  products: 'Product Page',
  'ready-to-ship': 'Ready to Ship Page',
  search: 'Search Page',
  'vemra-curates': 'Curates Page',
};
type Part = keyof typeof pageTypes;

/**
 * The type of `parts` makes the compiler reject a text that has no name in `pageTypes`.
 */
const inUrl = (...parts: Part[]): Rule<string>[] => parts.map((part) => [part, pageTypes[part]]);

/**
 * Looks at the path alone, so a word in the query, as in `/collection/gowns?sort=new`, doesn't
 * count.
 */
const inPath = (...parts: Part[]): Rule<string>[] =>
  parts.map((part) => [(url) => readAddress(url).path.includes(part), pageTypes[part]]);

/**
 * The two names written out here differ from those in `pageTypes`, so `inUrl` can't supply them.
 * "image-search" has to stand before "search", which it contains.
 */
const tapped: Rule<string>[] = [
  ['ready-to-ship', 'Ready To Ship Page'],
  ...inUrl('designers', 'clearance-sale', 'occasion/', 'color/', 'price/', 'vemra-curates'),
  ['products', 'Products Page'],
  ...inUrl('offers', 'image-search', 'search'),
];

const wished: Rule<string>[] = [
  ['ready-to-ship', 'Ready To Ship Page'],
  ...inUrl('designers', 'vemra-curates', 'occasion/', 'color/', 'price/', 'products', 'offers'),
  ...inUrl('image-search', 'search'),
];

const filterSearched: Rule<string>[] = [
  ...inPath('search', 'designer', 'vemra-curates', 'offers'),
  ...inUrl('price/', 'occasion/', 'color/'),
  ...inPath('new', 'ready-to-ship'),
];

/**
 * Collections need a rule of their own here, because the fallback for this list is "NA".
 * `filterSearched` gets the same name for them from its fallback.
 */
const filtered: Rule<string>[] = [...filterSearched, ...inPath('collection/')];

const reset: Rule<string>[] = [
  ...inUrl('search', 'designer', 'vemra-curates', 'offers'),
  ...inUrl('price/', 'occasion/', 'color/', 'new', 'ready-to-ship'),
];

/**
 * Unlike in `reset`, "new" comes before "price/": `/new/price/5` is a New Page when sorted, but
 * Dynamic Pricing when reset.
 */
const sorted: Rule<string>[] = [
  ...inUrl('search', 'designer', 'vemra-curates', 'offers'),
  ...inUrl('new', 'price/', 'occasion/', 'color/', 'ready-to-ship'),
];

const OTHER = 'Product Category Page';

/** The name of a listing in the reports. It depends on what the shopper did there. */
export const listingPageType = {
  tapped: (url: string) => firstMatch(url, tapped, OTHER),
  wished: (url: string) => firstMatch(url, wished, OTHER),
  filtered: (url: string) => firstMatch(url, filtered, 'NA'),
  filterSearched: (url: string) => firstMatch(url, filterSearched, OTHER),
  reset: (url: string) => firstMatch(url, reset, OTHER),
  sorted: (url: string) => firstMatch(url, sorted, OTHER),
};
