/*
 * Compares the fees in the bag's price rows with those last noted, and shows a toast two seconds
 * after they change. The noted fees are kept on the shipping model and not in the hook, so coming
 * back to the page with the same model and fees doesn't repeat the toast.
 */
import { useEffect, useRef } from 'react';
import { usePageLife } from '@/core/state/use_page_life';
import { customSnackBar } from '@/core/popups/toast';
import type { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import type { ShippingProv } from '@/screens/addresses/shipping_bag_provider';

const PAUSE = 2000;
const NO_FEES = '0 0';

/** Tells the shopper when shipping or taxes have changed: the second and third price row. */
export function useFeesNotice(bag: ShoppingBagProv, shipping: ShippingProv): void {
  const notice = useRef<ReturnType<typeof setTimeout>>(undefined);
  const rows = bag.answer?.data?.priceBreakdown?.slice(1, 3) ?? [];
  // Without any rows the joined text is empty and counts as no fees, like two rows of '0'.
  const fees = rows.map(({ amount = '0' }) => amount).join(' ') || NO_FEES;
  const isKnown = !bag.isWaiting;
  useEffect(() => {
    if (!isKnown || fees === shipping.feesTold) return;
    shipping.feesTold = fees;
    // A newer change replaces the pending toast, and fees that fall back to zero cancel it.
    clearTimeout(notice.current);
    if (fees === NO_FEES) return;
    notice.current = setTimeout(
      () => customSnackBar('Shipping fee and Taxes added based on your shipping address'),
      PAUSE,
    );
  }, [shipping, fees, isKnown]);
  usePageLife(
    () => undefined,
    () => clearTimeout(notice.current),
  );
}
