import type { ValueNotifier } from '@/core/state/change_notifier';
import { useValue } from '@/core/state/use_model';
import styles from './page_indicator.module.css';

interface PageIndicatorProps {
  currentPage: ValueNotifier<number>;
  totalPages: number;
  selectedColor: string;
  dotSize: number;
  /** The colour of the other dots. */
  color?: string;
  borderColor?: string;
  dotSpacing?: number;
  /** The page that shows a video; a mark stands in place of its dot. */
  videoIndex?: number;
}

/** A row of dots under a pager, the current one larger. */
export function PageIndicator({
  currentPage,
  totalPages,
  selectedColor,
  dotSize,
  color = 'var(--white)',
  borderColor = 'var(--white)',
  dotSpacing = 8,
  videoIndex,
}: PageIndicatorProps) {
  const current = useValue(currentPage);
  return (
    <span className={styles.dots} aria-hidden>
      {Array.from({ length: totalPages }, (_, page) => {
        const isCurrent = page === current;
        const size = isCurrent ? 8 : dotSize;
        const room = { marginInline: dotSpacing / 2 };
        if (page === videoIndex) {
          const state = { 'data-current': isCurrent || undefined, style: room };
          return <b key={page} className={styles.video} {...state} />;
        }
        return (
          <i
            key={page}
            style={{
              ...room,
              width: size,
              height: size,
              borderColor: isCurrent ? selectedColor : borderColor,
              background: isCurrent ? selectedColor : color,
            }}
          />
        );
      })}
    </span>
  );
}
