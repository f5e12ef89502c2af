import type { ModelList } from '@/shop/product/model_list';
import type { PageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';

/** Opens the page of a product that is in the bag. */
export function openLine(context: PageContext, { url, image }: ModelList): void {
  if (url) void routePushTo(context, PDPPage({ url, imageUrl: image }));
  else noPDPCrash();
}
