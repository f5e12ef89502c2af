import { useEffect, useState } from 'react';
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { NewAppBar } from '@/screens/frame/app_bar';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { ScreenBody } from '@/screens/frame/screen_body';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { preloadBlocks } from './blocks/family';
import { readContinueBrowsing } from './continue_browsing';
import { globalHomePageKey, HOME, LandingProv } from './landing_prov';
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
    globalHomePageKey.value = Symbol(page.pageName);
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
  const landing = useOwnModel(() => new LandingProv(pagePath, pageName));
  const [browsing] = useState(() => (pageName === HOME ? readContinueBrowsing() : undefined));
  useEffect(preloadBlocks, []);

  return (
    <ScreenBody load={landing}>
      {(answer) => (
        <main ref={landing.scroller} className={styles.body}>
          <HomePageListing
            answer={answer}
            pagePath={pagePath}
            pageName={pageName}
            browsing={browsing}
          />
        </main>
      )}
    </ScreenBody>
  );
}
