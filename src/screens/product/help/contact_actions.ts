/*
 * Builds the links for calling, chatting and mailing, and opens the chosen one after reporting its
 * event. Links are functions, so the support details are read at the tap and not when the module
 * loads.
 */
import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { SupportDetails } from '@/shop/shopper/session_details';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { productImages } from '@/images/product';
import { launchUrl } from '@/platform/browser';
import { deployment } from '@/platform/deployment';

type Product = ProductItemDetailModel | undefined;

/** A link to a chat with the shop, with a message that names the product. */
function chatLink(product: Product): string {
  const link = new URL(SupportDetails.chat().link);
  const url = product?.data?.url;
  if (url) {
    // A missing or empty text is filtered out, so no stray dash remains. The text "Hello" and the
    // path "/dress" give "Hello - " followed by the site's origin and "/dress".
    const words = [link.searchParams.get('text'), deployment.siteOrigin + url];
    link.searchParams.set('text', words.filter(Boolean).join(' - '));
  }
  return link.href;
}

/** The ways to ask the shop about a product. */
export const contactActions = [
  {
    caption: 'Call Us',
    icon: productImages.pdpPhoneCall,
    event: 'Need Help Phone Clicked',
    // Without call details, the phone dials the deployment's support number instead.
    link: () => SupportDetails.call()?.link ?? `tel:${deployment.supportWhatsapp}`,
  },
  {
    caption: 'Chat with us',
    icon: productImages.pdpWhatsapp,
    event: 'Need Help WhatsApp Clicked',
    link: chatLink,
  },
  {
    caption: 'Mail us',
    icon: productImages.pdpMail,
    event: 'Need Help Mail Clicked',
    link: () => SupportDetails.mail().link,
  },
] as const;

export function contact(product: Product, { event, link }: (typeof contactActions)[number]): void {
  PdpTracking.commonProductCall(product, event);
  void launchUrl(link(product));
}
