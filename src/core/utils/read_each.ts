import { crashlytics } from '@/platform/services/crashlytics';

/** Reads each record, and leaves out those that can't be read. */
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
  // One report is enough: usually all have the same problem.
  if (problems.length > 0) crashlytics.recordError(problems[0]);
  return found;
}

const reported = new Set<string>();

/** The same problem may be in each of hundreds of products. */
export function reportOnce(key: string, error: unknown): void {
  if (reported.has(key)) return;
  reported.add(key);
  crashlytics.recordError(error);
}
