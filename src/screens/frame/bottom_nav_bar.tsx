/*
 * Draws a button for each row of `entries` and handles the taps. The selected tab lives in the
 * shared HomeProvider model and the guest state in `currentShopper`; the bar subscribes to both,
 * so it redraws when either changes. A tap ends in one of four ways: a toast for the tab already
 * shown, the sign-in page for a guest, a tab change on the tab host, or a route to the tab from
 * another page.
 */
import { globalNotificationController } from '@/shop/links/notification_controller';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import type { PlainEvent } from '@/shop/tracking/events';
import { track } from '@/shop/tracking/track';
import { customSnackBar } from '@/core/popups/toast';
import { Icon } from '@/core/widgets/icon';
import { cancelReviewPopup } from '@/screens/prompts/review_prompt';
import { shellImages } from '@/images/shell';
import { heavyImpact } from '@/platform/haptics';
import styles from './bottom_nav_bar.module.css';
import {
  HOME_TAB,
  HomeProvider,
  MENU_TAB,
  PROFILE_TAB,
  SEARCH_TAB,
} from '@/shop/navigation/home_provider';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import { routePushTo, routeToTab } from '@/shop/navigation/router';

interface Entry {
  index: number;
  /** The page's name in the toast that shows when the selected tab is tapped again. */
  page: string;
  event: PlainEvent;
  icon: IconShapes;
  selectedIcon: IconShapes;
  height: number;
}

const entries: Entry[] = [
  {
    index: HOME_TAB,
    page: 'Home',
    event: 'Home Icon Clicked',
    icon: shellImages.home,
    selectedIcon: shellImages.homeSelected,
    height: 18,
  },
  {
    index: SEARCH_TAB,
    page: 'Search',
    event: 'Search Icon Clicked',
    icon: shellImages.search,
    selectedIcon: shellImages.searchSelected,
    height: 18,
  },
  {
    index: PROFILE_TAB,
    page: 'Profile',
    event: 'Profile Icon Clicked',
    icon: shellImages.profile,
    selectedIcon: shellImages.profileSelected,
    height: 18,
  },
  {
    index: MENU_TAB,
    page: 'Menu',
    event: 'Footer Menu Icon Clicked',
    icon: shellImages.menu,
    selectedIcon: shellImages.menuSelected,
    height: 14,
  },
];

/** The tab bar: on the tab host it switches the tab, elsewhere it first brings the tab host back. */
export function BottomNavBar({ isAppHome = false }: { isAppHome?: boolean }) {
  const context = usePageContext();
  const home = appModel(HomeProvider);
  const currentIndex = useModel(home, (model) => model.currentIndex);
  const isGuest = useModel(currentShopper, (shopper) => shopper.isGuest);
  return (
    <nav className={styles.bar} data-shared="bottomNavBar">
      {entries.map((entry) => {
        const { index, page, icon, selectedIcon, height } = entry;
        // The model keeps its index while other pages are open, so without `isAppHome` a tap there
        // would only bring the toast and lead nowhere.
        const selected = isAppHome && currentIndex === index;
        return (
          <button
            key={index}
            type="button"
            className={styles.entry}
            aria-current={selected ? 'page' : undefined}
            onClick={() => tapped(entry, selected, isAppHome, context)}
          >
            <span className={styles.icon}>
              <Icon src={selected ? selectedIcon : icon} height={height} />
            </span>
            {index === PROFILE_TAB && isGuest ? 'Login' : page}
          </button>
        );
      })}
    </nav>
  );
}

function tapped(entry: Entry, selected: boolean, isAppHome: boolean, context: PageContext): void {
  const { index, page, event } = entry;
  const asksToSignIn = index === PROFILE_TAB && currentShopper.isGuest;
  heavyImpact();
  // Comes before the early return, so tapping Home while it is already selected still asks for the
  // messages. Nothing waits for them.
  if (index === HOME_TAB) void globalNotificationController()?.getAllMessages();
  // A guest on the Profile tab must get past this check, or Login would only tell her where she
  // is.
  if (selected && !asksToSignIn) {
    customSnackBar(`You are on ${page} Page`);
    return;
  }
  if (index === SEARCH_TAB) cancelReviewPopup();
  track(event, 'Footer', '');
  // Returns before the tab changes, so `currentIndex` still names the tab from which she went to
  // sign in.
  if (asksToSignIn) {
    void routePushTo(context, SingInPage({ fromPage: 'fromHome' }));
    return;
  }
  if (isAppHome) appModel(HomeProvider).changePageBottomBar(index);
  else routeToTab(context, index);
}
