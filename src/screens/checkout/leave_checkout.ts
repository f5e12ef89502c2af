import { useRef } from 'react';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { CustomPopup } from '@/core/popups/custom_popup';

/**
 * The first back on a page of checkout asks whether to leave, the next one leaves. The returned
 * routine is for the arrow in the page's bar; `category` names the page where it is told.
 */
export function useLeaveCheckout(category: string): () => void {
  const page = usePageContext();
  const asked = useRef(false);
  const leave = () => {
    if (asked.current) return page.close();
    asked.current = true;
    CustomPopup.leaveCheckoutPop(
      page,
      (popup) => {
        track('Leave Checkout', category, 'Leave Checkout');
        popup.close();
        page.close();
      },
      (popup) => {
        track('Leave Checkout', category, 'Stay In Checkout');
        popup.close();
      },
    );
  };
  useBackHandler(leave);
  return leave;
}
