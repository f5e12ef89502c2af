/** `key` is the label that the shopper sees, `value` is what the size service gets. */
export interface SizeFinderHeightModel {
  key: string;
  value: string;
}

const SMALLEST = 4 * 12;
const TALLEST = 7 * 12;

/** The size service expects 190 cm for this height, although 190.5 would round to 191. */
const SIX_FEET_THREE = 6 * 12 + 3;

function heightOf(inches: number): SizeFinderHeightModel {
  const cm = inches === SIX_FEET_THREE ? 190 : Math.round(inches * 2.54);
  const label = `${Math.floor(inches / 12)} Feet ${inches % 12} inch (${cm} cm)`;
  return { key: label, value: String(cm) };
}

/** The first entry means that no height is selected. */
export const sizeFinderHeightList: readonly SizeFinderHeightModel[] = [
  { key: '-- Please Select --', value: 'default' },
  ...Array.from({ length: TALLEST - SMALLEST + 1 }, (_, step) => heightOf(SMALLEST + step)),
];
