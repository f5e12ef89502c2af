import { prefs } from '@/core/state/preferences';
import { storedKeys } from '@/shop/shopper/stored_keys';

/**
 * A list of texts such as "home 1 1.5": the name of a place, and width divided by height of its
 * last picture. The latest come last.
 */
const KEY = storedKeys.pictureRatios;
const PLACES = 100;

const all = (): string[] => prefs().getStringList(KEY) ?? [];
const isOf = (place: string) => (entry: string) => entry.slice(0, entry.lastIndexOf(' ')) === place;

/** The ratio of the picture that was last shown at the place. */
export function lastRatio(place: string): number | undefined {
  const entry = all().find(isOf(place));
  return (entry && Number(entry.slice(place.length))) || undefined;
}

export function rememberRatio(place: string, ratio: number): void {
  const entry = `${place} ${ratio.toFixed(3)}`;
  const known = all();
  if (known.includes(entry)) return;
  const others = known.filter((other) => !isOf(place)(other));
  prefs().set(KEY, [...others, entry].slice(-PLACES));
}
