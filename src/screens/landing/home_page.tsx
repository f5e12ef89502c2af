/*
 * Shows one landing page, either bare inside a tab or with its own frame and bottom bar. HomePage
 * announces the opening, and LandingBody owns the LandingProv that fetches the content. ScreenBody
 * gets that model and hands the loaded answer to HomePageListing.
 */
import { useEffect, useState } from 'react';
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { useOwnModel } from '@/core/state/use_model';
import { ScreenBody } from '@/screens/frame/screen_body';
import { preloadBlocks } from './blocks/family';
import { readContinueBrowsing } from './continue_browsing';
import { globalHomePageKey, HOME, LandingProv } from './landing_prov';
import { HomePageListing } from './home_page_listing';
import styles from './home_page.module.css';

interface HomePageProps {
  pageName: string;
  pagePath: string;
  /**
   * Only the frame uses this, so it has no effect on a tab.
   */
  backToHome?: boolean;
  /** The page is a tab: the tab host already draws the bars around it. */
  isTab?: boolean;
}

/** Any page that the shop composes of blocks. The home tab is one of them. */
export default function HomePage({ backToHome = false, isTab = false, ...page }: HomePageProps) {
  useEffect(() => {
    // Two symbols are never equal, even with the same name, so the key changes each time this
    // effect runs.
    globalHomePageKey.value = Symbol(page.pageName);
    showInAppMessages('home_page', 'common_page');
  }, [page.pageName]);

  if (isTab) return <LandingBody {...page} />;
  return (
    <PageFrame title={page.pageName} backToHome={backToHome} showCart showNotication showWishlist>
      <LandingBody {...page} />
      <BottomNavBar />
    </PageFrame>
  );
}

function LandingBody({ pageName, pagePath }: Pick<HomePageProps, 'pageName' | 'pagePath'>) {
  // The constructor takes the path first and the name second. Both are strings, so the compiler
  // wouldn't notice if they were swapped.
  const landing = useOwnModel(() => new LandingProv(pagePath, pageName));
  // Read once, when the body mounts. The rows then don't move while the shopper is on the page,
  // and the list memoized from this value isn't built again on each render.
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
