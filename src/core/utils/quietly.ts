import { crashlytics } from '@/platform/services/crashlytics';

/** Runs a step whose result isn't needed. A failure is reported, but never reaches the caller. */
export async function quietly(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    crashlytics.recordError(error);
  }
}
