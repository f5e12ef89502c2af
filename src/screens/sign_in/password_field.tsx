import { useState } from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { PassWordVisibility } from '@/core/widgets/buttons';
import { LoginTextfield } from './login_textfield';
import styles from './password_field.module.css';

interface PasswordFieldProps {
  controller: ValueNotifier<string>;
  label: string;
  hint?: string;
  /** A new password: it is checked against the rules, which show below the field. */
  isNew?: boolean;
  /** The app knows the password: it shows as dots, and can't be made visible. */
  isRemembered?: boolean;
  autoComplete?: 'current-password' | 'new-password';
}

const remembered = {
  hint: '••••••••',
  inputTextStyle: styles.remembered,
  validator: () => undefined,
};

/** A password field with a button that shows the text. */
export function PasswordField({
  controller,
  label,
  hint = `${label} here`,
  isNew = false,
  isRemembered = false,
  autoComplete = 'new-password',
}: PasswordFieldProps) {
  const [hidden, setHidden] = useState(true);
  const eye = <PassWordVisibility hidden={hidden} onTap={() => setHidden(!hidden)} />;
  return (
    <LoginTextfield
      controller={controller}
      label={label}
      keyboardType={isNew ? 'password' : 'text'}
      maxLength={isNew ? 16 : undefined}
      autoComplete={autoComplete}
      obscure={hidden}
      {...(isRemembered ? remembered : { hint, suffixIcon: eye })}
    />
  );
}
