import type { ReactNode } from 'react';
import type { CardLayout } from '@/shop/landing/landing_model';
import type { Place } from '../open_block';
import styles from './block.module.css';

/** The props of every block in the layout table. */
export interface BlockProps extends Place {
  card: CardLayout;
  /** The block stands above a listing. */
  fromListing?: boolean;
}

interface FrameProps {
  title?: string;
  /** For blocks on a peach ground: the title is in serif letters and keeps its letter case. */
  peach?: boolean;
  /** The room below the block, in pixels. */
  space?: number;
  children?: ReactNode;
}

/** The frame of a block: its title, what it draws, and the room below it. */
export function Block({ title, peach, space = 24, children }: FrameProps) {
  return (
    <section className={styles.block} data-peach={peach} style={{ marginBottom: space }}>
      <BannerTitle title={title} serif={peach} />
      {children}
    </section>
  );
}

interface BannerTitleProps {
  title?: string;
  serif?: boolean;
  bottomSpace?: number;
}

/** Only the title, for blocks that put something beside it. */
export function BannerTitle({ title, serif, bottomSpace = serif ? 0 : 16 }: BannerTitleProps) {
  if (!title) return null;
  return (
    <h2 className={styles.title} data-serif={serif} style={{ paddingBottom: bottomSpace }}>
      {title}
    </h2>
  );
}

interface TapTargetProps {
  onTap: () => void;
  className?: string;
  /** Only for an entry that shows nothing. */
  label?: string;
  children?: ReactNode;
}

/**
 * An entry that can be tapped. It is a button, so it may only hold inline elements. They also name
 * it: a picture without words beside it needs an `alt`.
 */
export function TapTarget({ onTap, className = '', label, children }: TapTargetProps) {
  return (
    <button
      type="button"
      className={`${styles.tap} ${className}`}
      aria-label={label}
      onClick={onTap}
    >
      {children}
    </button>
  );
}
