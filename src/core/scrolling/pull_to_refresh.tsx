import { useRef, useState, type ReactNode, type Ref, type TouchEvent } from 'react';
import styles from './pull_to_refresh.module.css';

interface PullToRefreshProps {
  onRefresh: () => Promise<unknown>;
  children: ReactNode;
  className?: string;
  /** Gets the element that scrolls. */
  scroller?: Ref<HTMLElement>;
}

/** How far the finger must pull to refresh, in pixels. The mark moves half as far. */
const FAR_ENOUGH = 120;
const FARTHEST = 170;
/** The pull at which the mark is drawn while the page loads. */
const WAITING = 96;

/** A page that scrolls, and that loads again when it is pulled down from its top. */
export function PullToRefresh({
  onRefresh,
  children,
  className = '',
  scroller,
}: PullToRefreshProps) {
  const mark = useRef<HTMLDivElement>(null);
  const pull = useRef({ from: 0, distance: 0 });
  const [isAtTop, setAtTop] = useState(true);
  const [isBusy, setBusy] = useState(false);

  const draw = (distance: number) => {
    pull.current.distance = distance;
    const { style } = mark.current!;
    style.setProperty('--pulled', `${Math.min(distance, FARTHEST) / 2}px`);
    style.setProperty('--share', String(Math.min(1, distance / FAR_ENOUGH)));
  };
  const start = ({ touches }: TouchEvent) => {
    pull.current.from = touches[0]!.clientY;
  };
  const move = ({ touches, currentTarget }: TouchEvent) => {
    const { clientY } = touches[0]!;
    // If the finger first scrolls the page up to its top, the pull begins there.
    if (currentTarget.scrollTop > 0 || touches.length > 1) pull.current.from = clientY;
    const distance = Math.max(0, clientY - pull.current.from);
    if (!isBusy && distance !== pull.current.distance) draw(distance);
  };
  const end = async () => {
    if (isBusy || pull.current.distance === 0) return;
    if (pull.current.distance < FAR_ENOUGH) return draw(0);
    draw(WAITING);
    setBusy(true);
    await onRefresh().finally(() => setBusy(false));
    draw(0);
  };
  return (
    <div className={styles.frame}>
      <main
        ref={scroller}
        className={`${styles.page} ${className}`}
        data-at-top={isAtTop || undefined}
        onScroll={({ currentTarget }) => setAtTop(currentTarget.scrollTop <= 0)}
        onTouchStart={start}
        onTouchMove={move}
        onTouchEnd={() => void end()}
        onTouchCancel={() => isBusy || draw(0)}
      >
        {children}
      </main>
      <div ref={mark} className={styles.mark} data-busy={isBusy || undefined} aria-hidden="true">
        <svg viewBox="0 0 24 24" width={24} height={24}>
          <circle cx="12" cy="12" r="8" pathLength="100" />
        </svg>
      </div>
    </div>
  );
}
