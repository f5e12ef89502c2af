import { launchUrl, openCustomTab } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { deployment } from '@/platform/deployment';
import { diagnostic } from '@/core/utils/log';

export const encodeQueryParameters = (parameters: Record<string, string>): string =>
  Object.entries(parameters)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

/** Encodes only characters with a meaning in an address, such as "&" and "#". */
const inAddress = (text: string) => text.replaceAll(/[%&#+]/g, encodeURIComponent);

/** The address of a search's results. `within` narrows them, for example to a category. */
export function searchUrl(text: string, within: Record<string, string> = {}): string {
  const parameters = Object.entries({ q: text, ...within });
  return `/search?${parameters.map(([key, value]) => `${key}=${inAddress(value)}`).join('&')}`;
}

const sendLink = (phone: string, message: string) =>
  `${deployment.messagingSendLink}?phone=${phone}&text=${encodeURIComponent(message)}`;

/** A chat link with a question to the shop about a product's price. */
export const whatsappOpenerLink = (phone: string, productPath?: string): string =>
  sendLink(
    phone,
    productPath === undefined
      ? ''
      : `Hello! I would like to know the price of this product \n ${deployment.siteOrigin}${productPath}`,
  );

export const customizationRequest = (productPath: string): string =>
  `Hello I would like to customize this product -  \n${deployment.siteOrigin}${productPath}`;

export const whatsappOpenerLinkForCustomization = (phone: string, productPath: string): string =>
  sendLink(phone, customizationRequest(productPath));

/**
 * Opens a page in a custom tab, and a mail or a call in the app for it. If the phone has no such
 * app, nothing happens.
 */
export async function launchURLSafariChrome(url: string): Promise<void> {
  try {
    const { protocol, href } = new URL(url, deployment.siteOrigin);
    await (/^https?:$/.test(protocol) ? openCustomTab(href) : launchUrl(href));
  } catch (error) {
    crashlytics.recordError(error);
    diagnostic(`No custom tab: ${String(error)}`);
  }
}
