import { ChangeNotifier } from '@/core/state/change_notifier';
import { shopperForgotten } from '@/shop/account/forget_shopper';
import { ScreenLoad } from '@/core/state/screen_load';
import { TextValidation } from '@/core/forms/validators';
import type { PostSearchModel } from './post_search_model';
import type { PreSearchModel } from './pre_search_model';
import { SearchRepo } from './search_repo';

const PAUSE_IN_TYPING = 400;

/** What is wrong with the typed words, such as being too short; undefined if nothing is. */
export const faultOf = (text: string): string | undefined =>
  TextValidation.validateBasicText(text, { fromSearch: true });

/** The text of the search box, the shop's suggestions, and the results. */
export class SearchViewModel extends ChangeNotifier {
  searchText = '';
  /** The words that were last searched for. */
  searchQuery = '';
  readonly proposals = new ScreenLoad<PreSearchModel>((again) =>
    SearchRepo.getPreSearchData({ ahead: !again }),
  );
  /** The old results stay until new ones arrive, so that nothing flashes during typing. */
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

  /** Repeats whatever has failed. */
  retry(): void {
    for (const load of [this.proposals, this.results]) {
      if (load.error !== undefined) void load.load();
    }
  }

  /** Call for every change of the text. If it is too short to search for, the results stay. */
  onSearchQueryChanged(text: string): void {
    this.searchText = text;
    this.notifyListeners();
    clearTimeout(this.pause);
    this.forgetVainSearch();
    if (!faultOf(text)) this.pause = setTimeout(() => void this.search(text), PAUSE_IN_TYPING);
  }

  clearSearchField(): void {
    this.onSearchQueryChanged('');
    this.forgetSearch();
  }

  /**
   * The button that clears a search is gone when the box is empty, so "nothing found" and a failure
   * are cleared here.
   */
  private forgetVainSearch(): void {
    const { answer, error } = this.results;
    if (this.searchText === '' && (answer?.isEmpty || error !== undefined)) this.forgetSearch();
  }

  private forgetSearch(): void {
    this.searchQuery = '';
    this.results.clear();
  }

  private async search(query: string): Promise<void> {
    if (query === this.searchQuery && this.results.error === undefined) return;
    this.searchQuery = query;
    await this.results.load();
    this.forgetVainSearch();
  }
}
