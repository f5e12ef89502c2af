import type { ReactNode } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { refineGroups, type GroupName } from './refine_groups';
import type { RefineProvider } from './refine_provider';
import { RefineAppbarWidget } from './refine_appbar_widget';
import { RefineBadges } from './refine_badges';
import { RefineButton } from './refine_button';
import { RefineSearchBar } from './refine_search_bar';
import styles from './refine_group_page.module.css';

export interface RefineGroupProps {
  refine: RefineProvider;
  /** The group's name in the answers of the index. */
  name: string;
  /** The refine screen that the page was opened from. */
  screen: PageContext;
}

interface RefineGroupPageProps extends RefineGroupProps {
  name: GroupName;
  hasSearch?: boolean;
  children: ReactNode;
}

/** The frame of the pages on which values are ticked. */
export function RefineGroupPage(props: RefineGroupPageProps) {
  const { refine, name, screen, hasSearch = true, children } = props;
  const context = usePageContext();
  const back = () => {
    refine.restore(name);
    context.close();
  };
  const apply = () => {
    void refine.algoliaApiCall();
    context.close();
  };
  return (
    <div className={styles.page}>
      <RefineAppbarWidget
        title={refineGroups[name].title}
        refine={refine}
        onBack={back}
        onClose={() => closeRefine(refine, screen, context)}
      />
      <div className={styles.head}>
        {hasSearch && <RefineSearchBar refine={refine} name={name} />}
        <RefineBadges refine={refine} name={name} />
      </div>
      {children}
      <RefineButton onClear={() => refine.clear(name)} onApply={apply} />
    </div>
  );
}

/** Closes the refine pages. The listing shows the filters that were applied last. */
export function closeRefine(refine: RefineProvider, ...pages: PageContext[]): void {
  const state = refine.sendFilterToPLP();
  for (const page of pages) page.close(state);
}
