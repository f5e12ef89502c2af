/** Resolves once the app has nothing urgent to do, or after `atMost` milliseconds. */
export function idle(atMost?: number): Promise<unknown> {
  return new Promise((resolve) => requestIdleCallback(resolve, { timeout: atMost }));
}

/** Fetches what is likely to be needed next, once there is nothing urgent to do. */
export function whenIdle(fetch: () => Promise<unknown>): void {
  void idle()
    .then(fetch)
    .catch(() => undefined);
}
