/*
 * Greets the shopper with a stored picture, header and text, and replaces itself with the sign-in
 * or registration page when a button is tapped. While the phone is offline an error page is drawn
 * instead, but the hooks keep running. One of them watches the connection and can send the shopper
 * back to the splash screen.
 */
import { useEffect, useRef, useState } from 'react';
import { globalSessionOpen } from '@/shop/account/session';
import { prefs } from '@/core/state/preferences';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { PageTitle } from '@/core/navigation/page_title';
import type { PageValue } from '@/core/navigation/page_value';
import { SignUp, SingInPage, SplashScreen } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { ConnectivityStatus, useConnectivity } from '@/core/state/connectivity';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { storedKeys } from '@/shop/shopper/stored_keys';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { CustomImage } from '@/screens/frame/custom_image';
import { lifecycle } from '@/platform/lifecycle';
import { ErrorPage } from '@/screens/frame/error_page';
import styles from './start_shopping_ui.module.css';

/** The welcome page: introduces the shop, and offers to sign in or register. */
export default function StartShoppingUI() {
  const context = usePageContext();
  const connectivity = useConnectivity();
  // React calls the passed function for the first render only, so the introduction stays the same
  // while the page is open, even if the preferences change.
  const [{ img, content, header }] = useState(storedIntroduction);
  useBackHandler(lifecycle.exit);
  useStartAgainWhenConnected(connectivity);
  useScreenView('Start Shopping Page');

  // Has to stay below all the hooks: the connection can change between two renders, and React
  // needs the same hooks in the same order each time.
  if (connectivity === ConnectivityStatus.Offline) return <ErrorPage state="offline" />;

  const leaveFor = (page: PageValue) => void routePushReplace(context, page);
  return (
    <main className={styles.page}>
      <div className={styles.picture}>
        <CustomImage url={img} ratio={3 / 4} alignment="top" eager />
      </div>
      <div className={styles.front}>
        <PageTitle>{header}</PageTitle>
        <p>{content}</p>
        <div className={styles.buttons}>
          <button type="button" onClick={() => leaveFor(SingInPage({ fromPage: 'startShopping' }))}>
            SIGN IN
          </button>
          <button type="button" onClick={() => leaveFor(SignUp({ fromPage: 'startShopping' }))}>
            REGISTER
          </button>
        </div>
      </div>
    </main>
  );
}

/**
 * A missing entry becomes an empty text, so the page has no undefined values to handle.
 */
const storedIntroduction = () => ({
  img: prefs().getString(storedKeys.introImage) ?? '',
  content: prefs().getString(storedKeys.introContent) ?? '',
  header: prefs().getString(storedKeys.introHeader) ?? '',
});

/**
 * If a signed-in shopper ends up here because the app has started offline, it starts again once the
 * connection is back.
 */
function useStartAgainWhenConnected(connectivity: ConnectivityStatus): void {
  const context = usePageContext();
  // Holds the status last seen. It equals the current one on the first run, so opening the page
  // alone restarts nothing. If the page opens offline and the status then changes, the two differ
  // and the check below runs.
  const before = useRef(connectivity);
  useEffect(() => {
    if (before.current === connectivity) return;
    before.current = connectivity;
    // A guest, or a shopper whose session is open, stays on this page.
    const isLeftAlone = !globalSessionOpen.value && !currentShopper.isGuest;
    if (isLeftAlone) void routePushReplace(context, SplashScreen());
  }, [connectivity, context]);
}
