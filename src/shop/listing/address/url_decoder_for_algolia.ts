/*
 * Turns an address of the web site into everything a listing query needs. The path is read first
 * and gives the starting filters, words, prices and index; the parameters are then applied in
 * their order and can add to these or replace them. At the end the filters are put in the order
 * that the query text relies on.
 */
import type { IndexFilter } from '../index/filter_text';
import { parseWhole } from '@/shop/country/prices';
import { crashlytics } from '@/platform/services/crashlytics';
import { readAddress } from './listing_address';
import { indexOfPath, readPath } from './listing_path';
import { ListingWords, type LogicalKey } from './listing_words';

/**
 * Links each list in the result to a logical key. The attribute behind that key comes from a table
 * that remote configuration may replace, so attribute names don't belong here.
 */
const selections = {
  type: '_type',
  color: '_colorKey',
  delivery: '_deliveryWeekKey',
  designer: '_designerIDKey',
  occasion: '_occaseioKey',
  mainCat: '_mainCatKey',
  subCat: '_subCatKey',
  subSubCat: '_subSubCatKey',
  size: '_sizeKey',
} satisfies Record<string, LogicalKey>;

const groups = Object.keys(selections) as (keyof typeof selections)[];

/** Parameters that turn a filter on, with the word for that filter. */
const switches = new Map([
  ['discount', 'discount'],
  ['new_arrivals', 'new'],
  ['rts', 'rts'],
  ['customizable', 'customizable'],
]);

export interface DecodedUrl extends Record<keyof typeof selections, string[]> {
  filters: IndexFilter[];
  min?: number;
  max?: number;
  q?: string;
  indexName?: string;
}

/** Reads from an address on the shop's web site what a listing shows. */
export function urlDecoderForAlogolia(url: string): DecodedUrl {
  // The tables are built anew for each address, so a changed remote configuration takes effect
  // with the next call.
  const words = new ListingWords();
  const address = readAddress(url);
  const { filters = [], ...path } = readPath(address, words);
  const decoded = {
    ...Object.fromEntries(groups.map((group) => [group, [] as string[]])),
    indexName: indexOfPath(address.segments, words),
    ...path,
  } as DecodedUrl;

  for (const [parameter, value] of address.parameters) {
    const key = words.key(parameter);
    // The lookup has two steps: the parameter gives an attribute, and the attribute gives the
    // list. Several parameters can thus feed one list, and repeated ones add up: "5|Red,7|Blue"
    // adds two entries.
    const group = groups.find((name) => words.isOneOf(key, selections[name]));
    if (group) decoded[group].push(...value.split(','));
    else if (switches.has(parameter)) filters.push(...words.filter(switches.get(parameter)!));
    else if (words.isOneOf(key, '_priceKey')) Object.assign(decoded, priceRange(value, url));
    else if (words.isOneOf(key, '_sortKey'))
      decoded.indexName = words.indexName(value) ?? decoded.indexName;
  }
  decoded.filters = latestFirst(filters);
  return decoded;
}

function priceRange(value: string, url: string): { min: number; max: number } {
  try {
    // "5000-20000" gives 5000 and 20000. With no hyphen the second part is empty.
    const [min = '', max = ''] = value.split('-');
    return { min: parseWhole(min), max: parseWhole(max) };
  } catch (error) {
    const { stack } = error as Error;
    crashlytics.recordError(new Error(`no prpoer price found from ${url} :: ${stack}`));
    return { min: 0, max: 100_000 };
  }
}

/** Filters joined by OR come first: after another filter, the OR would include that one as well. */
function latestFirst(filters: IndexFilter[]): IndexFilter[] {
  // A reversed copy keeps the caller's array as it is. For filters A, B and C, where only B is
  // joined by OR, the result is B, C, A.
  const latest = filters.toReversed();
  const isAlternative = ({ condition }: IndexFilter) => condition === 'or';
  return [...latest.filter(isAlternative), ...latest.filter((one) => !isAlternative(one))];
}
