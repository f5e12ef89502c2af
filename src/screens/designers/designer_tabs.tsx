import { useState } from 'react';
import { useValue } from '@/core/state/use_model';
import { Pager, usePager } from '@/core/scrolling/pager';
import type { DesignerDirectory } from './designer_directory';
import { AllDesigner, FeaturedDesigner, MyDesigner } from './designer_lists';
import styles from './designer_tabs.module.css';

const tabs = [
  { title: 'ALL', Body: AllDesigner },
  { title: 'FEATURED', Body: FeaturedDesigner },
  { title: 'MY DESIGNER', Body: MyDesigner },
];

/** The lists side by side. Each loads when it is first opened, and keeps its scroll position. */
export function DesignerTabs({ directory }: { directory: DesignerDirectory }) {
  const pager = usePager();
  const current = useValue(pager.currentPage);
  const [seen, setSeen] = useState([current]);
  if (!seen.includes(current)) setSeen([...seen, current]);
  // A jump, not a slide, to a tab further away: the tabs between would load without being looked
  // at.
  const open = (tab: number) =>
    Math.abs(tab - current) > 1 ? pager.jumpTo(tab) : pager.slideTo(tab);
  return (
    <>
      <div className={styles.bar} role="tablist" style={{ '--tab': current }}>
        {tabs.map(({ title }, tab) => (
          <button
            key={title}
            type="button"
            role="tab"
            aria-selected={tab === current}
            onClick={() => open(tab)}
          >
            {title}
          </button>
        ))}
      </div>
      <Pager pager={pager} className={styles.lists}>
        {tabs.map(({ title, Body }, tab) => (
          <section key={title} role="tabpanel" aria-label={title} inert={tab !== current}>
            {seen.includes(tab) && <Body directory={directory} />}
          </section>
        ))}
      </Pager>
    </>
  );
}
