/*
 * Builds the listing page for a web address: it creates the PLPProvider, and ListingBody loads and
 * draws it. This component adds what only such listings have, the cards above the products and the
 * refine control.
 */
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { PLPProvider } from './plp_provider';
import { ListingBody } from './listing_body';
import { PlpCards } from './plp_cards';
import { RefineWidget } from './refine_widget';

interface PLPDesignViewProps {
  name: string;
  /** The page's address on the shop's web site. */
  url: string;
  routeUntilHome?: boolean;
}

/** The product listing that an address of the shop's web site stands for. */
export default function PLPDesignView({ name, url, routeUntilHome = false }: PLPDesignViewProps) {
  const listing = useOwnModel(() => new PLPProvider(name, url));
  // Only the cards are selected here, so other changes of the listing needn't redraw the frame or
  // make a new `top`, which would undo the memo in ListingBody.
  const cards = useModel(listing, ({ plpCards }) => plpCards);
  // A boolean stays equal when a new answer brings another list of facets.
  const hasFacets = useModel(listing, ({ facets }) => facets.length > 0);
  useScreenView(name, { pageNo: 1 });
  usePageLife(() => showInAppMessages('plp_page', 'common_page'));
  return (
    <PageFrame title={name} backToHome={routeUntilHome} showCart showNotication showWishlist>
      <ListingBody
        listing={listing}
        top={cards.length > 0 && <PlpCards cards={cards} />}
        refine={hasFacets && <RefineWidget listing={listing} />}
      />
      <BottomNavBar />
    </PageFrame>
  );
}
