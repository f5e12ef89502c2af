import { ChangeNotifier } from '@/core/state/change_notifier';
import { shopperForgotten } from '@/shop/account/forget_shopper';
import { ScreenLoad } from '@/core/state/screen_load';
import { TextValidation } from '@/core/forms/validators';
import type { PostSearchModel } from './post_search_model';
import type { PreSearchModel } from './pre_search_model';
import { SearchRepo } from './search_repo';

const PAUSE_IN_TYPING = 400;

/** What is wrong with the words of a search, if anything. */
export const faultOf = (text: string): string | undefined =>
  TextValidation.validateBasicText(text, { fromSearch: true });

/** The search box, what the shop proposes for it, and what it finds for the words in it. */
export class SearchViewModel extends ChangeNotifier {
  searchText = '';
  /** The latest words that were searched for. */
  searchQuery = '';
  readonly proposals = new ScreenLoad<PreSearchModel>((again) =>
    SearchRepo.getPreSearchData({ ahead: !again }),
  );
  /** Stands until the next answer takes its place, so that nothing flashes between two letters. */
  readonly results = new ScreenLoad<PostSearchModel>(() =>
    SearchRepo.searchAutoComplete(this.searchQuery),
  );
  private pause: ReturnType<typeof setTimeout> | undefined;
  private readonly unfollow = shopperForgotten.addListener(() => this.clearSearchField());

  constructor() {
    super();
    void this.getPreSearchData();
  }

  override dispose(): void {
    this.unfollow();
    super.dispose();
  }

  getPreSearchData(): Promise<void> {
    return this.proposals.load();
  }

  /** Asks once more for what has failed. */
  retry(): void {
    for (const load of [this.proposals, this.results]) {
      if (load.error !== undefined) void load.load();
    }
  }

  /** Every change of the field. Words that are too short leave the results as they are. */
  onSearchQueryChanged(text: string): void {
    this.searchText = text;
    this.notifyListeners();
    clearTimeout(this.pause);
    // An empty box has no button to clear it: what found nothing makes room by itself.
    if (text === '' && this.results.answer?.isEmpty) this.forgetSearch();
    if (!faultOf(text)) this.pause = setTimeout(() => this.search(text), PAUSE_IN_TYPING);
  }

  clearSearchField(): void {
    this.onSearchQueryChanged('');
    this.forgetSearch();
  }

  private forgetSearch(): void {
    this.searchQuery = '';
    this.results.clear();
  }

  private search(query: string): void {
    if (query === this.searchQuery && this.results.error === undefined) return;
    this.searchQuery = query;
    void this.results.load();
  }
}
