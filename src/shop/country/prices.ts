import { num, type Field } from '@/core/utils/json_record';
import { currentPlace } from '@/shop/shopper/current_place';
import { crashlytics } from '@/platform/services/crashlytics';

/** Rounds -2.5 to -3, where Math.round gives -2. */
export function roundHalfAwayFromZero(value: number): number {
  return Math.sign(value) * Math.round(Math.abs(value)) + 0;
}

/** Unlike Number(), which gives 0 for a blank text, this refuses it. */
export function parseDecimal(text: string): number {
  const value = text.trim() === '' ? Number.NaN : Number(text);
  if (Number.isNaN(value)) throw new TypeError(`"${text}" is no number`);
  return value;
}

export function parseWhole(text: string): number {
  if (!/^\s*[+-]?\d+\s*$/.test(text)) throw new TypeError(`"${text}" is no whole number`);
  return Number(text);
}

/**
 * Amounts as they are shown: whole, with thousands grouped by commas. `Intl.NumberFormat` would first
 * load the tables of its languages, which takes a slow phone about 100 ms.
 */
export const currencyGlobal = {
  format: (value: number): string =>
    String(roundHalfAwayFromZero(value)).replace(/\B(?=(\d{3})+$)/g, ','),
};

export const digitFormatter = (value: number): string => currencyGlobal.format(value);

/** Without an exchange rate, prices are shown in rupees. */
const rate = () => currentPlace.globalCurrencyRate || 1;

/** From rupees to the shopper's currency. */
export const priceOnRateConvert = (price = '0.0'): number => parseDecimal(price) / rate();

/** A price in rupees as a whole amount of the shopper's currency. */
export const ownPrice = (rupees: string): string =>
  String(roundHalfAwayFromZero(priceOnRateConvert(rupees)));

/** A price in rupees as the shopper reads it. */
export const displayPrice = (rupees?: string): string => digitFormatter(priceOnRateConvert(rupees));

export const priceOnRateConverttoINR = (price = '0.0'): number => parseDecimal(price) * rate();

/** A price field as a number. If it isn't one, it counts as 0 and is reported. */
export function commaStringToDouble(value: unknown): number {
  try {
    return parseDecimal(String(value ?? '0.0').replaceAll(',', ''));
  } catch (error) {
    crashlytics.recordError(error);
    return 0;
  }
}

const handleIntDouble = (value: number | undefined): number | undefined =>
  value === undefined ? undefined : roundHalfAwayFromZero(value);

/** A price or a discount that counts in whole numbers. Some services of the shop send decimals. */
export const whole = (key: string): Field<number | undefined> => ({
  ...num(key),
  read: (value, source) => handleIntDouble(num(key).read(value, source)),
});

export interface PriceRange {
  name: string;
  max: number;
  min: number;
}

/** The price ranges of the shop's listings. A link names only `max`; `min` belongs to it. */
const steps = [
  { max: 50_000, min: 0 },
  { max: 70_000, min: 20_000 },
  { max: 100_000, min: 50_000 },
  { max: 200_000, min: 100_000 },
  { max: 300_000, min: 200_000 },
  { max: 500_000, min: 300_000 },
];

/** Reads the part of a listing's link that names a price, such as "sarees-under-70000". */
export function aGNamePriceFormatRemUnder(segment: string): PriceRange {
  const pieces = segment.split('-');
  const under = pieces.indexOf('under');
  const last = under < 0 ? pieces.length - 1 : under + 1;
  try {
    const max = parseWhole(pieces[last] ?? '');
    const name = pieces.slice(0, under < 0 ? last : under).join(' ');
    return { name, max, min: steps.find((step) => max <= step.max)?.min ?? 0 };
  } catch {
    return { name: segment, max: 10_000, min: 0 };
  }
}

/** An amount as a shopper types it; 0 unless it is a whole number. */
export function typedAmount(text: string): number {
  const typed = text.trim();
  return /^\d+$/.test(typed) ? Number(typed) : 0;
}
