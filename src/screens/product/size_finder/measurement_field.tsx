/*
 * Ties a text input and a unit button to one BodyMeasure. Typing goes to `measure.edit` and a tap
 * on the button to `measure.convert`; the text and unit shown are then read back from the measure.
 * The component keeps no copy of the value, so the form and the field can't disagree.
 */
import { useId } from 'react';
import { useModel } from '@/core/state/use_model';
import { Icon } from '@/core/widgets/icon';
import { sizeFinderImages } from '@/images/size_finder';
import type { BodyMeasure } from './body_measure';
import { FormField } from './form_field';
import styles from './measurement_field.module.css';

interface MeasurementFieldProps {
  label: string;
  measure: BodyMeasure;
  /**
   * Only adds "(optional)" to the label. Which fields are required is decided in SizeFinderForm.
   */
  optional?: boolean;
  isMissing?: boolean;
}

/** A field for a measurement, with a button that converts it to the other unit. */
export function MeasurementField({ label, measure, optional, isMissing }: MeasurementFieldProps) {
  // Links the label of FormField with the input, and differs for the weight, bust and waist fields
  // on the same sheet.
  const id = useId();
  const { text, unit } = useModel(measure);
  return (
    <FormField id={id} label={label} optional={optional} isMissing={isMissing}>
      <input
        id={id}
        className={styles.figure}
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
        className={styles.unit}
        aria-label={`${label} in ${unit.name}, change`}
        // Keeps the focus in the field, so that the keyboard stays open.
        onMouseDown={(event) => event.preventDefault()}
        onClick={() => measure.convert()}
      >
        <Icon src={sizeFinderImages.sizefinderSwap} height={16} />
        {unit.name}
      </button>
    </FormField>
  );
}
