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
  /** Only set for passwords: whether the text is hidden. */
  obscure?: boolean;
  readOnly?: boolean;
  suffixIcon?: ReactNode;
  validator?: (text: string) => string | undefined;
  autoComplete?: string;
}

/** A field of the pages for signing in. It keeps a line free for its error message. */
export function LoginTextfield({ label, hint = `Enter ${label}`, ...field }: LoginTextfieldProps) {
  return (
    <div className={styles.field}>
      <VemraTextFormField
        {...field}
        title={label}
        hint={hint}
        contentPadding={16}
        maxLine={1}
        fullBox
        counter={null}
      />
    </div>
  );
}
