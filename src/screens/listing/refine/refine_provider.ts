import type { ListingViewModel } from '@/shop/listing/listing_view_model';
import type { RefineModel } from '@/shop/listing/refine_model';
import { whileBusy } from '@/core/state/loader';
import { RefineNetworkProvider } from '@/shop/listing/refine_network_provider';
import type { ListingRequest } from '@/shop/listing/index/algolia_search_request';
import { AlgoliaSearchResponse } from '@/shop/listing/index/algolia_search_response';
import { ChangeNotifier } from '@/core/state/change_notifier';
import {
  filterClicked,
  filterReset,
  filterSearched,
  sortByClicked,
} from '@/shop/listing/click_trackhandler';
import { afterFrame } from '@/core/utils/after_frame';
import { customSnackBar } from '@/core/popups/toast';
import { AlgoliaBodyClassInit } from '@/shop/listing/query_state';
import {
  choiceOf,
  isNothing,
  nothingChosen,
  queryOf,
  type PriceRange,
  type RefineChoice,
  type Tick,
} from './refine_choice';
import { placeOf, refineGroups, type GroupName } from './refine_groups';

/** A request to the index, with its answer once that has arrived. */
interface Asked {
  arrival: Promise<ListingViewModel>;
  answer?: ListingViewModel;
}

type SortEntry = ReturnType<typeof AlgoliaSearchResponse.getSortIndex>[number];

/** How many answers are kept, for shoppers who tick and untick. */
const MOST_KEPT = 10;
/** Searches for shorter texts aren't reported. */
const REPORTED_LENGTH = 3;

export interface Refined {
  /** The address of the listing. */
  url: string;
  state: AlgoliaBodyClassInit;
  filters: readonly RefineModel[];
  /** The listing's first page, if it has already loaded. */
  listing?: ListingViewModel;
}

/**
 * One visit to the refine screen. It works on its own copy of the filters. The listing only gets
 * the result when the visit ends.
 */
export class RefineProvider extends ChangeNotifier {
  readonly plpUrl: string;
  readonly sortList = AlgoliaSearchResponse.getSortIndex();
  refineFilters: readonly RefineModel[];
  /** The name of the search index, which decides the order of the products. */
  sortByGroupValue: string;
  /** How many products the filters leave, such as "1,245"; undefined until the first answer. */
  total: string | undefined;
  private readonly plpBody: AlgoliaBodyClassInit;
  private readonly opened: RefineChoice;
  private applied: RefineChoice;
  private chosen: RefineChoice;
  private sortSelected: boolean | undefined;
  private readonly searches = new Map<GroupName, string>();
  private readonly asked = new Map<string, Asked>();

  constructor({ url, state, filters, listing }: Refined) {
    super();
    this.plpUrl = url;
    this.plpBody = state;
    this.refineFilters = filters;
    this.sortByGroupValue = state.indexName ?? '';
    this.sortSelected = state.sortSelected;
    this.opened = choiceOf(state, filters);
    this.applied = this.opened;
    this.chosen = this.opened;
    this.total = listing?.data?.totalRecords;
    if (listing) {
      this.keep(this.keyOf(state), { arrival: Promise.resolve(listing), answer: listing });
    } else void this.count();
  }

  group(name: string): RefineModel | undefined {
    return this.refineFilters.find((group) => group.name === name);
  }

  setSortByGroupValue({ name, indexName }: SortEntry): void {
    this.sortByGroupValue = indexName;
    this.sortSelected = true;
    sortByClicked(name, this.plpUrl);
    this.notifyListeners();
  }

  /** Whether anything is chosen in the group. */
  selectionDot(name: string): boolean {
    return name === 'Price' ? !!this.chosen.price : this.ticks(name as GroupName).length > 0;
  }

  checkEmpty(): boolean {
    return isNothing(this.chosen);
  }

  /** The ticked values of a group, in the order of their badges. */
  ticks(name: GroupName): readonly Tick[] {
    return this.chosen[name] ?? [];
  }

  isTicked(name: GroupName, { selfId }: RefineModel): boolean {
    return this.ticks(name).some(({ id }) => id === selfId);
  }

  /** How many values are ticked below this one; a ticked category counts as one. */
  ticksBelow(name: GroupName, value: RefineModel): number {
    if (this.isTicked(name, value)) return 1;
    return (value.list ?? []).reduce((sum, child) => sum + this.ticksBelow(name, child), 0);
  }

  /** Ticks or unticks a value. Ticking it unticks the values in `replaces`. */
  toggle(name: GroupName, value: RefineModel, replaces: RefineModel[] = []): void {
    const { name: label = '', selfId: id = '', colorCode } = value;
    const isTicked = this.isTicked(name, value);
    const { list, field, fieldValue } = placeOf(name, value);
    const { isInOrder } = refineGroups[name];
    filterClicked(!isTicked, field, fieldValue, this.plpUrl);
    const gone = new Set([id, ...replaces.map(({ selfId }) => selfId)]);
    const others = this.ticks(name).filter((tick) => !gone.has(tick.id));
    const tick: Tick = { id, list, name: label, colorCode };
    if (isTicked) this.untick(name, id);
    else this.choose({ [name]: isInOrder ? [...others, tick] : [tick, ...others] });
  }

