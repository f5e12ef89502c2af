/*
 * Draws the entries of a block as a strip with two in view, either with arrows or with link words.
 * In arrow mode the scroll position is the source of truth: an arrow scrolls the strip, the scroll
 * event sets the page, and the page decides which arrows are drawn. A swipe takes the same path
 * from the event on, so swipes and arrows agree. Without arrows no scroll handler is attached and
 * the page stays 0.
 */
import { useRef, useState, type UIEvent } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import { AllButtonSection } from '../all_button_section';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { Strip } from '../strip';
import styles from './two_x_slider_arrow.module.css';

interface TwoXSliderArrowProps extends BlockProps {
  /** Shows arrows that move the row. Without them, each entry has words for its link instead. */
  arrows?: boolean;
}

const IN_VIEW = 2;

/** A row that shows two entries at a time. */
export function TwoXSliderArrow({ card, arrows = false, ...place }: TwoXSliderArrowProps) {
  // Holds the wrapper around the strip, not the strip itself; move() reaches the strip as its
  // first child.
  const frame = useRef<HTMLDivElement>(null);
  const [page, setPage] = useState(0);
  const items = card.list ?? [];
  // The page is the index of the left entry in view, so four entries give pages 0 to 2. With two
  // entries or fewer this is 0, and at page 0 neither arrow is drawn.
  const lastPage = Math.max(0, items.length - IN_VIEW);

  // Turns the scrolled share of the range into a page. With a range of 200 and lastPage 2, a
  // scrollLeft of 100 gives page 1, and rounding picks the nearest stop while the row is still
  // moving.
  const follow = ({ currentTarget }: UIEvent) => {
    const { scrollLeft, scrollWidth, clientWidth } = currentTarget;
    setPage(Math.round((scrollLeft / (scrollWidth - clientWidth)) * lastPage));
  };
  // Scrolls to a stop without setting the page, which follows from the scroll events. A second tap
  // during the smooth scroll therefore counts from the page reached by then.
  const move = (pages: number) => {
    // This depends on the strip being the direct child of the frame and the element that scrolls;
    // another wrapper between them would break the arrows.
    const strip = frame.current!.firstElementChild!;
    const left = ((strip.scrollWidth - strip.clientWidth) / lastPage) * (page + pages);
    strip.scrollTo({ left, behavior: 'smooth' });
  };
  return (
    <Block title={card.title}>
      <div ref={frame}>
        <Strip
          className={styles.strip}
          style={{ minHeight: arrows ? heightWithArrows() : 340 }}
          onScroll={arrows ? follow : undefined}
        >
          {items.map((item, column) => {
            const tap = { column, section: card.title ?? ';' };
            return (
              <EntryTarget key={column} {...place} className={styles.page} item={item} tap={tap}>
                <CustomImage
                  url={item.image}
                  width={screenWidth(1 / 2.15)}
                  ratio={arrows ? 1.7 / 2.15 : undefined}
                  height={arrows ? undefined : 259}
                />
                <span className={styles.heading}>{item.section_heading}</span>
                <span className={styles.line} data-long={arrows}>
                  {item.section_sub_heading}
                </span>
                {!arrows && <span className={styles.action}>{item.action_text ?? 'SHOP NOW'}</span>}
              </EntryTarget>
            );
          })}
          {arrows && (
            <div className={styles.over}>
              {page > 0 && <Arrow side="left" onTap={() => move(-1)} />}
              {page < lastPage && <Arrow side="right" onTap={() => move(1)} />}
            </div>
          )}
        </Strip>
      </div>
      <AllButtonSection {...place} card={card} />
    </Block>
  );
}

/** The row is higher on taller phones. */
function heightWithArrows(): number {
  // Both limits are exclusive: a height of exactly 700 or 844 takes the middle divisor, 487 / 1.6,
  // about 304. Above 844 the row is about 314, below 700 about 286.
  const { deviceHeight } = deviceMetrics;
  if (deviceHeight > 844) return 487 / 1.55;
  return 487 / (deviceHeight < 700 ? 1.7 : 1.6);
}

function Arrow({ side, onTap }: { side: 'left' | 'right'; onTap: () => void }) {
  return (
    <button
      type="button"
      className={styles.arrow}
      data-side={side}
      aria-label={side === 'left' ? 'Previous' : 'Next'}
      onClick={onTap}
    >
      <svg viewBox="0 0 24 24" fill="none" stroke="currentColor" aria-hidden>
        <path
          d={side === 'left' ? 'M14.5 6.5 9 12l5.5 5.5' : 'M9.5 6.5 15 12l-5.5 5.5'}
          strokeWidth="2"
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </svg>
    </button>
  );
}
