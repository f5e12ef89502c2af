/** Resolves once the app has nothing urgent to do, or after `atMost` milliseconds. */
export function idle(atMost?: number): Promise<unknown> {
  return new Promise((resolve) => requestIdleCallback(resolve, { timeout: atMost }));
}
