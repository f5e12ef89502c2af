/** The label that the shopper chooses, and what the service is sent for it. */
export interface SizeFinderHeightModel {
  key: string;
  value: string;
}

const SMALLEST = 4 * 12;
const TALLEST = 7 * 12;

/** The service's own table rounds these down. */
const SIX_FEET_THREE = 6 * 12 + 3;

function heightOf(inches: number): SizeFinderHeightModel {
  const cm = inches === SIX_FEET_THREE ? 190 : Math.round(inches * 2.54);
  const label = `${Math.floor(inches / 12)} Feet ${inches % 12} inch (${cm} cm)`;
  return { key: label, value: String(cm) };
}

/** The first one stands for none. */
export const sizeFinderHeightList: readonly SizeFinderHeightModel[] = [
  { key: '-- Please Select --', value: 'default' },
  ...Array.from({ length: TALLEST - SMALLEST + 1 }, (_, step) => heightOf(SMALLEST + step)),
];
