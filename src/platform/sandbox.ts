/** Through this channel the sandbox's pages, open in other tabs, watch and steer the app. */
export const sandboxChannel =
  __SANDBOX__ && typeof BroadcastChannel !== 'undefined'
    ? new BroadcastChannel('vemra-events')
    : undefined;

/**
 * A parameter of the address that started the app, such as "?link=…". A release ignores them all.
 */
export function sandboxParameter(name: string): string | undefined {
  if (!__SANDBOX__) return undefined;
  return new URLSearchParams(location.search).get(name) ?? undefined;
}
