import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { NewAppBar } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { whenIdle } from '@/core/utils/idle';
import { OfflineCover } from '@/screens/frame/offline_cover';
import { loadSheets } from '@/screens/sheets/open_sheet';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { DesignerDirectory } from './designer_directory';
import { DesignerTabs } from './designer_tabs';

/** Everybody whose work the shop sells, to be found by letter or by name, and to be followed. */
export default function DesignerPage({ goHomeOnBack = false }: { goHomeOnBack?: boolean }) {
  const context = usePageContext();
  const directory = useOwnModel(() => new DesignerDirectory(context));
  const back = () => void routeUntillHomeOrBackWillpop(context, goHomeOnBack);
  useBackHandler(back);
  usePageLife(() => {
    void UserTrackingDetails.trackScreen('Designer Page');
    showInAppMessages('designer_page', 'common_page');
    whenIdle(() => Promise.all([PLPDesignView.kind.preload(), loadSheets()]));
  });
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="Designers" showCart showNotication showWishlist onTap={back} />
      <OfflineCover>
        <DesignerTabs directory={directory} />
      </OfflineCover>
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}
