import { useEffect, useRef } from 'react';
import { deviceMetrics, globalData } from '@/core/global/global_data';
import { prefs } from '@/core/global/preferences';
import { usePageContext } from '@/core/navigation/page_context';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import { cachePagesGlobal } from '@/core/services/cache_pages';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { ErrorPage } from '@/core/widgets/error_page';
import { showReviewPopup } from '@/core/widgets/review_prompt';
import { shellImages } from '@/images/shell';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './splash_screen.module.css';
import { StartUp } from './start_up';

const RATE_US_AFTER = 30;

/** The first page of every run: it prepares the run behind the logo and chooses what comes next. */
export default function SplashScreen() {
  const context = usePageContext();
  const connectivity = useConnectivity();
  const offline = connectivity === ConnectivityStatus.Offline;
  const startUp = useRef<StartUp>(undefined);
  const page = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (startUp.current) return;
    startUp.current = new StartUp(context);
    globalData.globalDeepLinkPending = false;
    prefs().set('isUpdateChecked', false);
    cachePagesGlobal.removeStaleListings();
    showReviewPopup(RATE_US_AFTER);
    void startUp.current.run();
    hideKeyBoard();
    globalData.callFromParent = false;
    globalData.previousScreen = '';
    void new UserTrackingDetails().trackScreen('Splash Screen');
  }, [context]);

  useEffect(() => {
    startUp.current?.connectionChanged(offline);
  }, [offline]);

  useEffect(() => {
    if (page.current) measureDevice(page.current);
  });

  return (
    <div ref={page} className={styles.splash}>
      {offline ? (
        <ErrorPage message="You are offline." />
      ) : (
        <img className={styles.logo} src={shellImages.splashVemraLogo} alt="Vemra" />
      )}
    </div>
  );
}

function measureDevice(page: HTMLElement): void {
  const style = getComputedStyle(page);
  deviceMetrics.deviceWidth = page.offsetWidth;
  deviceMetrics.deviceHeight = page.offsetHeight;
  deviceMetrics.deviceHeadPad = Number.parseFloat(style.paddingTop) || 0;
  deviceMetrics.deviceBottomPad = Number.parseFloat(style.paddingBottom) || 0;
}
