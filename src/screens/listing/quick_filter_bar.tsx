import { useEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import { Icon } from '@/core/widgets/icon';
import { listingImages } from '@/images/listing';
import styles from './quick_filter_bar.module.css';

interface Chip {
  name?: string;
}

interface QuickFilterBarProps<C extends Chip> {
  chips: readonly C[];
  /** The selected chips, compared by their names. */
  selected: readonly Chip[];
  /** The chips that can be tapped; the others are grey but keep their places. By default all. */
  usable?: readonly Chip[];
  onTap: (chip: C) => void;
  /**
   * The element that scrolls below the bar, which hides on the way down and returns on the way up.
   */
  scroller: RefObject<HTMLElement | null>;
  /** Shown before the chips. */
  children?: ReactNode;
}

/** The height of the bar, in pixels. The list begins below it. */
const HEIGHT = 46;
/** From this many chips on, the bar needs to be scrolled. */
const MANY = 4;

/** The chips above a listing. */
export function QuickFilterBar<C extends Chip>(props: QuickFilterBarProps<C>) {
  const { chips, selected, usable = chips, onTap, scroller, children } = props;
  const bar = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const end = useRef<HTMLLIElement>(null);
  const isAtEnd = useIsInSight(end, list);
  useRoomForScrolling(bar, scroller);
  const toEnd = () =>
    list.current!.scrollTo({ left: list.current!.scrollWidth, behavior: 'smooth' });
  return (
    <div ref={bar} className={styles.bar}>
      <ul ref={list} className={styles.list}>
        {children && <li>{children}</li>}
        {chips.map((chip) => (
          <li key={chip.name}>
            <QuickFilterChip
              label={chip.name ?? 'NA'}
              selected={isIn(selected, chip)}
              disabled={!isIn(usable, chip)}
              onTap={() => onTap(chip)}
            />
          </li>
        ))}
        <li ref={end} className={styles.end} />
        <li className={styles.over}>
          <ScrollToWidgetQuickFilter shown={chips.length >= MANY && !isAtEnd} onTap={toEnd} />
        </li>
      </ul>
    </div>
  );
}

const isIn = (chips: readonly Chip[], { name }: Chip): boolean =>
  chips.some((chip) => chip.name === name);

/** Placeholders while the chips load. */
export const QuickFilterBarSkeleton = () => (
  <div className={styles.bar}>
    <div className={styles.blank}>
      <i />
      <i />
      <i />
      <i />
    </div>
  </div>
);

interface QuickFilterChipProps {
  label: string;
  selected: boolean;
  disabled?: boolean;
  onTap: () => void;
}

function QuickFilterChip({ label, selected, disabled, onTap }: QuickFilterChipProps) {
  const icon = iconOf(label.toLowerCase());
  return (
    <button
      type="button"
      className={styles.chip}
      aria-pressed={selected}
      disabled={disabled}
      onClick={onTap}
    >
      {icon && <Icon src={icon} height={14} tint="currentColor" />}
      {label}
    </button>
  );
}

const { newIn, discount, rts, customize } = listingImages;
const icons = { new: newIn, sale: discount, ready: rts, custom: customize };

const iconOf = (label: string): IconShapes | undefined =>
  Object.entries(icons).find(([word]) => label.includes(word))?.[1];

function ScrollToWidgetQuickFilter({ shown, onTap }: { shown: boolean; onTap: () => void }) {
  return (
    <button
      type="button"
      className={styles.more}
      data-shown={shown || undefined}
      inert={!shown}
      aria-label="More filters"
      onClick={onTap}
    >
      <Icon src={listingImages.pointingArrowRight} height={14} />
    </button>
  );
}

function useIsInSight(element: RefObject<Element | null>, root: RefObject<Element | null>) {
  const [isInSight, setIsInSight] = useState(true);
  useEffect(() => {
    const observer = new IntersectionObserver(
      (entries) => setIsInSight(entries.at(-1)!.isIntersecting),
      { root: root.current, rootMargin: '0px 20px 0px 0px' },
    );
    observer.observe(element.current!);
    return () => observer.disconnect();
  }, [element, root]);
  return isInSight;
}

/** Hides and shows the bar by an attribute, so that scrolling doesn't make React draw anything. */
function useRoomForScrolling(
  bar: RefObject<HTMLElement | null>,
  scroller: RefObject<HTMLElement | null>,
): void {
  useEffect(() => {
    const element = scroller.current!;
    let before = element.scrollTop;
    const scrolled = () => {
      const { scrollTop, scrollHeight, clientHeight } = element;
      const isAtEnd = scrollTop + clientHeight >= scrollHeight - 1;
      const isAway = scrollTop > before && scrollTop > HEIGHT && !isAtEnd;
      before = scrollTop;
      bar.current!.toggleAttribute('data-away', isAway);
    };
    element.addEventListener('scroll', scrolled, { passive: true });
    return () => element.removeEventListener('scroll', scrolled);
  }, [bar, scroller]);
}
