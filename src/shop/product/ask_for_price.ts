import { whatsappOpenerLink } from '@/shop/links/links';
import { launchUrl } from '@/platform/browser';
import { SupportDetails } from '@/shop/shopper/session_details';

/** Asks the shop on WhatsApp what a product costs. */
export const askForPrice = (productPath: string | undefined): void =>
  openChat((phone) => whatsappOpenerLink(phone, productPath));

/** Opens a chat with the shop. If the support link has no phone number, it is opened unchanged. */
export function openChat(linkTo: (phone: string) => string): void {
  const link = SupportDetails.chat().link;
  const phone = new URL(link).searchParams.get('phone');
  void launchUrl(phone ? linkTo(phone) : link);
}
