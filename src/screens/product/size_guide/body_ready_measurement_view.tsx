import type { SizeGuideData } from '@/shop/product/sizes/size_guide';
import styles from './body_ready_measurement_view.module.css';

interface BodyReadyMeasurementViewProps {
  chart: SizeGuideData;
  sizeId: number | undefined;
}

/** The measurements of one size, and whether they are of the body or of the finished piece. */
export function BodyReadyMeasurementView({ chart, sizeId }: BodyReadyMeasurementViewProps) {
  const measures = getMeasurementsList(sizeId, chart);
  if (measures.length === 0) return null;
  const { measurementType, measurementNote } = chart;
  const isOfBody = measurementType?.toLowerCase() === 'body';
  const note = measurementType && (isOfBody ? measurementNote.body : measurementNote.ready);
  return (
    <div className={styles.measures}>
      {note && <p>{note}</p>}
      <ul>
        {measures.map((measure) => (
          <li key={measure}>{measure}</li>
        ))}
      </ul>
    </div>
  );
}

/** The chart lists the sizes of other countries among the measurements; those have no unit. */
const isForeignSize = (name: string) => /UK|US|EU/.test(name);

function getMeasurementsList(sizeId: number | undefined, chart: SizeGuideData): string[] {
  const { list, measurementsUnit: unit = 'in' } = chart;
  const row = list.find((element) => element.sizeId === sizeId && element.measurement.length > 0);
  return (row?.measurement ?? []).map(({ parameterName = '', valueCm, valueInches }) => {
    const value = (unit === 'cm' ? valueCm : valueInches) ?? '';
    return `${parameterName} : ${value} ${isForeignSize(parameterName) ? '' : unit}`.trim();
  });
}
