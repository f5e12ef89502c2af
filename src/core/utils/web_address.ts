import { deployment } from '@/platform/deployment';

/** The full address of a page. One without a host is on the shop's site. */
export function webAddress(url: string, base: string = deployment.siteOrigin): string {
  const { protocol, href } = new URL(url, base);
  if (!/^https?:$/.test(protocol)) throw new TypeError(`"${protocol}" leads to no web page`);
  return href;
}

export function webAddressOrNone(url: string, base?: string): string | undefined {
  try {
    return webAddress(url, base);
  } catch {
    return undefined;
  }
}

export const isOfTheSite = (address: string): boolean =>
  new URL(address).origin === new URL(deployment.siteOrigin).origin;
