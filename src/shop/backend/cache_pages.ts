import { prefs } from '@/core/state/preferences';
import { record, text } from '@/core/utils/json_record';
import { localTimeText, minutesSince } from '@/core/utils/local_time';
import type { RemoteConfigKey } from '@/shop/config/remote_config_keys';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';

const LISTING = 'vemracache';

const listing = record({ data: text('data'), logTime: text('logTime') });

/** Keeps answers of the backend, so that a page opens without waiting for the network. */
export const cachePagesGlobal = {
  cacheHomeOtherPage(key: string, body: string): void {
    prefs().set(key, body);
    prefs().set(`${key}LogTime`, localTimeText());
  },

  checkCacheHomePage(key: string): string | undefined {
    const time = prefs().getString(`${key}LogTime`);
    return isFresh(time, 'landing_cache_by') ? prefs().getString(key) : undefined;
  },

  cacheListingPage(key: string, data: string): void {
    prefs().set(LISTING + key, JSON.stringify({ data, logTime: localTimeText() }));
  },

  checkListingPageCache(key: string): string | undefined {
    const stored = prefs().getString(LISTING + key);
    if (!stored || !isFresh(listingTime(stored), 'listing_cache_by')) return undefined;
    return listing.fromJson(JSON.parse(stored)).data;
  },

  /** Removes stale and unreadable listings when the app starts. */
  removeStaleListings(): void {
    for (const key of listingKeys()) {
      const time = listingTime(prefs().getString(key) ?? '');
      if (!isFresh(time, 'listing_cache_by')) prefs().remove(key);
    }
  },

  /** Removes all listings: their keys tell who has asked for what. */
  removeListings(): void {
    for (const key of listingKeys()) prefs().remove(key);
  },
};

const listingKeys = () => prefs().keys.filter((key) => key.includes(LISTING));

function isFresh(time: string | undefined, limitKey: RemoteConfigKey): boolean {
  return time !== undefined && minutesSince(time) <= remoteConfigGlobal.getInt(limitKey);
}

/**
 * Reads only the end of the text, where the time is: parsing dozens of whole listings would delay
 * the start.
 */
function listingTime(stored: string): string | undefined {
  return /"logTime":"([^"]*)"\}$/.exec(stored.slice(-64))?.[1];
}
