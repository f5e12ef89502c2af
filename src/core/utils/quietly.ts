import { crashlytics } from '@/platform/services/crashlytics';

/** Runs what nobody waits for: a failure is reported and never reaches the caller. */
export async function quietly(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    crashlytics.recordError(error);
  }
}
