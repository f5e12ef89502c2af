import { crashlytics } from '@/platform/services/crashlytics';

/** What is read of each; one that can't be read is left out, and doesn't take the others with it. */
export function readEach<T, R>(records: readonly T[], read: (record: T) => R): R[] {
  const problems: unknown[] = [];
  const found = records.flatMap((record) => {
    try {
      return [read(record)];
    } catch (error) {
      problems.push(error);
      return [];
    }
  });
  // What is wrong with one is mostly wrong with many.
  if (problems.length > 0) crashlytics.recordError(problems[0]);
  return found;
}
