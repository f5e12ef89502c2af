import { SupportDetails } from '@/core/services/session_details';
import { PdpTracking } from '@/core/tracking/pdp_tracking';
import { whatsappOpenerLink } from '@/core/utils/links';
import { launchUrl } from '@/platform/browser';
import type { PdpModels } from '../pdp_models';

/** Asks the shop on WhatsApp what the product costs. */
export function priceOnReqCall({ provider, sizeSelection, page }: PdpModels): void {
  const { productDetail } = provider;
  const size = sizeSelection.selectedSize ?? sizeSelection.sizes[0];
  new PdpTracking().productPriceOnRequest(productDetail, size, { querrYReq: page.attachQueryId });
  const phone = new URL(new SupportDetails().getWhatsAppDetails()).searchParams.get('phone');
  if (phone) void launchUrl(whatsappOpenerLink(phone, productDetail?.data?.url ?? page.url));
}
