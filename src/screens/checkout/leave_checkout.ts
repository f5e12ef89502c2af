import { useRef } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { CustomPopup } from '@/core/popups/custom_popup';

/**
 * Back on a checkout page: the first time it asks whether to leave, the second time it leaves.
 * `category` names the page in the events.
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
  return leave;
}
