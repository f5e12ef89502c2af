import type { ProductData } from '@/shop/product/product_data';
import type {
  Measurement,
  SizeGuideData,
  SizeGuideResponse,
} from '@/shop/product/sizes/size_guide';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { ProductDetailProvider } from '@/shop/product/product_detail_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { useValue } from '@/core/state/use_model';

/** The size chart of a product's designer. */
export class SizeChart extends ScreenLoad<SizeGuideResponse> {
  constructor(product: () => ProductData | undefined) {
    super(async () => {
      const known = product();
      return known ? ProductDetailProvider.getSizeGuide(known) : { error: FAILURE_TEXT };
    });
  }
}

export const units = ['in', 'cm'] as const;
export type Unit = (typeof units)[number];

/**
 * The unit that the shopper has chosen on any chart, which also holds for the next ones; undefined
 * until she has chosen one.
 */
export const MeasurementUnitValueNotifier = {
  currentUnit: new ValueNotifier<Unit | undefined>(undefined),
};

export const hasUnitSwitch = (chart: SizeGuideData): boolean =>
  !!chart.conversionToggle && !!chart.sizeChartMeasurementMessage;

/** The unit that both the switch and the table of a chart use. */
export function useUnit(chart: SizeGuideData): Unit {
  const chosen = useValue(MeasurementUnitValueNotifier.currentUnit);
  const own = chart.measurementsUnit?.toLowerCase() === 'cm' ? 'cm' : 'in';
  return hasUnitSwitch(chart) ? (chosen ?? own) : own;
}

export interface ComparedSizes {
  columns: string[];
  rows: Row[];
}

interface Row {
  sizeId: number;
  name: string;
  /** One measurement for each column; undefined where the chart has none. */
  cells: (Measurement | undefined)[];
}

const columnOf = ({ parameterId, parameterName }: Measurement) => `${parameterId} ${parameterName}`;

/** The part of the chart that is about a product: its sizes, and the columns with their values. */
export function compareSizes({ list }: SizeGuideData, { sizes = [] }: ProductData): ComparedSizes {
  const offered = list.flatMap((element) => {
    const size = sizes.find(({ id }) => id === element.sizeId);
    if (size?.id === undefined) return [];
    const known = element.measurement.filter(({ parameterName }) => parameterName);
    return [{ size, element, measures: new Map(known.map((cell) => [columnOf(cell), cell])) }];
  });
  const columns = new Map(offered.flatMap(({ measures }) => [...measures]));
  return {
    columns: [...columns.values()].map(({ parameterName = '' }) => parameterName),
    rows: offered.map(({ size, element, measures }) => ({
      sizeId: size.id!,
      name: element.sizeName || size.name,
      cells: [...columns.keys()].map((column) => measures.get(column)),
    })),
  };
}
