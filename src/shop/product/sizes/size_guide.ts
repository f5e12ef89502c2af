import {
  bool,
  int,
  list,
  object,
  orElse,
  own,
  record,
  required,
  text,
  texts,
  type Of,
} from '@/core/utils/json_record';

/** One cell of a size chart: a measurement in both units, which the shop has converted itself. */
export const Measurement = record({
  parameterId: int('parameter_id'),
  parameterName: text('parameter_name'),
  valueCm: text('value_cm'),
  valueInches: text('value_inches'),
});
export type Measurement = Of<typeof Measurement>;

const SizeListElement = record({
  sizeId: int('size_id'),
  sizeName: text('size_name'),
  measurement: required(list('measurement', Measurement)),
});
type SizeListElement = Of<typeof SizeListElement>;

/** Explains measurements of the body and of the finished product. */
const MeasurementNote = record({ body: text('body'), ready: text('ready') });
type MeasurementNote = Of<typeof MeasurementNote>;

/** A designer's size chart. The product may not come in all of its sizes. */
export const SizeGuideData = record({
  measurementType: text('measurement_type'),
  /** "in" or "cm" */
  measurementsUnit: text('measurements_unit'),
  /** True if the shopper may choose the unit. */
  conversionToggle: bool('conversion_toggle'),
  measurementNote: orElse(object('measurement_note', MeasurementNote), {}),
  sizeChartNote: text('size_chart_note'),
  sizeChartMeasurementMessage: text('size_chart_measurement_message'),
  /** Pictures that show how to measure. */
  images: orElse(list('images', texts), []),
  list: required(list('list', SizeListElement)),
  sizeChartId: int('size_chart_id'),
});
export type SizeGuideData = Of<typeof SizeGuideData>;

export const SizeGuideResponse = record({
  data: required(object('data', SizeGuideData)),
  /** Why there is no chart. */
  error: own<string>(),
});
export type SizeGuideResponse = Partial<Of<typeof SizeGuideResponse>>;
