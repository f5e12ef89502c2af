import { useRef } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { CustomPopup } from '@/screens/frame/custom_popup';

/**
 * Back on a checkout page: asks whether to leave until the shopper has answered, and then leaves.
 * `category` names the page in the events.
 */
export function useLeaveCheckout(category: string): () => void {
  const page = usePageContext();
  const hasAnswered = useRef(false);
  const leave = () => {
    if (hasAnswered.current) return page.close();
    CustomPopup.leaveCheckoutPop(
      page,
      (popup) => {
        track('Leave Checkout', category, 'Leave Checkout');
        popup.close();
        page.close();
      },
      (popup) => {
        track('Leave Checkout', category, 'Stay In Checkout');
        hasAnswered.current = true;
        popup.close();
      },
    );
  };
  return leave;
}
