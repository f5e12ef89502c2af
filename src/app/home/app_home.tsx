import { useState } from 'react';
import { HOME_TITLE, NewAppBar, SEARCH_TITLE } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { HomeProvider, SEARCH_TAB } from '@/shop/navigation/home_provider';
import { currentPlace } from '@/shop/shopper/current_place';
import { PageContent } from '@/core/navigation/page_content';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import styles from './app_home.module.css';
import { askInTurn } from './questions';

/** The shell: the app bar, the four tabs, each keeping its state while hidden, and the tab bar. */
export default function AppHome({ skipLoginPrompt = false }: { skipLoginPrompt?: boolean }) {
  const context = usePageContext();
  const home = appModel(HomeProvider);
  const currentIndex = useModel(home, (model) => model.currentIndex);
  // Until the session is open, prices are in rupees. Then the tabs are built anew in her currency.
  const currency = useModel(currentPlace, (place) => place.globalCurrencyCode ?? 'INR');
  const [visited, setVisited] = useState([currentIndex]);

  useBackHandler(() => home.exitHandler());
  usePageLife(() => void askInTurn(context, skipLoginPrompt));

  if (!visited.includes(currentIndex)) setVisited([...visited, currentIndex]);

  return (
    <SafeAreaContBottomBar>
      <NewAppBar
        title={currentIndex === SEARCH_TAB ? SEARCH_TITLE : HOME_TITLE}
        sideNavigation
        showCart
        showWishlist
        showNotication
      />
      <div className={styles.tabs}>
        {home.pages.map(
          (tab, index) =>
            visited.includes(index) && (
              <section
                key={tab.kind.name}
                className={styles.tab}
                hidden={index !== currentIndex}
                data-page={tab.kind.name}
              >
                <PageContent key={currency} page={tab} placeholder={null} atOnce />
              </section>
            ),
        )}
      </div>
      <BottomNavBar isAppHome />
    </SafeAreaContBottomBar>
  );
}
