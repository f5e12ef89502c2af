import { ChangeNotifier } from '@/core/state/change_notifier';

interface Unit {
  name: string;
  example: string;
}

interface Scale {
  /** The form starts with the first unit. */
  units: readonly [Unit, Unit];
  /** How many of the second unit make one of the first. */
  rate: number;
}

export const WEIGHT: Scale = {
  units: [
    { name: 'Kilograms', example: 'Ex: 65' },
    { name: 'Pounds', example: 'Ex: 143' },
  ],
  rate: 2.205,
};

const lengths = (inches: number, centimetres: number): Scale => ({
  units: [
    { name: 'inch', example: `Ex: ${inches}` },
    { name: 'cm', example: `Ex: ${centimetres}` },
  ],
  rate: 2.54,
});

export const BUST = lengths(38, 97);
export const WAIST = lengths(32, 81);

const LONGEST = 3;

/** One measurement of the form, as text, in one of two units. */
export class BodyMeasure extends ChangeNotifier {
  text = '';
  private current: 0 | 1 = 0;

  constructor(private readonly scale: Scale) {
    super();
  }

  get unit(): Unit {
    return this.scale.units[this.current];
  }

  /** The typed number with its unit. */
  get withUnit(): string {
    return `${this.text} ${this.unit.name}`;
  }

  edit(typed: string): void {
    this.text = edited(this.text, typed);
    this.notifyListeners();
  }

  convert(): void {
    if (this.text) this.text = inHundredths(this.converted);
    this.current = this.current === 0 ? 1 : 0;
    this.notifyListeners();
  }

  /**
   * The number in the first or the second unit: as it was typed if that unit is selected, otherwise
   * the exact conversion.
   */
  inUnit(unit: 0 | 1): string {
    if (!this.text) return '';
    return unit === this.current ? this.text.replace(/\.$/, '') : String(this.converted);
  }

  startOver(text = ''): void {
    this.text = text;
    this.current = 0;
    this.notifyListeners();
  }

  private get converted(): number {
    const { rate } = this.scale;
    return this.current === 0 ? Number(this.text) * rate : Number(this.text) / rate;
  }
}

/** Floating point stores 143.325 as slightly less, which would round down without `toPrecision`. */
const inHundredths = (value: number): string =>
  (Math.round(Number((value * 100).toPrecision(12))) / 100).toFixed(2);

/** Allows three digits before the point, or as many as a conversion has put there. */
function edited(before: string, typed: string): string {
  const [whole = '', ...decimals] = typed
    .replace(',', '.')
    .replaceAll(/[^\d.]/g, '')
    .split('.');
  const [wholeBefore = ''] = before.split('.');
  if (decimals.length > 0) {
    const fits = whole.length <= Math.max(LONGEST, wholeBefore.length);
    return fits ? `${whole || '0'}.${decimals.join('')}` : before;
  }
  // Deleting the point of 96.52 must not make it 9652.
  if (before.includes('.') && whole === before.replace('.', '')) return wholeBefore;
  return whole.length <= Math.max(LONGEST, wholeBefore.length) ? whole : whole.slice(0, LONGEST);
}
