import { prefs } from '@/core/state/preferences';
import { record, text } from '@/core/utils/json_record';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import type { RemoteConfigKey } from '@/shop/config/remote_config_keys';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { storedKeys } from '@/shop/shopper/stored_keys';

const LISTING = storedKeys.listing;

const listing = record({ data: text('data'), logTime: text('logTime') });

/** Ends the key of the time when a landing page was stored. */
const LOG_TIME = 'LogTime';

/** Every start reads all that is stored, so only the latest listings are kept. */
const MOST_LISTINGS = 20;

/** Keeps answers of the backend, so that a page opens without waiting for the network. */
export const cachePagesGlobal = {
  cacheHomeOtherPage(key: string, body: string): void {
    prefs().set(key, body);
    prefs().set(key + LOG_TIME, localTimeText());
  },

  checkCacheHomePage(key: string): string | undefined {
    const time = prefs().getString(key + LOG_TIME);
    return isFresh(time, 'landing_cache_by') ? prefs().getString(key) : undefined;
  },

  cacheListingPage(key: string, data: string): void {
    prefs().set(LISTING + key, JSON.stringify({ data, logTime: localTimeText() }));
    for (const old of listingKeys().slice(0, -MOST_LISTINGS)) prefs().remove(old);
  },

  checkListingPageCache(key: string): string | undefined {
    const stored = prefs().getString(LISTING + key);
    if (!stored || !isFresh(listingTime(LISTING + key), 'listing_cache_by')) return undefined;
    return listing.fromJson(JSON.parse(stored)).data;
  },

  /** Removes stale and unreadable pages when the app starts. */
  removeStalePages(): void {
    for (const key of prefs().keys.filter((one) => one.endsWith(LOG_TIME))) {
      if (isFresh(prefs().getString(key), 'landing_cache_by')) continue;
      prefs().remove(key);
      prefs().remove(key.slice(0, -LOG_TIME.length));
    }
    for (const key of listingKeys()) {
      if (!isFresh(listingTime(key), 'listing_cache_by')) prefs().remove(key);
    }
  },
};

/** The latest comes last. */
const listingKeys = () =>
  prefs()
    .keys.filter((key) => key.includes(LISTING))
    .toSorted((one, other) => listingTime(one).localeCompare(listingTime(other)));

function isFresh(time: string | undefined, limitKey: RemoteConfigKey): boolean {
  return time !== undefined && minutesSince(time) <= remoteConfigGlobal.getInt(limitKey);
}

/**
 * Reads only the end of the text, where the time is: parsing dozens of whole listings would delay
 * the start.
 */
function listingTime(key: string): string {
  const end = prefs().getString(key)?.slice(-64) ?? '';
  return /"logTime":"([^"]*)"\}$/.exec(end)?.[1] ?? '';
}
