import { useEffect, useRef, useState } from 'react';
import { ValueNotifier } from '@/core/state/change_notifier';
import { PageIndicator } from '@/core/widgets/page_indicator';
import { useOnScreen } from '@/core/widgets/use_on_screen';
import { Block, type BlockProps } from '../block';
import { BannerCardsDesign } from './banner_cards_design';
import styles from './banner_carousel_page.module.css';

const ADVANCE_EVERY = 5000;
const SLIDE_TIME = 1000;

/** Banners side by side, which move on by themselves while they can be seen. */
export function BannerCarouselPage({ card, blockIndex, pageName }: BlockProps) {
  const pager = useRef<HTMLDivElement>(null);
  const [currentPage] = useState(() => new ValueNotifier(0));
  const items = card.list ?? [];
  useAdvance(pager, currentPage, items.length);

  const follow = ({ currentTarget: { scrollLeft, clientWidth } }: { currentTarget: Element }) => {
    currentPage.value = Math.round(scrollLeft / clientWidth);
  };
  return (
    <Block title={card.title}>
      {items.length > 0 && (
        <div className={styles.frame}>
          <div ref={pager} className={styles.pager} onScroll={follow}>
            <div className={styles.track}>
              {items.map((item, index) => (
                <div key={index} className={styles.page}>
                  <BannerCardsDesign
                    blockIndex={blockIndex}
                    pageName={pageName}
                    item={item}
                    itemIndex={index}
                    sectionTitle={card.title}
                    ratio={666 / 595}
                  />
                </div>
              ))}
            </div>
          </div>
          <div className={styles.dots}>
            <PageIndicator
              currentPage={currentPage}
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

function useAdvance(
  pager: React.RefObject<HTMLDivElement | null>,
  currentPage: ValueNotifier<number>,
  totalPages: number,
): void {
  const seen = useOnScreen(pager);
  useEffect(() => {
    const element = pager.current;
    if (!seen || !element || totalPages < 2) return;
    const advance = () => {
      if (currentPage.value === totalPages - 1) element.scrollLeft = 0;
      else slideOn(element);
    };
    const timer = setInterval(advance, ADVANCE_EVERY);
    return () => clearInterval(timer);
  }, [pager, currentPage, seen, totalPages]);
}

/**
 * The browser's own smooth scrolling is too quick for a picture of this size. The track slides on
 * the compositor and the scroll position follows when it has arrived, or when a finger stops it.
 */
function slideOn(pager: HTMLElement): void {
  const track = pager.firstElementChild!;
  const width = pager.clientWidth;
  const slide = track.animate([{ transform: 'none' }, { transform: `translateX(${-width}px)` }], {
    duration: SLIDE_TIME,
    easing: 'ease-in-out',
  });
  const arrive = () => {
    pager.removeEventListener('pointerdown', stop);
    pager.scrollLeft += width;
  };
  const stop = () => slide.finish();
  slide.onfinish = arrive;
  pager.addEventListener('pointerdown', stop, { once: true });
}
