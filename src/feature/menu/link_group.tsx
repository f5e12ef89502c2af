import { useId, useRef, useState } from 'react';
import type { LowerListing } from '@/core/models/side_navigation_model';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { Chevron } from './chevron';
import styles from './link_group.module.css';
import { MenuProvider } from './menu_provider';

/** A group takes this long to open; only then is it known how far it reaches. */
const OPENING = 200;

/** A heading that opens to a list of links. */
export function LinkGroup({ section }: { section: LowerListing }) {
  const context = usePageContext();
  const [expanded, setExpanded] = useState(false);
  const group = useRef<HTMLElement>(null);
  const id = useId();
  /** As far as the end of the group shows, but its heading never leaves the screen. */
  const scrollToBottom = () =>
    group.current?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
  const toggle = () => {
    setExpanded(!expanded);
    if (!expanded) setTimeout(scrollToBottom, OPENING);
  };
  return (
    <section ref={group} className={styles.group}>
      <button
        type="button"
        className={styles.heading}
        aria-expanded={expanded}
        aria-controls={id}
        onClick={toggle}
      >
        {section.title ?? 'VEMRA'}
        <Chevron className={styles.arrow} />
      </button>
      <div id={id} className={styles.fold} inert={!expanded}>
        <ul className={styles.links}>
          {section.list?.map((entry, index) => (
            <li key={`${index} ${entry.title}`}>
              <button
                type="button"
                className={styles.link}
                onClick={() => void new MenuProvider().onClickExpandTile(context, entry)}
              >
                {entry.title ?? 'VEMRA'}
              </button>
            </li>
          ))}
        </ul>
      </div>
    </section>
  );
}