  untick(name: GroupName, id: string): void {
    this.choose({ [name]: this.ticks(name).filter((tick) => tick.id !== id) });
  }

  get priceRange(): PriceRange | undefined {
    return this.chosen.price;
  }

  set priceRange(price: PriceRange | undefined) {
    this.choose({ price });
  }

  /** Resets a group to what was last applied. */
  restore(name: GroupName | 'price'): void {
    if (this.chosen[name] !== this.applied[name]) this.choose({ [name]: this.applied[name] });
  }

  /** Clears a group, including what was already applied. */
  clear(name: GroupName | 'price'): void {
    const nothing = { [name]: nothingChosen[name] };
    const isEmpty = [this.applied, this.chosen].every((choice) =>
      isNothing({ ...nothingChosen, [name]: choice[name] }),
    );
    if (isEmpty) return;
    this.applied = { ...this.applied, ...nothing };
    this.choose(nothing);
  }

  async clearAllFilters(): Promise<void> {
    filterReset(this.plpUrl);
    this.applied = nothingChosen;
    this.chosen = nothingChosen;
    this.notifyListeners();
    await this.algoliaApiCall();
  }

  searchText(name: GroupName): string {
    return this.searches.get(name) ?? '';
  }

  search(name: GroupName, text: string): void {
    this.searches.set(name, text);
    if (text.length >= REPORTED_LENGTH) {
      filterSearched(refineGroups[name].title, text, this.plpUrl);
    }
    this.notifyListeners();
  }

  /** Applies the chosen filters. Returns false if there are no products for them. */
  async algoliaApiCall(): Promise<boolean> {
    const { chosen } = this;
    const asked = this.ask(chosen);
    const answer = asked.answer ?? (await whileBusy(() => asked.arrival));
    if (answer.error !== undefined) {
      customSnackBar(answer.error);
      return false;
    }
    if (!answer.data?.list?.length) {
      customSnackBar(
        chosen.price ? 'No products found for the selected price range.' : 'No Products Found',
      );
      if (chosen.price) this.priceRange = undefined;
      return false;
    }
    this.applied = chosen;
    this.show(answer);
    return true;
  }

  /**
   * The listing's new query, with the filters applied last or, `fromSelections`, those chosen now.
   */
  sendFilterToPLP({ fromSelections = false } = {}): AlgoliaBodyClassInit {
    const state = fromSelections
      ? this.stateOf(this.chosen, { anew: true })
      : this.stateOf(this.applied);
    // The answer for exactly this query, if it has been loaded.
    state.listingModel = this.asked.get(this.keyOf(state))?.answer;
    return state;
  }

  private choose(change: Partial<RefineChoice>): void {
    this.chosen = { ...this.chosen, ...change };
    void this.count();
    this.notifyListeners();
  }

  /**
   * Draws the tick first and then asks for the counts, which are dropped if the shopper ticks on.
   */
  private async count(): Promise<void> {
    const { chosen } = this;
    await afterFrame();
    if (chosen !== this.chosen) return;
    const answer = await this.ask(chosen).arrival;
    if (chosen === this.chosen) this.show(answer);
  }

  /** An answer without products has no groups, so the old ones stay. */
  private show({ data }: ListingViewModel): void {
    this.total = data?.totalRecords;
    if (data?.filters?.length) this.refineFilters = data.filters;
    this.notifyListeners();
  }

  private ask(choice: RefineChoice): Asked {
    const request = this.requestOf(this.stateOf(choice));
    const key = JSON.stringify(request.body);
    const known = this.asked.get(key);
    if (known) return known;
    const arrival = RefineNetworkProvider.algoliaSearchFilter(request, this.plpUrl);
    const asked: Asked = { arrival };
    void arrival.then((answer) => {
      if (answer.error === undefined) asked.answer = answer;
      else this.asked.delete(key);
    });
    this.keep(key, asked);
    return asked;
  }

  private keep(key: string, asked: Asked): void {
    this.asked.set(key, asked);
    const [oldest] = this.asked.keys();
    if (this.asked.size > MOST_KEPT) this.asked.delete(oldest!);
  }

  private keyOf(state: AlgoliaBodyClassInit): string {
    return JSON.stringify(this.requestOf(state).body);
  }

  private requestOf(state: AlgoliaBodyClassInit): ListingRequest {
    return state.getAlgoliaClassBody(this.plpUrl, 0);
  }

  /** An unchanged choice keeps the listing's own arrays, which show that nothing has changed. */
  private stateOf(choice: RefineChoice, { anew = choice !== this.opened } = {}) {
    return new AlgoliaBodyClassInit({
      ...this.plpBody,
      ...(anew && queryOf(choice)),
      indexName: this.sortByGroupValue || undefined,
      sortSelected: this.sortSelected,
      listingModel: undefined,
    });
  }
}
