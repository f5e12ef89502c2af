/*
 * Shows the entries of a block as swipeable texts with dots, a counter and two buttons below. One
 * pager, made in FeedScrollLayout, is shared by the texts and the controls: the buttons and dots
 * tell it where to go, and the counter and the marked dot are drawn from its current page. No page
 * number is kept here besides the pager's.
 */
import { useValue } from '@/core/state/use_model';
import { Block, type BlockProps } from '../block';
import { EntryTarget } from '../entry_target';
import { Pager, usePager } from '@/core/scrolling/pager';
import styles from './feed_scroll_layout.module.css';

/** Short texts to swipe through, with a page count. */
export function FeedScrollLayout({ card: { list = [] }, ...place }: BlockProps) {
  const pager = usePager();
  // The first entry supplies the heading for the whole block, and the section name for taps on all
  // the texts. Without entries the heading is still drawn, but empty.
  const heading = list[0]?.banner_title;
  return (
    <Block space={0}>
      <div className={styles.feed}>
        <h2 className={styles.heading}>{heading}</h2>
        <Pager pager={pager} className={styles.texts}>
          {list.map((item, column) => (
            <EntryTarget
              key={column}
              {...place}
              item={item}
              tap={{ column, section: heading ?? '' }}
            >
              <span className={styles.title}>{item.section_heading}</span>
              <span className={styles.text}>{item.section_sub_heading}</span>
            </EntryTarget>
          ))}
        </Pager>
        <Controls pager={pager} total={list.length} />
      </div>
    </Block>
  );
}

/**
 * Pads to at least two digits: 1 becomes 01, while 100 stays 100.
 */
const twoDigits = (count: number) => String(count).padStart(2, '0');

interface ControlsProps {
  pager: ReturnType<typeof usePager>;
  total: number;
}

function Controls({ pager, total }: ControlsProps) {
  // Pages count from 0 here; the counter and the dot labels add 1.
  const current = useValue(pager.currentPage);
  const last = total - 1;
  // At either end the row continues from the other one with a jump, while a step between
  // neighbours slides. With 12 texts, Previous on page 0 jumps to 11, and Next on 11 jumps to 0.
  const goBack = () => (current === 0 ? pager.jumpTo(last) : pager.slideTo(current - 1));
  const goOn = () => (current === last ? pager.jumpTo(0) : pager.slideTo(current + 1));
  return (
    <>
      <div className={styles.dots}>
        {Array.from({ length: total }, (_, page) => (
          <button
            key={page}
            type="button"
            aria-label={`Page ${page + 1}`}
            aria-current={page === current}
            onClick={() => pager.jumpTo(page)}
          />
        ))}
      </div>
      <div className={styles.counter}>
        <SliderButton label="Previous" path="M15 5l-7 7 7 7" onTap={goBack} />
        <span>{twoDigits(current + 1)}</span>
        <i />
        <span>{twoDigits(total)}</span>
        <SliderButton label="Next" path="M9 5l7 7-7 7" onTap={goOn} />
      </div>
    </>
  );
}

function SliderButton({ label, path, onTap }: { label: string; path: string; onTap: () => void }) {
  return (
    <button type="button" aria-label={label} onClick={onTap}>
      <svg viewBox="0 0 24 24" width={18} height={18} aria-hidden>
        <path d={path} />
      </svg>
    </button>
  );
}
