import type { PageContext } from '@/core/navigation/page_context';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { deployment } from '@/platform/deployment';

/** Shown to shoppers whose orders the shop doesn't take through the app. */
export function tellHowToOrder(context: PageContext): void {
  const { supportEmail, supportWhatsapp } = deployment;
  const ways = `sending an email to ${supportEmail} or by messaging us on WhatsApp at ${supportWhatsapp}`;
  const note = `You can get in touch with us to make an order by ${ways}`;
  CustomPopup.popup1Button(context, 'Note:', [note], 120);
}
