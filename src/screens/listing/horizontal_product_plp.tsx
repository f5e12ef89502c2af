import { NewAppBar } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { HoriProductsPLPProv } from './hori_products_plp_prov';
import { ListingBody } from './listing_body';

interface HorizontalProductPlpProps {
  title: string;
  /** The path of the first page. */
  url: string;
}

/** All products of a landing page's row. */
export default function HorizontalProductPlp({ title, url }: HorizontalProductPlpProps) {
  const context = usePageContext();
  const listing = useOwnModel(() => new HoriProductsPLPProv(title, url));
  const back = () => void routeUntillHomeOrBackWillpop(context, false);
  useBackHandler(back);
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title={title} showCart showNotication showWishlist onTap={back} />
      <ListingBody listing={listing} />
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}
