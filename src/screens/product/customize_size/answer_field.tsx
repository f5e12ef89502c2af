import { VemraTextFormField } from '@/core/forms/text_form_field';
import type { ValueNotifier } from '@/core/state/change_notifier';
import styles from './answer_field.module.css';

interface AnswerFieldProps {
  /** The label for screen readers; on the page it stands above the field. */
  title: string;
  hint: string;
  controller: ValueNotifier<string>;
  /** The unit of a number. If left out, the field takes a text of several lines. */
  unit?: string;
  maxLength?: number;
  problem?: string;
  isOpen: boolean;
  /** Called when the shopper wants to type while the field isn't open yet. */
  onAsk: () => void;
  onChanged?: () => void;
}

/** Some keyboards write decimals with a comma. */
const decimal = (text: string) => text.replaceAll(',', '.').replaceAll(/[^0-9.]/g, '');

/** A field for a number or a text that goes to the designer. */
export function AnswerField({ unit, isOpen, onAsk, onChanged, ...field }: AnswerFieldProps) {
  const kind = unit
    ? ({ keyboardType: 'decimal', masking: decimal } as const)
    : ({ keyboardType: 'text', maxLine: 3 } as const);
  return (
    <div
      className={styles.field}
      data-closed={!isOpen || undefined}
      onClick={isOpen ? undefined : onAsk}
    >
      <VemraTextFormField
        {...field}
        {...kind}
        optional
        noTitle={false}
        fullBox
        counter={null}
        readOnly={!isOpen}
        suffixIcon={unit && <span className={styles.unit}>{unit}</span>}
        onChanged={onChanged}
      />
    </div>
  );
}
