import { currentPlace } from '@/shop/shopper/current_place';
import type { PageContext } from '@/core/navigation/page_context';
import { shopInCountry } from '@/shop/country/shop_in_country';
import { diagnostic } from '@/core/utils/log';

const ASK_AFTER = 1000;

/** Asks once in a run whether to browse in the country where the shopper is. */
export async function checkCountryChange(context: PageContext): Promise<void> {
  if (currentPlace.globalCountryChanged) {
    diagnostic('user has viewed that');
    return;
  }
  const { globalCountryCode, globalIpCountryCode } = currentPlace;
  // After a start without a connection the browsing country is unknown: there is nothing to
  // compare.
  if (!globalCountryCode || globalCountryCode.toLowerCase() === globalIpCountryCode.toLowerCase()) {
    diagnostic('no chnages in country');
    return;
  }
  currentPlace.globalCountryChanged = true;
  await new Promise((resolve) => setTimeout(resolve, ASK_AFTER));
  await ask(context);
}

async function ask(context: PageContext): Promise<void> {
  const { CustomPopup } = await import('@/screens/frame/custom_popup');
  await context.onTop();
  if (!context.mounted) return;
  CustomPopup.popup2Buttons(context, () => void shopInCountry(currentPlace.globalIpCountryId));
}
