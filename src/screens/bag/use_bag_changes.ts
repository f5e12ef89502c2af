import { useEffect } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';

/** For a page that shows the bag: loads it again if it was changed on a page that lay above. */
export function useBagChanges(): void {
  const context = usePageContext();
  useEffect(() => {
    const { navigator } = context;
    const bag = appModel(ShoppingBagProv);
    let isCovered = false;
    return navigator.addListener(() => {
      const wasCovered = isCovered;
      isCovered = navigator.currentPage !== context;
      const hasReturned = wasCovered && !isCovered;
      if (hasReturned && bag.isOutdated && !bag.isWaiting) void bag.reprice();
    });
  }, [context]);
}
