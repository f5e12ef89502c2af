/*
 * Lays out a loaded landing page: the shortcut menu, then either the social page or the list of
 * blocks, then the closing forms on the home page. Drawing is spread over two passes by
 * useDeferredValue, so that the top of the page doesn't wait for what is below it. The parts are
 * guarded one by one, so a failure in one leaves the others in place.
 */
import { useDeferredValue, useMemo } from 'react';
import type { CardLayout, LandingViewModel } from '@/shop/landing/landing_model';
import { BulletListMenu } from './blocks/sliders/bullet_list_menu';
import { withContinueBrowsing, type ContinueBrowsing } from './continue_browsing';
import { Guarded, LayoutWidget, Newsletter, SocialPage, StoreEvent } from './layouts';

/** This many blocks fill the screen. They are drawn first, and the ones below follow. */
const FIRST_BLOCKS = 2;

interface HomePageListingProps {
  answer: LandingViewModel;
  pagePath: string;
  pageName: string;
  browsing?: ContinueBrowsing;
}

/** The content of a landing page, from top to bottom. */
export function HomePageListing({ answer, pagePath, pageName, browsing }: HomePageListingProps) {
  // If socialData is there it takes the place of the cards, which are then not drawn at all.
  const { data, socialData } = answer;
  return (
    <>
      {data?.bullet_menu && (
        <Guarded>
          <BulletListMenu menu={data.bullet_menu} />
        </Guarded>
      )}
      {socialData ? (
        <Guarded>
          <SocialPage data={socialData} pageName={pageName} />
        </Guarded>
      ) : (
        <Layouts cards={data?.cards} pageName={pageName} browsing={browsing} />
      )}
      {pagePath.includes('home') && <HomeEnd rowIndex={data?.total_cards ?? 2} />}
    </>
  );
}

/**
 * The first render gets the initial value false and draws nothing. React then renders again in the
 * background with true, and the forms appear.
 */
function HomeEnd({ rowIndex }: { rowIndex: number }) {
  const isTurn = useDeferredValue(true, false);
  if (!isTurn) return null;
  return (
    <>
      <Guarded>
        <StoreEvent />
      </Guarded>
      <Guarded>
        <Newsletter rowIndex={rowIndex} />
      </Guarded>
    </>
  );
}

interface LayoutsProps extends Pick<HomePageListingProps, 'pageName' | 'browsing'> {
  cards?: CardLayout[];
}

function Layouts({ cards = [], pageName, browsing }: LayoutsProps) {
  // The recently viewed row is added before the rows are numbered, so it counts in the blockIndex
  // of those below it.
  const rows = useMemo(() => withContinueBrowsing(cards, browsing), [cards, browsing]);
  // With 5 rows the first pass draws 2 and the deferred one all 5. The index can serve as the key
  // because this only adds rows at the end.
  const drawn = useDeferredValue(rows.length, FIRST_BLOCKS);
  return rows
    .slice(0, drawn)
    .map((card, index) => (
      <LayoutWidget key={index} card={card} blockIndex={index} pageName={pageName} />
    ));
}
