import { launchUrl, openCustomTab } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { settings } from '@/platform/settings';
import { diagnostic } from '@/core/utils/writer';

export const encodeQueryParameters = (parameters: Record<string, string>): string =>
  Object.entries(parameters)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

/** The signs that would end a text within an address, or stand for another one. */
const inAddress = (text: string) => text.replaceAll(/[%&#+]/g, encodeURIComponent);

/** The listing of what a search finds; `within` narrows it, for example to a category. */
export function searchUrl(text: string, within: Record<string, string> = {}): string {
  const parameters = Object.entries({ q: text, ...within });
  return `/search?${parameters.map(([key, value]) => `${key}=${inAddress(value)}`).join('&')}`;
}

const sendLink = (phone: string, message: string) =>
  `${settings.messagingSendLink}?phone=${phone}&text=${encodeURIComponent(message)}`;

/** Asks the shop for the price of a product. */
export const whatsappOpenerLink = (phone: string, productPath?: string): string =>
  sendLink(
    phone,
    productPath === undefined
      ? ''
      : `Hello! I would like to know the price of this product \n ${settings.siteOrigin}${productPath}`,
  );

export const customizationRequest = (productPath: string): string =>
  `Hello I would like to customize this product -  \n${settings.siteOrigin}${productPath}`;

export const whatsappOpenerLinkForCustomization = (phone: string, productPath: string): string =>
  sendLink(phone, customizationRequest(productPath));

/**
 * Opens a page in a custom tab, and a mail or a call in the app for it; a shopper is not told when
 * there is none.
 */
export async function launchURLSafariChrome(url: string): Promise<void> {
  try {
    const { protocol, href } = new URL(url, settings.siteOrigin);
    await (/^https?:$/.test(protocol) ? openCustomTab(href) : launchUrl(href));
  } catch (error) {
    crashlytics.recordError(error);
    diagnostic(`No custom tab: ${String(error)}`);
  }
}
