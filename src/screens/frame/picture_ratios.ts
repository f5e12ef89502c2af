import { prefs } from '@/core/state/preferences';

/** Texts of a place, a blank and the width to height of what it showed; the latest come last. */
const KEY = 'pictureRatios';
const PLACES = 100;

const all = (): string[] => prefs().getStringList(KEY) ?? [];
const isOf = (place: string) => (entry: string) => entry.slice(0, entry.lastIndexOf(' ')) === place;

/** Of the picture that was last shown there. */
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
