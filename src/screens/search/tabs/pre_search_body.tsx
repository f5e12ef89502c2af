/*
 * Lays out what the search screen offers before a search: the tiles for searching by photo, and
 * below them the proposals in tabs.
 */
import { memo } from 'react';
import type { PreSearchModel } from '../pre_search_model';
import { PhotoSearchTiles } from '../photo_search_tiles';
import { CategoriesTab, DesignersTab, HotTrendsTab } from './facet_tabs';
import { RecentTab } from './recent_tab';
import { SearchTabs } from './search_tabs';

/** Suggestions, shown before the shopper types anything. */
export const PreSearchBody = memo(function PreSearchBody(props: { proposed: PreSearchModel }) {
  const { proposed } = props;
  // The four tabs stay even if a list is empty. As no `of` is passed, the opened tab also stays
  // open when new proposals arrive.
  return (
    <>
      <PhotoSearchTiles />
      <SearchTabs
        tabs={[
          { title: 'Recent', body: <RecentTab proposed={proposed} /> },
          { title: 'Category', body: <CategoriesTab items={proposed.categories} /> },
          { title: 'Top designer', body: <DesignersTab items={proposed.designers} /> },
          { title: 'Hottest Trends', body: <HotTrendsTab items={proposed.curates} /> },
        ]}
      />
    </>
  );
});
