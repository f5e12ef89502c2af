import type { ValueNotifier } from '@/core/state/change_notifier';
import { useValue } from '@/core/state/use_model';
import styles from './page_indicator.module.css';

interface PageIndicatorProps {
  currentPage: ValueNotifier<number>;
  totalPages: number;
  selectedColor: string;
  dotSize: number;
  /** Of the other dots. */
  color?: string;
  borderColor?: string;
  dotSpacing?: number;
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
}: PageIndicatorProps) {
  const current = useValue(currentPage);
  return (
    <span className={styles.dots} aria-hidden>
      {Array.from({ length: totalPages }, (_, page) => (
        <i
          key={page}
          style={{
            width: page === current ? 8 : dotSize,
            height: page === current ? 8 : dotSize,
            marginInline: dotSpacing / 2,
            borderColor: page === current ? selectedColor : borderColor,
            background: page === current ? selectedColor : color,
          }}
        />
      ))}
    </span>
  );
}
