import type { ReactNode } from 'react';
import type { CardLayout, LandingAllButton } from '@/core/models/landing_model';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { namedAfterBlock, openBlock, type Place } from '../../open_block';
import { BannerTitle } from '../block';
import styles from './slider_area.module.css';

interface SliderAreaProps extends Place {
  card: CardLayout;
  title?: string;
  peach?: boolean;
  children?: ReactNode;
}

/** A row below its title; on peach, the row's only VIEW ALL stands beside the title. */
export function SliderArea({ card, title, peach, children, ...place }: SliderAreaProps) {
  const heading = <BannerTitle title={title} peach={peach} />;
  if (!peach) {
    return (
      <>
        {heading}
        {children}
      </>
    );
  }
  return (
    <div className={styles.area}>
      <div className={styles.header}>
        {heading}
        {card.view_all && (
          <ViewAll {...place} button={namedAfterBlock(card.view_all, title)} label={card.title} />
        )}
      </div>
      {children}
    </div>
  );
}

interface ViewAllProps extends Place {
  button: LandingAllButton;
  label?: string;
}

function ViewAll({ button, label = '', ...place }: ViewAllProps) {
  const context = usePageContext();
  const tap = { column: 0, label, section: 'View All', link: button.url ?? '' };
  return (
    <button
      type="button"
      className={styles.viewAll}
      onClick={() => openBlock(context, place, button, tap)}
    >
      VIEW ALL
    </button>
  );
}
