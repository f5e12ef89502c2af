import type { CelebrityData, CelebrityList } from '@/shop/designers/celebrity_list';
import type { Sort } from '@/shop/designers/filters';
import { CelebrityProvider, type CelebrityQuery } from '@/shop/designers/celebrity_provider';
import { PagedLoad } from '@/core/state/paged_load';
import { FilterScreenState } from './filter_screen_state';

/** The looks of a celebrity page, as the shopper has sorted and filtered them. */
export class CelebrityStyles extends PagedLoad<CelebrityList, CelebrityData> {
  readonly filter = new FilterScreenState();
  sortOptions: readonly Sort[] = [];
  globalCelebSort: Sort | undefined;
  /** A filter leaves out some of the looks. */
  isNarrowed = false;

  constructor(globalCelebPageUrl: string) {
    // All pages use the query of the first one, even if the shopper changes it while they load.
    let query: CelebrityQuery;
    super({
      fetch: (page) => {
        if (page === 0) query = this.queryFor(globalCelebPageUrl);
        return CelebrityProvider.celebrityStyle(query, page + 1);
      },
      read: ({ list, pageLinks }, page) => {
        const hasMore = list.length > 0 && pageLinks.length > 0;
        return { items: list, maxPages: page + (hasMore ? 2 : 1) };
      },
    });
  }

  sortBy(sort: Sort): void {
    // The sort address of a filtered list contains the filter, which the shopper may take back
    // later.
    const isNarrowed = this.filter.globalCelebFilterState !== '';
    this.globalCelebSort = isNarrowed ? { ...sort, url: undefined } : sort;
    void this.refresh();
  }

  protected override adopt(answer: CelebrityList): void {
    super.adopt(answer);
    this.sortOptions = answer.sort;
    this.filter.offer(answer.filters);
  }

  private queryFor(pageUrl: string): CelebrityQuery {
    const { globalCelebSort: sort, filter } = this;
    const filters = filter.globalCelebFilterState ? filter.filterModel : undefined;
    filter.isPending = false;
    this.isNarrowed = !!filters?.length;
    return { url: pageUrl, sort, filters };
  }
}
