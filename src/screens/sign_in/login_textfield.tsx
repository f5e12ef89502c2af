import type { ReactNode } from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import type { KeyboardType } from '@/core/forms/text_rules';
import styles from './login_textfield.module.css';

interface LoginTextfieldProps {
  controller: ValueNotifier<string>;
  keyboardType: KeyboardType;
  label: string;
  hint?: string;
  inputTextStyle?: string;
  maxLength?: number;
  /** Given for secrets alone. */
  obscure?: boolean;
  readOnly?: boolean;
  suffixIcon?: ReactNode;
  validator?: (text: string) => string | undefined;
  autoComplete?: string;
}

/** Keyboards end a suggested address with a blank. */
const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** A field of the pages around signing in. What it has to say finds its line kept free. */
export function LoginTextfield({ label, hint = `Enter ${label}`, ...field }: LoginTextfieldProps) {
  return (
    <div className={styles.field}>
      <VemraTextFormField
        {...field}
        allowOnly={false}
        title={label}
        hint={hint}
        masking={field.keyboardType === 'email' ? withoutBlanks : undefined}
        contentPadding={16}
        maxLine={1}
        fullBox
        counter={null}
      />
    </div>
  );
}
