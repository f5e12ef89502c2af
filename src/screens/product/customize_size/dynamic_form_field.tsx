/*
 * Draws one question as a switch with an answer field below it. Both the switch and the field's
 * `onAsk` lead to the same toggle in the model. The component doesn't listen to the model itself:
 * the model changes `field` in place, and the parent has to redraw for it to show.
 */
import { CustomCheckbox } from '@/core/forms/custom_checkbox';
import { AnswerField } from './answer_field';
import type { CustomizeViewModel, MeasurementField } from './customize_view_model';
import styles from './dynamic_form_field.module.css';
import { YesNo } from './yes_no';

interface DynamicFormFieldProps {
  field: MeasurementField;
  model: CustomizeViewModel;
}

/** One question of the designer: a measurement, or a wish in the shopper's own words. */
export function DynamicFormField({ field, model }: DynamicFormFieldProps) {
  const { label = '', numeric, enabled, error, controller } = field;
  // Without a selected size the model leaves the field as it is and reminds the shopper of the
  // sizes.
  const toggle = () => model.onFieldEnableDisabled(field, !enabled);
  return (
    <div className={styles.field}>
      {numeric ? (
        <CustomCheckbox checked={enabled} onTap={toggle}>
          {label}
        </CustomCheckbox>
      ) : (
        <YesNo isYes={enabled} onTap={toggle}>
          {label}
        </YesNo>
      )}
      <AnswerField
        title={label}
        hint={numeric ? 'Numeric Input' : `Please specify your ${label.toLowerCase()} here`}
        controller={controller}
        unit={numeric ? model.unit : undefined}
        maxLength={numeric ? 12 : 600}
        problem={error}
        isOpen={enabled}
        onAsk={toggle}
        onChanged={() => model.onFieldValueChanged(field)}
      />
    </div>
  );
}
