import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { NewAppBar } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { wishListPageViewed } from '@/shop/listing/click_trackhandler';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { WishlistItemDesign } from './wishlist_item_design';
import { WishlistProvider } from './wishlist_provider';

/** What the shopper has put aside, to be moved to the bag from here. */
export default function WishlistDesignPage({ fromDeepLink = false }: { fromDeepLink?: boolean }) {
  const context = usePageContext();
  const wishlist = useOwnModel(() => new WishlistProvider());
  const back = () => void routeUntillHomeOrBackWillpop(context, fromDeepLink);
  useBackHandler(back);
  usePageLife(() => {
    void UserTrackingDetails.trackScreen('My Wishlist');
    wishListPageViewed();
    showInAppMessages('wishlist_page', 'common_page');
  });
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="My Wishlist" showCart showNotication onTap={back} />
      <WishlistItemDesign wishlist={wishlist} />
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}
