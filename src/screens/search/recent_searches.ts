/*
 * Keeps the recent searches in the preferences as JSON texts. No copy is held here: each read
 * parses the stored list, and `saved` tells `useSearchHistory` when to read again.
 */
import { prefs } from '@/core/state/preferences';
import { ChangeNotifier } from '@/core/state/change_notifier';
import { useModel } from '@/core/state/use_model';
import { readEach } from '@/core/utils/read_each';
import { shopperForgotten } from '@/shop/account/forget_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { SearchItem } from './search_item';

const KEY = storedKeys.searches;

const saved = new ChangeNotifier();
shopperForgotten.addListener(() => saved.notifyListeners());

/** The oldest first, as they are stored. */
const stored = (): SearchItem[] =>
  readEach(prefs().getStringList(KEY) ?? [], (entry) => SearchItem.fromJson(JSON.parse(entry)));

export function saveSearch(item: SearchItem): void {
  // Taking out the same name first moves a repeated search to the end, which is the latest.
  // Entries that can't be read vanish from the store with this save.
  const others = stored().filter(({ name }) => name !== item.name);
  const entries = [...others, item].map((one) => JSON.stringify(SearchItem.toJson(one)));
  // Must come before the notification, since listeners read the store.
  prefs().set(KEY, entries);
  saved.notifyListeners();
}

/** The latest first. */
export const getSearchHistory = (): SearchItem[] => stored().reverse();

export const useSearchHistory = (): SearchItem[] => useModel(saved, getSearchHistory);
