import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { OfflineCover } from '@/screens/frame/offline_cover';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import type { PDPPageProps } from '@/shop/navigation/pages';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { AddToBagBar } from './buy/add_to_bag_bar';
import { PdpAppBar } from './pdp_app_bar';
import { PdpBody } from './pdp_body';
import { PdpModelsProvider, useOwnPdpModels } from './pdp_models';

/** One product, and all that it takes to buy it. */
export default function PDPPage(props: PDPPageProps) {
  const { url, routeUntilHome = false } = props;
  const context = usePageContext();
  const models = useOwnPdpModels(props);
  const back = () => void routeUntillHomeOrBackWillpop(context, routeUntilHome);
  useBackHandler(back);
  usePageLife(() => {
    void UserTrackingDetails.trackScreen('Product Page', {
      title: url,
      id: url.split('/').at(-1),
    });
    showInAppMessages('pdp_page', 'common_page');
  });
  return (
    <PdpModelsProvider value={models}>
      <SafeAreaContBottomBar>
        <PdpAppBar onBack={back} />
        <OfflineCover>
          <PdpBody />
          <AddToBagBar />
        </OfflineCover>
        <BottomNavBar />
      </SafeAreaContBottomBar>
    </PdpModelsProvider>
  );
}
