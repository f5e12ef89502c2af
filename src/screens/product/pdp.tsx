/*
 * Creates the models of one product page, provides them to the parts and lays these out. The parts
 * reach the models through usePdp, which throws outside PdpModelsProvider, so they must stay
 * inside it. The app bar and the bottom navigation stand outside OfflineCover, which wraps only
 * the content and the buy bar.
 */
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { OfflineCover } from '@/screens/frame/offline_cover';
import { ShoppingBagPage, type PDPPageProps } from '@/shop/navigation/pages';
import { usePageLife } from '@/core/state/use_page_life';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { whenIdle } from '@/core/utils/idle';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { AddToBagBar } from './buy/add_to_bag_bar';
import { PdpAppBar } from './pdp_app_bar';
import { PdpBody } from './pdp_body';
import { PdpModelsProvider, useOwnPdpModels } from './pdp_models';

/** The page of one product, on which it can be bought. */
export default function PDPPage(props: PDPPageProps) {
  const { url, routeUntilHome = false } = props;
  const models = useOwnPdpModels(props);
  // The id is the last part of the address: '/noor/saree/9' gives '9'.
  useScreenView('Product Page', { title: url, id: url.split('/').at(-1) });
  usePageLife(() => {
    showInAppMessages('pdp_page', 'common_page');
    // The bag is a likely next page; its preload waits for an idle moment so that it doesn't
    // compete with drawing this one.
    whenIdle(() => ShoppingBagPage.kind.preload());
  });
  return (
    <PdpModelsProvider value={models}>
      <SafeAreaContBottomBar>
        <PdpAppBar backToHome={routeUntilHome} />
        <OfflineCover>
          <PdpBody />
          <AddToBagBar />
        </OfflineCover>
        <BottomNavBar />
      </SafeAreaContBottomBar>
    </PdpModelsProvider>
  );
}
