/*
 * Opens a chat or a mail in which the shopper asks for a customized product. The product's path is
 * optional, and an empty text takes its place.
 */
import {
  customizationRequest,
  encodeQueryParameters,
  whatsappOpenerLinkForCustomization,
} from '@/shop/links/links';
import { launchUrl } from '@/platform/browser';
import { openChat } from '../ask_for_price';
import { SupportDetails } from '@/shop/shopper/session_details';

export const chatOnCustomization = (productPath = ''): void =>
  openChat((phone) => whatsappOpenerLinkForCustomization(phone, productPath));

export function mailOnCustomization(productPath = ''): void {
  const mail = { subject: 'Customize Product', body: customizationRequest(productPath) };
  // The subject and body are encoded because they travel in the link's query.
  void launchUrl(`${SupportDetails.mail().link}?${encodeQueryParameters(mail)}`);
}
