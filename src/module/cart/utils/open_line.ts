import type { ModelList } from '@/core/models/product/model_list';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { PDPPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { noPDPCrash } from '@/core/utils/no_pdp_crash';

/** Opens the page of a product that is in the bag. */
export function openLine(context: PageContext, { url, image }: ModelList): void {
  if (url) void routePushTo(context, PDPPage({ url, imageUrl: image }));
  else noPDPCrash();
}
