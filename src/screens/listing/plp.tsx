import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { NewAppBar } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { PLPProvider } from './plp_provider';
import { ListingBody } from './listing_body';
import { PlpCards } from './plp_cards';
import { RefineWidget } from './refine_widget';

interface PLPDesignViewProps {
  name: string;
  /** As on the shop's web site. */
  url: string;
  routeUntilHome?: boolean;
}

/** The products that a link names. */
export default function PLPDesignView({ name, url, routeUntilHome = false }: PLPDesignViewProps) {
  const context = usePageContext();
  const listing = useOwnModel(() => new PLPProvider(name, url));
  const cards = useModel(listing, ({ plpCards }) => plpCards);
  const hasFacets = useModel(listing, ({ facets }) => facets.length > 0);
  const back = () => void routeUntillHomeOrBackWillpop(context, routeUntilHome);
  useBackHandler(back);
  usePageLife(() => {
    void UserTrackingDetails.trackScreen(name, { pageNo: 1 });
    showInAppMessages('plp_page', 'common_page');
  });
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title={name} showCart showNotication showWishlist onTap={back} />
      <ListingBody
        listing={listing}
        top={cards.length > 0 && <PlpCards cards={cards} />}
        refine={hasFacets && <RefineWidget listing={listing} />}
      />
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}
