import { useId } from 'react';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { sizeFinderImages } from '@/images/size_finder';
import type { BodyMeasure } from './data/body_measure';
import styles from './measurement_field.module.css';

interface MeasurementFieldProps {
  label: string;
  measure: BodyMeasure;
  optional?: boolean;
  isMissing?: boolean;
}

/** Takes a figure, and writes it in the other unit at a tap. */
export function MeasurementField({ label, measure, optional, isMissing }: MeasurementFieldProps) {
  const id = useId();
  const { text, unit } = useModel(measure);
  return (
    <div>
      <label htmlFor={id} className={styles.label}>
        {label}
        {optional && <span> (optional)</span>}
      </label>
      <div className={styles.frame} data-missing={isMissing || undefined}>
        <input
          id={id}
          value={text}
          placeholder={unit.example}
          inputMode="decimal"
          enterKeyHint="done"
          autoComplete="off"
          aria-invalid={isMissing}
          onChange={({ target }) => measure.edit(target.value)}
          onKeyDown={({ key, currentTarget }) => key === 'Enter' && currentTarget.blur()}
        />
        <button
          type="button"
          aria-label={`${label} in ${unit.name}, change`}
          // The field keeps the focus, and so the phone its keyboard.
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => measure.convert()}
        >
          <Icon src={sizeFinderImages.sizefinderSwap} height={16} />
          {unit.name}
        </button>
      </div>
    </div>
  );
}
