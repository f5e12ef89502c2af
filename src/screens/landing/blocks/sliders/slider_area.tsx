/*
 * Puts a title above a row that the caller passes as children. On a plain ground that is all; on a
 * peach ground the title gets a header with an optional VIEW ALL, whose tap opens the card's
 * `view_all` link together with its tracking data.
 */
import type { ReactNode } from 'react';
import type { CardLayout, LandingAllButton } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { namedAfterBlock, openBlock, type Place } from '../../open_block';
import { BannerTitle } from '../block';
import styles from './slider_area.module.css';

interface SliderAreaProps extends Place {
  card: CardLayout;
  title?: string;
  peach?: boolean;
  children?: ReactNode;
}

/** A scrolling row below its title. On a peach ground, VIEW ALL stands beside the title. */
export function SliderArea({ card, title, peach, children, ...place }: SliderAreaProps) {
  const context = usePageContext();
  if (!peach) {
    return (
      <>
        <BannerTitle title={title} />
        {children}
      </>
    );
  }
  // The tap is labelled with the card's own title, which may differ from the `title` shown: the
  // celebrity row shows a fixed one.
  const { title: label = '', view_all: button } = card;
  const openAll = (link: LandingAllButton) => {
    const tap = { column: 0, label, section: 'View All', link: link.url ?? '' };
    openBlock(context, place, namedAfterBlock(link, title), tap);
  };
  // Without a `view_all` in the card, `onViewAll` stays undefined and the header is drawn without
  // the button.
  return (
    <div className={styles.area}>
      <SliderHeader title={title} onViewAll={button && (() => openAll(button))} />
      {children}
    </div>
  );
}

interface SliderHeaderProps {
  title?: string;
  /** If left out, there is no VIEW ALL. */
  onViewAll?: () => void;
  /**
   * In pixels, as React reads a plain number in a style.
   */
  height?: number;
}

export function SliderHeader({ title, onViewAll, height = 70 }: SliderHeaderProps) {
  return (
    <div className={styles.header} style={{ height }}>
      <BannerTitle title={title} serif />
      {onViewAll && (
        <button type="button" className={styles.viewAll} onClick={onViewAll}>
          VIEW ALL
        </button>
      )}
    </div>
  );
}
