import { useRef, useState, type ReactNode, type UIEvent } from 'react';
import { ValueNotifier } from '@/core/state/change_notifier';
import styles from './pager.module.css';

/** Knows which page of a pager is in view, and moves it to another one. */
export function usePager() {
  const view = useRef<HTMLDivElement>(null);
  const [currentPage] = useState(() => new ValueNotifier(0));
  const show = (page: number, behavior: ScrollBehavior) => {
    const pager = view.current;
    pager?.scrollTo({ left: page * pager.clientWidth, behavior });
  };
  return {
    view,
    currentPage,
    slideTo: (page: number) => show(page, 'smooth'),
    jumpTo: (page: number) => show(page, 'instant'),
  };
}

interface PagerProps {
  pager: ReturnType<typeof usePager>;
  className?: string;
  /** One for each page. */
  children?: ReactNode;
  /** Lies over all pages and stays there. */
  over?: ReactNode;
}

export function Pager({ pager, className = '', children, over }: PagerProps) {
  const { view, currentPage } = pager;
  const follow = ({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) => {
    currentPage.value = Math.round(scrollLeft / clientWidth);
  };
  return (
    <div ref={view} className={`${styles.pager} ${className}`} onScroll={follow}>
      {children}
      {over && <div className={styles.over}>{over}</div>}
    </div>
  );
}
