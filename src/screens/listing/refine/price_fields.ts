import { ChangeNotifier } from '@/core/state/change_notifier';
import { customSnackBar } from '@/core/popups/toast';
import type { PriceRange } from './refine_choice';
import type { RefineProvider } from './refine_provider';

type End = keyof PriceRange;

const PROBLEMS: Record<End, string> = {
  min: 'Value should be less than max value and selected max value and more than min value.',
  max: 'Value should be greater than min value and selected min value and less than max value.',
};

/** A price range that can be typed in two fields or set with a slider. */
export class PriceFields extends ChangeNotifier {
  /** The lowest and highest price of the products that the other filters leave. */
  readonly bounds: PriceRange;
  range!: PriceRange;
  texts!: Record<End, string>;

  constructor(private readonly refine: RefineProvider) {
    super();
    this.bounds = boundsOf(refine);
    this.showChosen();
  }

  /** Call while the slider is being moved: updates the fields, but doesn't apply the range. */
  setPriceRangeValue(range: PriceRange): void {
    this.range = range;
    this.write();
    this.notifyListeners();
  }

  /** Applies the range. One that covers all prices counts as no filter. */
  setPriceValue(): void {
    const { min, max } = this.range;
    const { priceRange } = this.refine;
    if (min === priceRange?.min && max === priceRange.max) return;
    const isFull = min <= this.bounds.min && max >= this.bounds.max;
    this.refine.priceRange = isFull ? undefined : this.range;
  }

  type(end: End, text: string): void {
    this.texts = { ...this.texts, [end]: text.replace(/\D/g, '') };
    this.notifyListeners();
  }

  /** Call when the shopper confirms a typed price with the keyboard's key. */
  submit(end: End): void {
    const typed = this.typed();
    const isValid = this.isWithin(typed[end]) && !(typed.min > typed.max);
    const other = end === 'min' ? 'max' : 'min';
    const kept = this.isWithin(typed[other]) ? typed[other] : this.range[other];
    this.choose({ ...this.range, [other]: kept, [end]: isValid ? typed[end] : this.bounds[end] });
    if (!isValid) customSnackBar(PROBLEMS[end]);
  }

  /**
   * Applies the typed prices, or resets them if they are invalid. Returns whether they were valid.
   */
  checkPriceConditions(): boolean {
    const typed = this.typed();
    const isValid = this.isWithin(typed.min) && this.isWithin(typed.max) && typed.min <= typed.max;
    this.choose(isValid ? typed : this.bounds);
    if (!isValid) customSnackBar('Please enter valid value range.');
    return isValid;
  }

  clearAllPrice(): void {
    this.refine.clear('price');
    this.showChosen();
  }

  showChosen(): void {
    this.range = this.refine.priceRange ?? this.bounds;
    this.write();
    this.notifyListeners();
  }

  private choose(range: PriceRange): void {
    this.range = range;
    this.write();
    this.setPriceValue();
    this.notifyListeners();
  }

  private typed(): PriceRange {
    const read = (text: string) => (text ? Number(text) : Number.NaN);
    return { min: read(this.texts.min), max: read(this.texts.max) };
  }

  private isWithin(price: number): boolean {
    return price >= this.bounds.min && price <= this.bounds.max;
  }

  private write(): void {
    const { min, max } = this.range;
    this.texts = { min: String(min), max: String(max) };
  }
}

/** In whole rupees. Includes the chosen range, even if the other filters leave less. */
function boundsOf(refine: RefineProvider): PriceRange {
  const { min, max } = refine.group('Price') ?? {};
  const ends = [Math.floor(Number(min)), Math.ceil(Number(max))].filter(Number.isFinite);
  const all = [...ends, ...Object.values(refine.priceRange ?? {})];
  return all.length > 0 ? { min: Math.min(...all), max: Math.max(...all) } : { min: 0, max: 0 };
}
