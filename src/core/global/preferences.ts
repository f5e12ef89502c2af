import { Preferences } from '@/platform/preferences';
import { locator } from '@/core/state/registry';

/** The run's preferences, for code that reads them without waiting. */
export const prefs = (): Preferences => locator.find(Preferences);
