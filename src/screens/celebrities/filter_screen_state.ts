import type {
  FilterItems,
  FilterModel,
  Filters,
  FilterSubItems,
  FilterTitle,
} from '@/shop/designers/filters';
import { ChangeNotifier } from '@/core/state/change_notifier';
import type { PriceRange } from '@/screens/listing/refine/refine_choice';

/** The filters of a listing of looks. They are kept as long as the listing's page is open. */
export class FilterScreenState extends ChangeNotifier {
  /** The groups on offer. */
  globalCelebFilters: readonly Filters[] = [];
  /** The ticked values, which are sent with the next request. */
  filterModel: readonly FilterModel[] = [];
  /** Empty until the shopper changes a filter; until then the listing's address decides. */
  globalCelebFilterState: '' | 'modified' = '';
  /** A filter has changed since the listing was last loaded. */
  isPending = false;
  /** Headings that the shopper has opened, or closed where something below them was marked. */
  private tapped: readonly FilterTitle[] = [];

  /** Takes over the filters that a new listing offers, and those that its address has ticked. */
  offer(filters: readonly Filters[]): void {
    // An empty listing offers no filters; the old ones are kept, so that a choice can be taken
    // back.
    if (filters.length > 0) this.globalCelebFilters = filters;
    if (!this.globalCelebFilterState) this.filterModel = filters.flatMap(markedIn);
    this.notifyListeners();
  }

  isChosen({ field }: Field, { value }: Value): boolean {
    return this.filterModel.some(isEntry(field, value));
  }

  /** Ticks or unticks a value together with all values below it. */
  toggle(group: Filters, item: FilterItems): void {
    const all = [entryOf(group, item), ...item.subItems.map((sub) => entryOf(item, sub))];
    const others = this.without(all);
    this.choose(this.isChosen(group, item) ? others : [...others, ...all]);
  }

  toggleSubItem(item: FilterItems, sub: FilterSubItems): void {
    const entry = entryOf(item, sub);
    const others = this.without([entry]);
    this.choose(this.isChosen(item, sub) ? others : [...others, entry]);
  }

  /** Makes `value` the only one that is chosen in the group. */
  replace(group: Filters, value: Value): void {
    const others = this.filterModel.filter(({ parentId }) => parentId !== group.field);
    this.choose([...others, entryOf(group, value)]);
  }

  priceOf({ field }: Filters): PriceRange | undefined {
    const chosen = this.filterModel.find(({ parentId }) => parentId === field)?.selectedValue;
    const [min, max] = (chosen ?? '').split('-').map(Number);
    return chosen && min! <= max! ? { min: min!, max: max! } : undefined;
  }

  setPrice(group: Filters, range: PriceRange): void {
    const [min, max] = [Math.round(range.min), Math.round(range.max)];
    this.replace(group, { value: `${min}-${max}`, name: JSON.stringify({ max, min }) });
  }

  isOpen(title: FilterTitle): boolean {
    return title.hasSelection !== this.tapped.includes(title);
  }

  toggleTitle(title: FilterTitle): void {
    const others = this.tapped.filter((other) => other !== title);
    this.tapped = others.length < this.tapped.length ? others : [...others, title];
    this.notifyListeners();
  }

  clearAll(): void {
    this.filterModel = [];
    this.globalCelebFilterState = '';
    this.notifyListeners();
  }

  private choose(entries: readonly FilterModel[]): void {
    this.filterModel = entries;
    this.globalCelebFilterState = 'modified';
    this.isPending = true;
    this.notifyListeners();
  }

  private without(entries: readonly FilterModel[]): FilterModel[] {
    return this.filterModel.filter(
      (one) =>
        !entries.some(({ parentId, selectedValue }) => isEntry(parentId, selectedValue)(one)),
    );
  }
}

type Field = Pick<Filters, 'field'>;
type Value = Pick<FilterSubItems, 'value' | 'name'>;

const entryOf = ({ field }: Field, { value, name }: Value): FilterModel => ({
  parentId: field,
  selectedValue: value,
  selectedName: name,
});

const isEntry =
  (field: string | undefined, value: string | undefined) =>
  ({ parentId, selectedValue }: FilterModel): boolean =>
    parentId === field && selectedValue === value;

const markedIn = (group: Filters): FilterModel[] =>
  valuesOf(group)
    .filter(({ selected }) => selected)
    .flatMap((item) => [
      entryOf(group, item),
      ...item.subItems.filter(({ selected }) => selected).map((sub) => entryOf(item, sub)),
    ]);

/** All values of a group, those under its headings included. */
export const valuesOf = ({ items, titles }: Filters): FilterItems[] => [
  ...titles.flatMap((title) => title.items),
  ...items,
];
