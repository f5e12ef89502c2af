/*
 * Sends a request and records how it went: as a performance metric, as a printed line and, for an
 * error status, as a tracking event. The metric starts before the headers are built and stops
 * however the request ends. An answer of 4xx or 5xx is still returned, so callers must check the
 * status themselves; only a failure to get an answer throws.
 */
import { track } from '@/shop/tracking/track';
import { headerPrint } from '@/shop/config/header_print';
import { expiry } from '@/platform/expiry';
import { HttpMetric } from '@/platform/services/firebase_performance';
import { maskedUrl } from './masked_url';

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** In milliseconds. A request may set another limit. */
export const REQUEST_LIMIT = 50_000;

export interface HttpRequest {
  method: HttpMethod;
  url: string;
  headers?: Record<string, string>;
  body?: string | FormData;
  /** In milliseconds. */
  limit?: number;
}

/** Sends one request under the time limit, measures it and reports an answer of 4xx or 5xx. */
export async function meteredRequest(
  { method, url, body, limit = REQUEST_LIMIT }: HttpRequest,
  buildHeaders: () => Promise<Record<string, string> | undefined>,
): Promise<Response> {
  const metric = new HttpMetric(maskedUrl(url), method);
  await metric.start();
  try {
    const headers = await buildHeaders();
    // The limit starts only now, so time spent on building the headers, such as fetching a token,
    // doesn't count against it.
    const signal = AbortSignal.timeout(limit);
    const request = fetch(url, { method, headers, body, cache: 'no-store', signal });
    const answer = await Promise.race([request, expiry(signal)]);
    headerPrint(`${method} ${maskedUrl(url)} : ${answer.status}`);
    event4xx5xx(answer, method, url);
    // A missing length gives Number(null), which is 0, and an unreadable one NaN; both become
    // undefined.
    metric.responsePayloadSize = Number(answer.headers.get('Content-Length')) || undefined;
    metric.responseContentType = answer.headers.get('Content-Type') ?? undefined;
    metric.httpResponseCode = answer.status;
    return answer;
  } finally {
    await metric.stop();
  }
}

function event4xx5xx(answer: Response, method: HttpMethod, url: string): void {
  const { status } = answer;
  if (status < 400 || status > 599) return;
  // A relative URL needs the page's address as its base. Only the path is reported, without the
  // query.
  const properties = {
    url: new URL(maskedUrl(url), location.href).pathname,
    http_status: status,
    connection: answer.headers.get('Connection') !== 'close',
    method,
    type: status === 429 ? '429' : status < 500 ? '4xx' : '5xx',
  } as const;
  // A 429 has its own event; a 404 and a 503 share the other one and differ in type.
  const event = status === 429 ? 'track_http_status' : 'track_http_non_429_status';
  track(event, `HTTP ${status} status`, answer.statusText, properties);
}

export function isTimeout(error: unknown): boolean {
  // AbortSignal.timeout aborts with this name, whereas an abort by hand has the name AbortError.
  return error instanceof DOMException && error.name === 'TimeoutError';
}
