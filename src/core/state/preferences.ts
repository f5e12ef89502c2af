import { locator } from './registry';
import { Preferences } from '@/platform/preferences';

/** The run's preferences, for code that reads them without waiting. */
export const prefs = (): Preferences => locator.find(Preferences);
