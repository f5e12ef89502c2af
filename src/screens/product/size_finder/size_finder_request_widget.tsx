/*
 * Shows the form in which the shopper enters measurements, and starts the search. The fields write
 * straight into SizeFinderForm, whose changes redraw this widget and with it the height and body
 * shape fields. A tap on the button runs `finder.find`, which either marks a missing field or
 * sends the request; the loader shows while it is under way.
 */
import { useId, useRef } from 'react';
import { useModel } from '@/core/state/use_model';
import { ProfileButton } from '@/core/widgets/buttons';
import { Chevron } from '@/core/widgets/chevron';
import { showFirstProblem } from '@/core/forms/first_problem';
import { Loader } from '@/core/widgets/loader';
import { VemradialogHeader } from '@/screens/sheets/custom_bottom_sheet';
import { hideKeyBoard } from '@/platform/keyboard';
import { sizeFinderHeightList } from './heights';
import type { SizeFinderForm } from './size_finder_form';
import type { SizeFinderProvider } from './size_finder_provider';
import { FormField } from './form_field';
import { MeasurementField } from './measurement_field';
import styles from './size_finder_request_widget.module.css';

export function SizeFinderRequestWidget({ finder }: { finder: SizeFinderProvider }) {
  const { form } = finder;
  const isWaiting = useModel(finder, (model) => model.isWaiting);
  // `missing` names a field only after the button was tapped. Once that field is filled the mark
  // goes away, and the next empty field isn't marked until the next tap: choosing a height doesn't
  // turn the weight red at once.
  const { bustLabel, missing } = useModel(form);
  const fields = useRef<HTMLDivElement>(null);
  const find = async () => {
    hideKeyBoard();
    // Not awaited, as that would hold up the next step until the size service has answered. The
    // check for missing fields runs before the first await in `find`, so the form already knows
    // the field to mark when `showFirstProblem` is called.
    void finder.find();
    await showFirstProblem(fields.current);
  };
  return (
    <>
      <VemradialogHeader title="SIZE FINDER" />
      <div ref={fields} className={styles.form}>
        <HeightField form={form} />
        <MeasurementField label="Weight" measure={form.weight} isMissing={missing === 'weight'} />
        <MeasurementField label={bustLabel} measure={form.bust} optional />
        <MeasurementField label="Waist" measure={form.waist} optional />
        <BodyShapes form={form} />
        <div className={styles.find}>
          <ProfileButton label="Find my Size" onTap={() => void find()} />
        </div>
      </div>
      {isWaiting && (
        <div className={styles.waiting}>
          <Loader />
        </div>
      )}
    </>
  );
}

/**
 * Doesn't listen to the form itself, and relies on the parent to redraw it. The options carry
 * their index as value, which comes back as text and is turned into a number; index 0 is the entry
 * for no height.
 */
function HeightField({ form }: { form: SizeFinderForm }) {
  const id = useId();
  const isMissing = form.missing === 'height';
  return (
    <FormField id={id} label="Height" isMissing={isMissing}>
      <select
        id={id}
        className={styles.height}
        value={form.selectedHeightIndex}
        aria-invalid={isMissing}
        onChange={({ target }) => form.chooseHeight(Number(target.value))}
      >
        {sizeFinderHeightList.map(({ key }, index) => (
          <option key={key} value={index}>
            {key}
          </option>
        ))}
      </select>
      <Chevron className={styles.chevron} />
    </FormField>
  );
}

/**
 * Also redrawn by the parent. The index is undefined at first, so no shape is checked until the
 * shopper picks one.
 */
function BodyShapes({ form }: { form: SizeFinderForm }) {
  return (
    <div className={styles.shapes} role="radiogroup" aria-label="Body shape">
      {form.bodyShapes.map(({ img, description }, index) => (
        <button
          key={description}
          type="button"
          role="radio"
          aria-checked={index === form.selectedBodyShapeIndex}
          onClick={() => form.chooseBodyShape(index)}
        >
          <img src={img} alt="" height={100} />
          {description}
        </button>
      ))}
    </div>
  );
}
