import { useEffect } from 'react';
import { PageIndicator } from '@/core/scrolling/page_indicator';
import { useOnScreen } from '@/core/scrolling/use_on_screen';
import { Block, type BlockProps } from '../block';
import { Pager, usePager } from '@/core/scrolling/pager';
import { BannerCardsDesign } from './banner_cards_design';
import styles from './banner_carousel_page.module.css';

const ADVANCE_EVERY = 5000;
const SLIDE_TIME = 1000;

/** Banners side by side, which move on by themselves while they are on the screen. */
export function BannerCarouselPage({ card, ...place }: BlockProps) {
  const pager = usePager();
  const items = card.list ?? [];
  useAdvance(pager, items.length);
  return (
    <Block title={card.title}>
      {items.length > 0 && (
        <div className={styles.frame}>
          <Pager pager={pager}>
            {items.map((item, index) => (
              <div key={index}>
                <BannerCardsDesign
                  {...place}
                  item={item}
                  itemIndex={index}
                  sectionTitle={card.title}
                  ratio={666 / 595}
                />
              </div>
            ))}
          </Pager>
          <div className={styles.dots}>
            <PageIndicator
              currentPage={pager.currentPage}
              totalPages={items.length}
              selectedColor="#e96844"
              dotSize={5}
            />
          </div>
        </div>
      )}
    </Block>
  );
}

function useAdvance({ view, currentPage }: ReturnType<typeof usePager>, totalPages: number): void {
  const seen = useOnScreen(view);
  useEffect(() => {
    const pager = view.current;
    if (!seen || !pager || totalPages < 2) return;
    const advance = () => {
      const page = currentPage.value;
      const isSwiped = Math.abs(pager.scrollLeft - page * pager.clientWidth) > 1;
      if (isSwiped) return;
      if (page === totalPages - 1) pager.scrollLeft = 0;
      else slideOn(pager, page);
    };
    const timer = setInterval(advance, ADVANCE_EVERY);
    return () => clearInterval(timer);
  }, [view, currentPage, seen, totalPages]);
}

/**
 * The browser's own smooth scrolling is too quick for such large pictures. So the two banners are
 * slid by an animation, and the scroll position is set when it ends. Only the banners move, not the
 * pager's pages: the pager would snap to a page that moves.
 */
function slideOn(pager: HTMLElement, page: number): void {
  const width = pager.clientWidth;
  const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;
  const slides = Array.from(pager.children)
    .slice(page, page + 2)
    .map((banner) =>
      banner.firstElementChild!.animate(
        [{ transform: 'none' }, { transform: `translateX(${-width}px)` }],
        {
          duration: isStill ? 0 : SLIDE_TIME,
          easing: 'ease-in-out',
        },
      ),
    );
  const settle = (hasMoved: boolean) => {
    pager.removeEventListener('pointerdown', stop);
    for (const slide of slides) slide.cancel();
    if (hasMoved) pager.scrollLeft += width;
  };
  // The banner that is being touched stays in place, so that the tap opens that one.
  const stop = ({ target }: Event) => settle(pager.children[page + 1]!.contains(target as Node));
  pager.addEventListener('pointerdown', stop);
  slides[0]!.onfinish = () => settle(true);
}
