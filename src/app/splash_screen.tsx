import { useEffect, useRef, useState } from 'react';
import { globalDeepLinkPending } from '@/shop/links/deep_link';
import { deviceMetrics } from '@/core/state/device_metrics';
import { prefs } from '@/core/state/preferences';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { useIsOffline } from '@/core/state/connectivity';
import { cachePagesGlobal } from '@/shop/backend/cache_pages';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { usePageLife } from '@/core/state/use_page_life';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { Icon } from '@/core/widgets/icon';
import { ErrorPage } from '@/screens/frame/error_page';
import { showReviewPopup } from '@/screens/prompts/review_prompt';
import { shellImages } from '@/images/shell';
import { hideKeyBoard } from '@/platform/keyboard';
import { lifecycle } from '@/platform/lifecycle';
import styles from './splash_screen.module.css';
import { fetchAhead } from './fetch_ahead';
import { checkForMaintemce, StartUp } from './start_up';

const RATE_US_AFTER = 30;

/**
 * The first page of every run: it prepares the run behind the logo and chooses what comes next. Back
 * closes the app.
 */
export default function SplashScreen() {
  const context = usePageContext();
  const offline = useIsOffline();
  const [startUp] = useState(() => new StartUp(context));
  const page = useRef<HTMLDivElement>(null);
  useBackHandler(lifecycle.exit);

  const opened = () => {
    globalDeepLinkPending.value = false;
    prefs().set(storedKeys.updateAnswered, false);
    // Until the configured ages are there, every page would count as stale.
    void remoteConfigGlobal.ensureInitialized().then(cachePagesGlobal.removeStalePages);
    showReviewPopup(RATE_US_AFTER);
    void startUp.run();
    hideKeyBoard();
    void UserTrackingDetails.trackScreen('Splash Screen');
  };
  const closed = () => {
    // A shop that is closed would answer with errors, and the page that says so would show them.
    if (!checkForMaintemce()) setTimeout(() => fetchAhead().catch(() => undefined), 2000);
  };
  usePageLife(opened, closed);

  useEffect(() => startUp.connectionChanged(offline), [startUp, offline]);

  useEffect(() => {
    if (page.current) measureDevice(page.current);
  });

  return (
    <div ref={page} className={styles.splash}>
      {offline ? (
        <ErrorPage state="offline" />
      ) : (
        <div className={styles.logo}>
          <Icon src={shellImages.splashVemraLogo} label="Vemra" width="100%" height="100%" />
        </div>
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
