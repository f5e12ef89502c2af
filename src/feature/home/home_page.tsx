import { useEffect, useState } from 'react';
import { showInAppMessages } from '@/core/engagement/engagement_service';
import { globalData } from '@/core/global/global_data';
import { NewAppBar } from '@/core/navigation/app_bar';
import { BottomNavBar } from '@/core/navigation/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/navigator/page_context';
import { routeUntillHomeOrBackWillpop } from '@/core/navigation/router';
import { FAILURE_TEXT } from '@/core/networking/backend_call';
import { DataState } from '@/core/state/data_state';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { Loader } from '@/core/widgets/loader';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { preloadBlocks } from './blocks/family';
import { readContinueBrowsing } from './data/continue_browsing';
import { HOME, LandingProv } from './data/landing_prov';
import { HomePageListing } from './home_page_listing';
import styles from './home_page.module.css';

interface HomePageProps {
  pageName: string;
  pagePath: string;
  backToHome?: boolean;
  /** The home shell draws the bars around it. */
  isTab?: boolean;
}

/** Any page that the server composes of blocks; the home tab is one. */
export default function HomePage({ backToHome = false, isTab = false, ...page }: HomePageProps) {
  useEffect(() => {
    globalData.globalHomePageKey = Symbol(page.pageName);
    showInAppMessages('home_page', 'common_page');
  }, [page.pageName]);

  if (isTab) return <LandingBody {...page} />;
  return (
    <SafeAreaContBottomBar>
      <LandingBar title={page.pageName} backToHome={backToHome} />
      <LandingBody {...page} />
      <BottomNavBar />
    </SafeAreaContBottomBar>
  );
}

function LandingBar({ title, backToHome }: { title: string; backToHome: boolean }) {
  const context = usePageContext();
  const back = () => void routeUntillHomeOrBackWillpop(context, backToHome);
  useBackHandler(back);
  return <NewAppBar title={title} showCart showNotication showWhatsapp showWishlist onTap={back} />;
}

function LandingBody({ pageName, pagePath }: Pick<HomePageProps, 'pageName' | 'pagePath'>) {
  const landing = useModel(useOwnModel(() => new LandingProv()));
  const [browsing] = useState(() => (pageName === HOME ? readContinueBrowsing() : undefined));
  const load = () => void landing.getLandingListning(pagePath, pageName);

  useEffect(() => {
    if (landing.state !== DataState.uninitialized) return;
    void landing.getLandingListning(pagePath, pageName);
    preloadBlocks();
  }, [landing, pagePath, pageName]);

  switch (landing.state) {
    case DataState.initialFetching:
    case DataState.refreshing:
      return (
        <main className={styles.waiting}>
          <Loader />
        </main>
      );
    case DataState.fetched:
      return (
        <main ref={landing.scroller} className={styles.body}>
          <HomePageListing
            answer={landing.answer!}
            pagePath={pagePath}
            pageName={pageName}
            browsing={browsing}
          />
        </main>
      );
    case DataState.error:
      return (
        <main className={styles.waiting}>
          <ErrorPage message={landing.answer?.error ?? FAILURE_TEXT} onRetry={load} />
        </main>
      );
    default:
      return <main className={styles.waiting} />;
  }
}
