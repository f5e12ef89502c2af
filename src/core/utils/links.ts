import { launchUrl, openCustomTab } from '@/platform/browser';
import { crashlytics } from '@/platform/services/crashlytics';
import { settings } from '@/platform/settings';
import { diagnostic } from './writer';

export const encodeQueryParameters = (parameters: Record<string, string>): string =>
  Object.entries(parameters)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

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

export const whatsappOpenerLinkForCustomization = (phone: string, productPath: string): string =>
  sendLink(
    phone,
    `Hello I would like to customize this product -  \n${settings.siteOrigin}${productPath}`,
  );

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
