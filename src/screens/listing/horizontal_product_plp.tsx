import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useOwnModel } from '@/core/state/use_model';
import { HoriProductsPLPProv } from './hori_products_plp_prov';
import { ListingBody } from './listing_body';

interface HorizontalProductPlpProps {
  title: string;
  /** The path of the first page. */
  url: string;
}

/** The page that VIEW ALL opens from a row of products on a landing page. */
export default function HorizontalProductPlp({ title, url }: HorizontalProductPlpProps) {
  const listing = useOwnModel(() => new HoriProductsPLPProv(title, url));
  return (
    <PageFrame title={title} showCart showNotication showWishlist>
      <ListingBody listing={listing} />
      <BottomNavBar />
    </PageFrame>
  );
}
