import { VemraTextFormField } from '@/core/forms/text_form_field';
import type { ValueNotifier } from '@/core/state/change_notifier';
import styles from './told_field.module.css';

interface ToldFieldProps {
  /** What a screen reader says; the page has its own words above the field. */
  title: string;
  hint: string;
  controller: ValueNotifier<string>;
  /** A number, in this unit; without one, a text of a few lines. */
  unit?: string;
  problem?: string;
  isOpen: boolean;
  /** Somebody wants to type, but it isn't open yet. */
  onAsk: () => void;
  onChanged?: () => void;
}

/** A phone that writes 38,5 means 38.5. */
const decimal = (text: string) => text.replaceAll(',', '.').replaceAll(/[^0-9.]/g, '');

/** What the shopper tells the designer, in figures or in words. */
export function ToldField({ unit, isOpen, onAsk, onChanged, ...field }: ToldFieldProps) {
  const kind = unit
    ? ({ keyboardType: 'decimal', maxLength: 12, masking: decimal } as const)
    : ({ keyboardType: 'text', maxLength: 600, maxLine: 3 } as const);
  return (
    <div
      className={styles.field}
      data-closed={!isOpen || undefined}
      onClick={isOpen ? undefined : onAsk}
    >
      <VemraTextFormField
        {...field}
        {...kind}
        allowOnly={false}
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
