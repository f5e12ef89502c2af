/*
 * Shows the recommended measurements in a table, and below it either a hint to contact customer
 * care or the steps to select the size. The table can switch between inches and centimetres, which
 * changes only how the numbers are written and not the recommendation.
 */
import { useState } from 'react';
import { VemradialogHeader } from '@/screens/sheets/custom_bottom_sheet';
import { usePdp } from '../pdp_models';
import { realText } from '@/core/utils/texts';
import type { SizeFinderModel } from './size_recommendation';
import { RecommendedSize, type Recommended } from './recommended_size';
import styles from './size_finder_response_widget.module.css';

export function SizeFinderResponseWidget({ finder, recommendation }: Recommended) {
  const { product } = usePdp().sizeSelection.sizeGuide;
  // A custom size is of no use if the product can't be customized, so RecommendedSize is left out
  // then. For a customizable product it is shown, and leads to the custom form if the size isn't
  // in the list.
  const isOutOfReach = !product.customizable && recommendation.size.includes('Custom Size');
  return (
    <>
      <VemradialogHeader title="SIZE RECOMMENDATION:" />
      <div className={styles.result}>
        <b>{'Your recommended measurement\nbased on your input is:'}</b>
        <Measures bustLabel={finder.form.bustLabel} recommendation={recommendation} />
        {isOutOfReach ? (
          <p className={styles.framed}>
            We recommend that you contact our customer care to place an order with customized
            measurements
          </p>
        ) : (
          <RecommendedSize finder={finder} recommendation={recommendation} />
        )}
      </div>
    </>
  );
}

const units = ['inch', 'cm'] as const;

interface MeasuresProps {
  bustLabel: string;
  recommendation: SizeFinderModel;
}

/**
 * The unit is independent of the units chosen in the form, and begins with inches for each new
 * answer.
 */
function Measures({ bustLabel, recommendation }: MeasuresProps) {
  const [unit, setUnit] = useState<(typeof units)[number]>('inch');
  const { chestSize, waistSize, hipsSize } = recommendation;
  // The recommendation is in centimetres, so only inches need a conversion, with one decimal: 86
  // cm gives 86 / 2.54 = 33.86, written as "33.9".
  const written = (value: number) => (unit === 'cm' ? realText(value) : (value / 2.54).toFixed(1));
  return (
    <>
      <div className={styles.units} role="radiogroup" aria-label="Unit">
        {units.map((name) => (
          <button
            key={name}
            type="button"
            role="radio"
            aria-checked={name === unit}
            onClick={() => setUnit(name)}
          >
            {name}
          </button>
        ))}
      </div>
      <table className={styles.measures}>
        <thead>
          <tr>
            <th>{bustLabel.toUpperCase()}</th>
            <th>WAIST</th>
            <th>HIPS</th>
          </tr>
        </thead>
        <tbody>
          <tr>
            <td>{written(chestSize)}</td>
            <td>{written(waistSize)}</td>
            <td>{written(hipsSize)}</td>
          </tr>
        </tbody>
      </table>
    </>
  );
}
