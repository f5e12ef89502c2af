import { showInAppMessages } from '@/core/engagement/engagement_service';
import { NewAppBar } from '@/core/navigation/app_bar';
import { BottomNavBar } from '@/core/navigation/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/navigator/page_context';
import { routeUntillHomeOrBackWillpop } from '@/core/navigation/router';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { DesignerDirectory } from './designer_directory';
import { DesignerTabs } from './designer_tabs';

/** Everybody whose work the shop sells, to be found by letter or by name, and to be followed. */
export default function DesignerPage({ goHomeOnBack = false }: { goHomeOnBack?: boolean }) {
  const context = usePageContext();
  const directory = useOwnModel(() => new DesignerDirectory(context));
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  const back = () => void routeUntillHomeOrBackWillpop(context, goHomeOnBack);
  useBackHandler(back);
  usePageLife(() => {
    void new UserTrackingDetails().trackScreen('Designer Page');
    showInAppMessages('designer_page', 'common_page');
  });
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="Designers" showCart showNotication showWishlist onTap={back} />
      {isOffline ? (
        <ErrorPage message="You are offline." />
      ) : (
        <DesignerTabs directory={directory} />
      )}
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}
