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
import { AlgoliaBodyClassInit } from '@/shop/listing/address/algolia_body_class_init';
import {
  choiceOf,
  isNothing,
  nothingChosen,
  queryOf,
  type PriceRange,
  type RefineChoice,
  type Tick,
} from './refine_choice';
import { isInOrder, placeOf, refineGroups, type GroupName } from './refine_groups';

/** An answer of the index, once it is there. */
interface Asked {
  arrival: Promise<ListingViewModel>;
  answer?: ListingViewModel;
}

type SortEntry = ReturnType<typeof AlgoliaSearchResponse.getSortIndex>[number];

/** Enough for a shopper who ticks and unticks. */
const MOST_KEPT = 10;
/** Shorter texts find too much to be worth a report. */
const REPORTED_LENGTH = 3;

export interface Refined {
  /** The address of the listing, its query, and the groups that its products offer. */
  url: string;
  state: AlgoliaBodyClassInit;
  filters: readonly RefineModel[];
  /** Its first page, if that is there. */
  listing?: ListingViewModel;
}

/**
 * One visit to the refine screen. It works on a choice of its own; the listing learns of it only by
 * the state that it is handed when the visit ends.
 */
export class RefineProvider extends ChangeNotifier {
  readonly plpUrl: string;
  readonly sortList = AlgoliaSearchResponse.getSortIndex();
  refineFilters: readonly RefineModel[];
  /** The index that gives the products their order. */
  sortByGroupValue: string;
  /** How many products are left, as "1,245"; absent while nobody knows. */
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

  /** Whether anything of the group is chosen. */
  selectionDot(name: string): boolean {
    return name === 'Price' ? !!this.chosen.price : this.ticks(name as GroupName).length > 0;
  }

  checkEmpty(): boolean {
    return isNothing(this.chosen);
  }

  /** In the order of their badges. */
  ticks(name: GroupName): readonly Tick[] {
    return this.chosen[name] ?? [];
  }

  isTicked(name: GroupName, { selfId }: RefineModel): boolean {
    return this.ticks(name).some(({ id }) => id === selfId);
  }

  /** How many ticks lie below a value; one that is ticked as a whole counts as one. */
  ticksBelow(name: GroupName, value: RefineModel): number {
    if (this.isTicked(name, value)) return 1;
    return (value.list ?? []).reduce((sum, child) => sum + this.ticksBelow(name, child), 0);
  }

  /** A tick takes the place of those of the values that it `replaces`. */
  toggle(name: GroupName, value: RefineModel, replaces: RefineModel[] = []): void {
    const { name: label = '', selfId: id = '', colorCode } = value;
    const isTicked = this.isTicked(name, value);
    const { list, field } = placeOf(name, value);
    filterClicked(!isTicked, field, label.replace(/^All /, ''), this.plpUrl);
    const gone = new Set([id, ...replaces.map(({ selfId }) => selfId)]);
    const others = this.ticks(name).filter((tick) => !gone.has(tick.id));
    const tick: Tick = { id, list, name: label, colorCode };
    if (isTicked) this.untick(name, id);
    else this.choose({ [name]: isInOrder(name) ? [...others, tick] : [tick, ...others] });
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

  /** Takes back what was chosen of a group since it was last applied. */
  restore(name: GroupName | 'price'): void {
    if (this.chosen[name] !== this.applied[name]) this.choose({ [name]: this.applied[name] });
  }

  /** Empties a group, and what was applied of it. */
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

  /** Applies what is chosen, and tells whether it has left any products. */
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

  /** What the listing is to show: what was applied last, or what is chosen now. */
  sendFilterToPLP({ fromSelections = false } = {}): AlgoliaBodyClassInit {
    const state = fromSelections
      ? this.stateOf(this.chosen, { anew: true })
      : this.stateOf(this.applied);
    // An answer belongs to exactly the state that it was asked for.
    state.listingModel = this.asked.get(this.keyOf(state))?.answer;
    return state;
  }

  private choose(change: Partial<RefineChoice>): void {
    this.chosen = { ...this.chosen, ...change };
    void this.count();
    this.notifyListeners();
  }

  /** The tick is seen first; what it means for the counts follows, if it is still the latest. */
  private async count(): Promise<void> {
    const { chosen } = this;
    await afterFrame();
    if (chosen !== this.chosen) return;
    const answer = await this.ask(chosen).arrival;
    if (chosen === this.chosen) this.show(answer);
  }

  /** Without any products the index counts nothing, so the groups stay as they are. */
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

  /** The listing knows its own lists again; others mean that it has to show something else. */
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
