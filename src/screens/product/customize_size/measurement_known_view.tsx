/*
 * Lists the designer's questions from the model and redraws them whenever it notifies, which the
 * single fields depend on. One unit holds for all the numeric questions, and its switch is left
 * out if there are none.
 */
import { useModel } from '@/core/state/use_model';
import { UnitSwitch } from '../size_guide/custom_switch_widget';
import { AnswerField } from './answer_field';
import type { CustomizeViewModel } from './customize_view_model';
import { DynamicFormField } from './dynamic_form_field';
import styles from './measurement_known_view.module.css';

/** The designer's questions, and a field for further wishes. */
export function MeasurementKnownView({ model }: { model: CustomizeViewModel }) {
  // Until a size is selected the field for further wishes stays closed, and asking for it calls
  // `validateSizeSelection` for its reminder, not for its result.
  const { fields, unit, selectedSize } = useModel(model);
  return (
    <>
      {fields.some(({ numeric }) => numeric) && (
        <div className={styles.unit}>
          <UnitSwitch unit={unit} onChange={(chosen) => model.onUnitChanged(chosen)} />
        </div>
      )}
      {fields.map((field, index) => (
        <DynamicFormField key={index} field={field} model={model} />
      ))}
      <p className={styles.title}>Additional customization requests here.</p>
      <AnswerField
        title="Additional customization requests"
        hint="Please specify any additional customization requests here."
        controller={model.additionalRequests}
        isOpen={selectedSize !== undefined}
        onAsk={() => model.validateSizeSelection()}
      />
    </>
  );
}
