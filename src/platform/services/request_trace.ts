import type { FirebasePerformancePlugin } from '@capacitor-firebase/performance';
import { registerPlugin } from '@capacitor/core';

const performance = registerPlugin<FirebasePerformancePlugin>('FirebasePerformance');

const LONGEST_NAME = 100;
const running = new Set<string>();

export interface RequestOutcome {
  httpResponseCode: number | undefined;
  responseContentType: string | undefined;
  responsePayloadSize: number | undefined;
}

/**
 * Measures a request until the returned function is called. The phone knows a running trace by its
 * name alone, so of two requests to one address at a time only the first is measured.
 */
export function traceRequest(
  method: string,
  url: string,
): ((outcome: RequestOutcome) => void) | undefined {
  const traceName = `${method} ${addressPattern(url)}`.slice(0, LONGEST_NAME);
  if (running.has(traceName)) return undefined;
  running.add(traceName);
  tell(performance.startTrace({ traceName }));
  return ({ httpResponseCode, responseContentType, responsePayloadSize: num }) => {
    const attributes = { status: String(httpResponseCode ?? 'none'), type: responseContentType };
    for (const [attribute, value] of Object.entries(attributes)) {
      if (value) tell(performance.putAttribute({ traceName, attribute, value }));
    }
    if (num) tell(performance.putMetric({ traceName, metricName: 'payload_size', num }));
    tell(performance.stopTrace({ traceName }));
    running.delete(traceName);
  };
}

/**
 * Doesn't wait: the phone carries out calls in their order, and a lost measurement does no harm.
 */
const tell = (call: Promise<void>) => void call.catch(() => undefined);

/** The address without ids and search words, so that requests of one kind are measured together. */
function addressPattern(url: string): string {
  return new URL(url, location.href).pathname
    .replace(/(\/search\/).+/, '$1*')
    .replace(/\/(?![a-z]\d\/)[^/]*\d[^/]*/g, '/*');
}
