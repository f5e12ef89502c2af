/*
 * Passes the window's uncaught errors and unhandled rejections to the current reporter. The
 * listeners are set as the module loads, but report does nothing until one of the exported
 * functions replaces it. The later call wins, so an error goes to one service, not both.
 */
import { readDiagnostics } from '@/core/utils/log';
import { crashlytics } from '@/platform/services/crashlytics';
import { newRelic } from '@/platform/services/new_relic';
import { deployment } from '@/platform/deployment';

const harmlessPictureErrors = [
  'no host specified in uri',
  'connection closed while receiving data',
];

/** Whether an error is fatal: a picture that could not be loaded is not. */
function avoidExceptions(summary: string, library: string): boolean {
  // Errors from elsewhere are fatal at once; a picture's error is not if its text, in any case of
  // letters, contains a listed phrase.
  if (!library.toLowerCase().includes('image resource service')) return true;
  const text = summary.toLowerCase();
  return !harmlessPictureErrors.some((harmless) => text.includes(harmless));
}

type Report = (error: unknown) => void;
let report: Report = () => undefined;

// Some error events carry only a message and no error object.
window.addEventListener('error', (event) => report(event.error ?? event.message));
window.addEventListener('unhandledrejection', (event) => report(event.reason));

export function reportErrorsToCrashlytics(): void {
  report = (error) =>
    crashlytics.recordError(error, { fatal: avoidExceptions(String(error), libraryOf(error)) });
}

/**
 * Browsers reject with an EncodingError when a picture can't be decoded.
 */
const libraryOf = (error: unknown): string =>
  error instanceof DOMException && error.name === 'EncodingError' ? 'image resource service' : '';

const features = [
  'analyticsEvents',
  'crashReporting',
  'interactionTracing',
  'networkRequests',
  'networkErrors',
  'httpResponseBodyCapture',
  'logging',
  'webViewInstrumentation',
  'printStatementsAsEvents',
  'httpInstrumentation',
];

/** Sends uncaught errors and diagnostic lines to the monitoring agent from now on. */
export async function startMonitoring(): Promise<void> {
  readDiagnostics((message) => newRelic.recordCustomEvent('Diagnostic', { message }));
  report = (error) => newRelic.recordError(error, { fatal: true });
  await newRelic.start(
    deployment.newRelicToken,
    Object.fromEntries(features.map((feature) => [feature, true])),
  );
}
