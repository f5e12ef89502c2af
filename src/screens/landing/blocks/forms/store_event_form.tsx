/*
 * Shows a banner with a picture named in the remote config, and opens the store locator on a tap.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { sitePage } from '@/shop/navigation/site_pages';
import { CustomImage } from '@/screens/frame/custom_image';
import { TapTarget } from '../block';

const TITLE = 'Vemra Stores';

/** A banner that leads to the shop's stores. */
export function StoreEventForm() {
  // Stays above the early return, since React needs the same hooks in each render.
  const context = usePageContext();
  const image = remoteConfigGlobal.getString('store_image');
  // Without a configured picture the block takes no room at all.
  if (!image) return null;
  return (
    <TapTarget onTap={() => void routePushTo(context, sitePage(TITLE, '/store-locator'))}>
      <CustomImage url={image} place={TITLE} alt={TITLE} />
    </TapTarget>
  );
}
