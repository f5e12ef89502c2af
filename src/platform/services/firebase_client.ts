import type { FirebaseAnalyticsPlugin } from '@capacitor-firebase/analytics';
import type { FirebaseCrashlyticsPlugin } from '@capacitor-firebase/crashlytics';
import type { FirebaseMessagingPlugin } from '@capacitor-firebase/messaging';
import { registerPlugin } from '@capacitor/core';
import { stackFrames } from './stack_frames';

export { traceRequest } from './request_trace';

/**
 * Registered by name, because the packages' own code would need Firebase's clients for browsers.
 */
export const analytics = registerPlugin<FirebaseAnalyticsPlugin>('FirebaseAnalytics');
export const crashlytics = registerPlugin<FirebaseCrashlyticsPlugin>('FirebaseCrashlytics');
export const messaging = registerPlugin<FirebaseMessagingPlugin>('FirebaseMessaging');

/** Leaves out null values: at the first one the plugin would drop the rest of the event. */
export function logEvent(name: string, parameters: Record<string, unknown>): Promise<void> {
  const text = JSON.stringify(parameters, (_, value: unknown) => value ?? undefined);
  return analytics.logEvent({ name, params: JSON.parse(text) as Record<string, unknown> });
}

export function recordError(error: Error, fatal: boolean): Promise<void> {
  return crashlytics.recordException({
    message: `${error.name}: ${error.message}`,
    stacktrace: stackFrames(error),
    keysAndValues: [{ key: 'fatal', value: fatal, type: 'boolean' }],
  });
}
