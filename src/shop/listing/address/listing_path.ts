/*
 * Works out from the path of a shop address which filters, search words, price limits and index a
 * listing needs. One function picks a single reading of the path, trying search, then colour or
 * occasion, then price, and falls back to filters. The index is found by a separate walk over the
 * same segments, so a new kind of page may need a change in both places. The meaning of most words
 * comes from ListingWords, and no state is kept between calls.
 */
import type { IndexFilter } from '../index/filter_text';
import { getIndexNameOnRegion, IndexNameRegion } from '../index/index_names';
import { getCleranceSaleForCountry } from '@/shop/country/country';
import { aGNamePriceFormatRemUnder } from '@/shop/country/prices';
import { algoliaNameFormatter } from '@/core/utils/texts';
import type { ListingAddress } from './listing_address';
import type { ListingWords } from './listing_words';

interface PathMeaning {
  filters?: IndexFilter[];
  q?: string;
  min?: number;
  max?: number;
}

/** What to list, read from the path. For a search, it is in the parameters. */
export function readPath(address: ListingAddress, words: ListingWords): PathMeaning {
  const { segments } = address;
  const [, second = ''] = segments;
  if (segments.includes('search')) return readSearch(address, words);
  // The marker may stand anywhere in the path, but the words come from the second segment:
  // "/color/pastel-pink" gives "pastel pink", and "/color" alone gives an empty text.
  if (segments.includes('color') || segments.includes('occasion')) {
    return { q: algoliaNameFormatter(second) };
  }
  if (segments.includes('price')) {
    const { name, min, max } = aGNamePriceFormatRemUnder(second);
    return { q: name, min, max };
  }
  return { filters: pathFilters(address, words) };
}

function readSearch({ parameters }: ListingAddress, words: ListingWords): PathMeaning {
  const filters: IndexFilter[] = [];
  let q: string | undefined;
  // Parameters without a value were dropped when the address was read, so "curates=" adds no
  // filter. If the query is repeated, the last one counts.
  for (const [key, value] of parameters) {
    const name = words.key(key);
    if (words.isOneOf(name, '_curatesKey', '_celebrityKey')) filters.push({ name, value });
    else if (words.isOneOf(name, '_queeryKey')) q = value;
  }
  return { filters, q };
}

function pathFilters({ url, path, segments }: ListingAddress, words: ListingWords): IndexFilter[] {
  const [first = '', second = '', third = ''] = segments;
  const { length } = segments;
  if (length > 4) return [];
  if (length === 1) return pageFilters(first, words);
  // This tests the address as given, not the parsed path: "collection/festive-edit" without a
  // leading slash misses it and becomes a filter on categoryTitle further down.
  if (length > 1 && url.includes('/collection/')) return [{ name: 'categorySeoUrl', value: path }];

  // Only a path of exactly two segments joins a page with a category: "/new/homedecor" gives the
  // filters of "new" plus the category "Home decor".
  const page = length === 2 ? pageFilters(first, words) : [];
  if (page.length) return [...page, { name: 'categoryTitle', value: spoken(second) }];

  const name = words.key(first);
  // A first segment that names no attribute gives no filters, which also covers the empty path.
  if (!name) return [];
  // In "/designers/asha-rao/12" the name is for people; the id at the end counts.
  const endsInId = length === 3 && words.isOneOf(name, '_curatesKey', '_designerIDKey');
  return [{ name, value: spoken(endsInId ? third : second) }];
}

/** The filters for pages that a single word of the path names. */
function pageFilters(segment: string, words: ListingWords): IndexFilter[] {
  if (segment === 'clearance-sale') return [getCleranceSaleForCountry()];
  if (segment === 'ships-in-24-hours') {
    return [
      { name: 'estimated_delivery_week', value: 0 },
      { name: 'isReturned', value: true, condition: 'or' },
      { name: 'isOutright', value: true, condition: 'or' },
      { name: 'isConsignment', value: true, condition: 'or' },
    ];
  }
  if (segment !== 'new') return words.filter(segment);
  return [
    ...words.filter('new'),
    { name: 'isNewAtVemra', value: 1 },
    { name: 'product_category_order_new_seq', value: '!=0', sign: true },
  ];
}

/** A part of the path as the index spells it. */
const spoken = (segment: string): string =>
  segment === 'homedecor' ? 'Home decor' : algoliaNameFormatter(segment.replaceAll(' and ', ' & '));

const indexKinds = new Map([
  ['designers', 'designers'],
  ['designer', 'designers'],
  ['ready-to-ship', 'ready-to-ship'],
  ['offers', 'offers'],
  ['collection', 'collection'],
  ['new', 'new'],
  ['search', 'search'],
  ['color', 'search'],
  ['occasion', 'search'],
  ['price', 'search'],
  ['vemra-curates', 'vemra-curates'],
]);

/** The search index for a path, chosen by the first part that names a kind of listing. */
export function indexOfPath(segments: string[], words: ListingWords): string | undefined {
  // The earliest segment with a known kind wins, so "/new/homedecor" uses the index for "new". The
  // two names checked first depend on the region and bypass the table of kinds.
  for (const segment of segments) {
    if (segment === 'ships-in-24-hours') return getIndexNameOnRegion(IndexNameRegion.Ships24);
    if (segment === 'clearance-sale') return getIndexNameOnRegion(IndexNameRegion.ClearanceSale);
    const kind = indexKinds.get(segment);
    if (kind) return words.indexName(kind);
  }
  return words.indexName('others');
}
