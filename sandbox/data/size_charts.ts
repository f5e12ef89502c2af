import { kinds } from './catalogue/categories';
import type { Product } from './catalogue/product';
import { sizeRuns, type Size } from './catalogue/sizes';
import { photo } from './photo';

/** The smallest size in inches, and how much each further one adds. */
type Row = [name: string, smallest: number, step: number];

interface Measures {
  sizes: readonly Size[];
  rows: Row[];
  /** What the pictures show being measured. */
  subject: string;
}

const women: Measures = {
  sizes: sizeRuns.clothing,
  rows: [
    ['Bust', 32, 2],
    ['Waist', 26, 2],
    ['Hip', 35, 2],
    ['Shoulder', 13.5, 0.5],
    ['Sleeve Length', 21, 0.25],
  ],
  subject: 'measured-woman',
};

const men: Measures = {
  sizes: sizeRuns.clothing,
  rows: [
    ['Chest', 36, 2],
    ['Waist', 30, 2],
    ['Shoulder', 16.5, 0.5],
    ['Length', 40, 0.5],
  ],
  subject: 'measured-man',
};

const children: Measures = {
  sizes: sizeRuns.kids,
  rows: [
    ['Height', 32, 2.5],
    ['Chest', 20, 1],
    ['Waist', 19.5, 0.75],
  ],
  subject: 'girl',
};

const feet: Measures = {
  sizes: sizeRuns.footwear,
  rows: [['Foot Length', 8.75, 0.25]],
  subject: 'juttis',
};

const bags: Measures = {
  sizes: sizeRuns.bag,
  rows: [
    ['Height', 6, 0],
    ['Width', 9, 0],
  ],
  subject: 'clutch',
};

const byDepartment: Record<string, Measures> = { Women: women, Men: men, Kids: children };
const bySizes = new Map<readonly Size[] | undefined, Measures>([
  [sizeRuns.footwear, feet],
  [sizeRuns.bag, bags],
]);

const CHARTS_OF_A_HOUSE = 1000;

const written = (value: number) => String(Math.round(value * 100) / 100);

/**
 * The sizes of a house, also those that a piece doesn't come in. Half of the houses measure in
 * centimetres and let the shopper switch; the others know inches alone.
 */
export function sizeChart(designerId: number, kindId: number) {
  const kind = kinds.find(({ id }) => id === kindId);
  const measures = bySizes.get(kind?.sizes) ?? byDepartment[kind?.department.name ?? ''];
  if (!measures) return undefined;
  const { sizes, rows, subject } = measures;
  const isMetric = designerId % 2 === 0;
  const palette = isMetric ? 'sage' : 'rose';
  return {
    size_chart_id: designerId * CHARTS_OF_A_HOUSE + kindId,
    measurement_type: measures === bags ? 'ready' : 'body',
    measurements_unit: isMetric ? 'cm' : 'in',
    conversion_toggle: isMetric,
    measurement_note: {
      body: 'Taken on the body, with the tape lying close.',
      ready: 'Taken on the finished piece, laid flat.',
    },
    size_chart_note: isMetric ? '' : 'All measures are in inches.',
    size_chart_measurement_message: isMetric ? 'Measures of the body' : '',
    images: ['', '-close'].map((view) => photo(`${subject}-${palette}${view}`, 1)),
    parameter_list: Object.fromEntries(rows.map(([name], index) => [String(index + 1), name])),
    list: sizes.map((size, step) => ({
      size_id: size.id,
      size_name: size.name,
      measurement: rows.map(([name, smallest, more], index) => {
        const inches = smallest + step * more;
        return {
          parameter_id: index + 1,
          parameter_name: name,
          value_cm: written(Math.round(inches * 25.4) / 10),
          value_inches: written(inches),
        };
      }),
    })),
  };
}

export const sizeChartById = (id: number) =>
  sizeChart(Math.floor(id / CHARTS_OF_A_HOUSE), id % CHARTS_OF_A_HOUSE);

/** The outside service that recommends sizes knows the clothes of one designer in five. */
export const hasSizeFinder = ({ designer, range, sizes }: Product): boolean =>
  designer.id % 5 === 3 && range.kind.sizes === sizeRuns.clothing && sizes.length > 0;
