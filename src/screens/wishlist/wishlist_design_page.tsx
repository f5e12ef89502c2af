/*
 * Puts the wishlist into the page's frame, above the bottom bar. The page owns the
 * WishlistProvider and passes it down, so the list and the actions on its tiles change the same
 * products.
 */
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { wishListPageViewed } from '@/shop/listing/click_trackhandler';
import { WishlistItemDesign } from './wishlist_item_design';
import { WishlistProvider } from './wishlist_provider';

/** The shopper's wishlist, from which products can be moved to the bag. */
export default function WishlistDesignPage({ fromDeepLink = false }: { fromDeepLink?: boolean }) {
  const wishlist = useOwnModel(() => new WishlistProvider());
  // Tied to the life of the page, so drawing it again doesn't report another view.
  usePageLife(() => {
    wishListPageViewed();
    showInAppMessages('wishlist_page', 'common_page');
  });
  return (
    <PageFrame
      title="My Wishlist"
      screenView="My Wishlist"
      backToHome={fromDeepLink}
      showCart
      showNotication
    >
      <WishlistItemDesign wishlist={wishlist} />
      <BottomNavBar />
    </PageFrame>
  );
}
