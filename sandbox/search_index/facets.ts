import type { IndexRecord } from '../data/catalogue/answers/index_record';

/** How many of the records have each value of an attribute, the most frequent first. */
export function countValues(
  records: readonly IndexRecord[],
  attribute: string,
  most: number,
): Record<string, number> {
  const counts = new Map<unknown, number>();
  const count = (value: unknown) => counts.set(value, (counts.get(value) ?? 0) + 1);
  for (const record of records) {
    const value = record[attribute];
    if (Array.isArray(value)) value.forEach(count);
    else if (value !== undefined) count(value);
  }
  const byCount = [...counts].toSorted(([, one], [, other]) => other - one);
  return Object.fromEntries(byCount.slice(0, most));
}

/** The span of an attribute that holds numbers. */
export function spanOf(records: readonly IndexRecord[], attribute: string) {
  const values = records.map((record) => record[attribute]).filter(Number.isFinite) as number[];
  if (values.length === 0) return undefined;
  const sum = values.reduce((total, value) => total + value, 0);
  return { min: Math.min(...values), max: Math.max(...values), avg: sum / values.length, sum };
}
