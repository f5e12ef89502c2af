import { locator } from './registry';
import { Preferences } from '@/platform/preferences';

/** The stored preferences. They are in memory, so reading needs no waiting. */
export const prefs = (): Preferences => locator.find(Preferences);
