import { AppConfig } from '@/shop/config/app_config';
import { CelebrityList } from './celebrity_list';
import { backendCall, dataMessage, errorOf } from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { readAddress } from '@/shop/listing/address/listing_address';
import type { FilterModel, Sort } from './filters';

/** Which outfits to list, and in which order. */
export interface CelebrityQuery {
  /** The address of the list on the shop's web site. */
  url: string;
  sort?: Sort;
  /** The shopper's filters. They replace those in `url`. */
  filters?: readonly FilterModel[];
}

export const CelebrityProvider = {
  /** The pages are counted from 1. */
  celebrityStyle(query: CelebrityQuery, page: number): Promise<CelebrityList> {
    return backendCall<CelebrityList>({
      label: 'Celebrity Lisiting : ',
      url: addressOf(query, page),
      answerText: dataMessage,
      timeoutText: FAILURE_TEXT,
      // The first page shows its failure in place of the list, so it needs no toast.
      quiet: page === 1,
      read: ({ data }) => CelebrityList.fromJson(data),
      fail: (failure) => ({ ...CelebrityList.fromJson({}), ...errorOf(failure) }),
    });
  },
};

function addressOf({ url, sort, filters }: CelebrityQuery, page: number): string {
  const { path } = readAddress(sort?.url || url);
  const query = new URLSearchParams(
    filters
      ? { sort: sort?.field ?? '', ...valuesByGroup(filters) }
      : { ...parametersOf(url), ...orderOf(sort) },
  );
  query.set('p', String(page));
  return `${AppConfig.staticBaseUrl}${path}?${query}`;
}

const parametersOf = (url: string) => Object.fromEntries(readAddress(url).parameters);

/**
 * The parameters for a sort order. Some orders have an address with parameters, others only a name.
 */
function orderOf({ url, field }: Partial<Sort> = {}): Record<string, string> {
  const said = url ? parametersOf(url) : {};
  const isNamed = Object.keys(said).some((key) => key.includes('sort'));
  return field && !isNamed ? { ...said, sort: field } : said;
}

/** The values of each group as one text, such as "12, 15". */
function valuesByGroup(filters: readonly FilterModel[]): Record<string, string> {
  const groups: Record<string, string> = {};
  for (const { parentId = '', selectedValue = '' } of filters) {
    const before = groups[parentId];
    groups[parentId] = before === undefined ? selectedValue : `${before}, ${selectedValue}`;
  }
  return groups;
}
