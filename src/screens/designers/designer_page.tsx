/*
 * Sets up the designer page: it creates the directory, hands it to the tabs and frames them with
 * the bars. The tabs sit inside the offline cover, while the bottom bar stays outside it.
 */
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { usePageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { whenIdle } from '@/core/utils/idle';
import { OfflineCover } from '@/screens/frame/offline_cover';
import { loadSheets } from '@/screens/sheets/open_sheet';
import { DesignerDirectory } from './designer_directory';
import { DesignerTabs } from './designer_tabs';

/** All designers of the shop, to be searched, filtered and followed. */
export default function DesignerPage({ goHomeOnBack = false }: { goHomeOnBack?: boolean }) {
  const context = usePageContext();
  // Made here, above the tabs, so that the three lists work on one directory rather than on one
  // each.
  const directory = useOwnModel(() => new DesignerDirectory(context));
  usePageLife(() => {
    showInAppMessages('designer_page', 'common_page');
    // Left for idle time so that preloading the next page and the sheets doesn't hold up the
    // drawing of this one.
    whenIdle(() => Promise.all([PLPDesignView.kind.preload(), loadSheets()]));
  });
  return (
    <PageFrame
      title="Designers"
      screenView="Designer Page"
      backToHome={goHomeOnBack}
      showCart
      showNotication
      showWishlist
    >
      <OfflineCover>
        <DesignerTabs directory={directory} />
      </OfflineCover>
      <BottomNavBar />
    </PageFrame>
  );
}
