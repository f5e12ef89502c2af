import { useState } from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { PassWordVisibility } from '@/core/widgets/buttons';
import { LoginTextfield } from './login_textfield';

interface PasswordFieldProps {
  controller: ValueNotifier<string>;
  label: string;
  /** A new password: it is checked against the rules, which show below the field. */
  isNew?: boolean;
  autoComplete?: 'current-password' | 'new-password';
}

/** A password field with a button that shows the text. */
export function PasswordField({
  isNew = false,
  autoComplete = 'new-password',
  ...field
}: PasswordFieldProps) {
  const [hidden, setHidden] = useState(true);
  return (
    <LoginTextfield
      {...field}
      keyboardType={isNew ? 'password' : 'text'}
      hint={`${field.label} here`}
      maxLength={isNew ? 16 : undefined}
      autoComplete={autoComplete}
      obscure={hidden}
      suffixIcon={<PassWordVisibility hidden={hidden} onTap={() => setHidden(!hidden)} />}
    />
  );
}
