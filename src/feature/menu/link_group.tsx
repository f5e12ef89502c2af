import { useId, useState } from 'react';
import type { LowerListing } from '@/core/models/side_navigation_model';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { Chevron } from './chevron';
import styles from './link_group.module.css';
import { MenuProvider } from './menu_provider';

interface LinkGroupProps {
  section: LowerListing;
  onToggled: (expanded: boolean) => void;
}

/** A heading that opens to a list of links. */
export function LinkGroup({ section, onToggled }: LinkGroupProps) {
  const context = usePageContext();
  const [expanded, setExpanded] = useState(false);
  const id = useId();
  const toggle = () => {
    setExpanded(!expanded);
    onToggled(!expanded);
  };
  return (
    <section className={styles.group}>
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
