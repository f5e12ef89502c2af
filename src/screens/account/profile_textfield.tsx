import type { ReactNode } from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import type { KeyboardType } from '@/core/forms/text_rules';
import styles from './profile_textfield.module.css';

interface ProfileTextFieldProps {
  controller: ValueNotifier<string>;
  label: string;
  hint: string;
  keyboardType: KeyboardType;
  lines?: number;
  masking?: (text: string) => string;
  validator?: (text: string) => string | undefined;
}

/** A field of the account pages: its label, and a box to type in. */
export function ProfileTextField({ label, lines = 1, ...field }: ProfileTextFieldProps) {
  return (
    <VemraTextFormField
      {...field}
      title={label}
      contentPadding="12px"
      minLine={lines}
      maxLine={lines}
      fullBox
      counter={null}
    />
  );
}

interface ProfileChoiceProps {
  label: string;
  value: string;
  hint: string;
  icon: ReactNode;
  /** The value can't be changed on this page. */
  isFixed?: boolean;
  onTap: () => void;
}

/** Looks like the fields around it; its value is changed in a sheet or a calendar. */
export function ProfileChoice({ label, value, hint, icon, isFixed, onTap }: ProfileChoiceProps) {
  return (
    <div>
      <p className={styles.label}>{label}</p>
      <button
        type="button"
        className={styles.choice}
        aria-label={`${label} ${value || hint}`}
        aria-haspopup="dialog"
        data-empty={!value || undefined}
        data-fixed={isFixed || undefined}
        onClick={onTap}
      >
        <span>{value || hint}</span>
        {icon}
      </button>
    </div>
  );
}
