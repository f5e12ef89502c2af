import type { ReactNode } from 'react';
import type { CardLayout } from '@/shop/landing/landing_model';
import { BannerTitle as SectionTitle } from '@/screens/frame/small_controls';
import type { Place } from '../open_block';
import styles from './block.module.css';

/** What the layout table gives to every block. */
export interface BlockProps extends Place {
  card: CardLayout;
  /** The block stands above a listing. */
  fromListing?: boolean;
}

interface FrameProps {
  title?: string;
  /** On peach, the title is set in the serif as it was written. */
  peach?: boolean;
  /** Below the block. */
  space?: number;
  children?: ReactNode;
}

/** The frame of a block: its title, what it draws, and the room below it. */
export function Block({ title, peach, space = 24, children }: FrameProps) {
  return (
    <section className={styles.block} data-peach={peach} style={{ marginBottom: space }}>
      <BannerTitle title={title} peach={peach} />
      {children}
    </section>
  );
}

interface BannerTitleProps {
  title?: string;
  peach?: boolean;
  bottomSpace?: number;
}

/** The title alone, where it stands beside something else. */
export function BannerTitle({ peach, ...title }: BannerTitleProps) {
  return <SectionTitle {...title} color={peach ? 'var(--peach)' : undefined} />;
}

interface TapTargetProps {
  onTap: () => void;
  className?: string;
  label?: string;
  children?: ReactNode;
}

/** An entry that can be tapped; it holds only inline elements, laid out by `className`. */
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
