import { usePageContext } from '@/core/navigation/navigator/page_context';
import { WebViewContainer } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { remoteConfigGlobal } from '@/core/services/remote_config_vemra';
import { webAddress } from '@/core/web/web_address';
import { CustomImage } from '@/core/widgets/custom_image';
import { TapTarget } from '../block';

const TITLE = 'Vemra Stores';

/** Leads to the shops in town. */
export function StoreEventForm() {
  const context = usePageContext();
  const image = remoteConfigGlobal.getString('store_image');
  if (!image) return null;
  const url = webAddress('/store-locator?view=app');
  return (
    <TapTarget
      label={TITLE}
      onTap={() => void routePushTo(context, WebViewContainer({ url, title: TITLE }))}
    >
      <CustomImage url={image} place={TITLE} />
    </TapTarget>
  );
}
