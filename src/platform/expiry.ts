/**
 * Fails when the signal's time is up. For what takes no signal, or ignores it: on a phone, a native
 * HTTP client replaces `fetch`.
 */
export function expiry(signal: AbortSignal): Promise<never> {
  return new Promise((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason as Error));
  });
}
