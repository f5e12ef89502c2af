import {
  useId,
  useState,
  type ChangeEvent,
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
} from 'react';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { useValue } from '@/core/state/use_model';
import styles from './text_form_field.module.css';
import {
  filtered,
  passwordRules,
  problemOf,
  type KeyboardType,
  type TextFilter,
} from './text_rules';
import { useFormField } from './vemra_form';

/** The props whose names end in "Style" are class names. */
interface TextFieldProps extends TextFilter {
  /** Holds the text; it belongs to the caller. */
  controller: ValueNotifier<string>;
  keyboardType: KeyboardType;
  /** Shows "optional" in the title. Any text is valid, and so is none. */
  optional?: boolean;
  title?: string;
  /** False hides the title's row. */
  noTitle?: boolean;
  upperTitleStyle?: string;
  hint?: string;
  inputTextStyle?: string;
  contentPadding?: CSSProperties['padding'];
  filled?: boolean;
  /** A box around the input instead of a line below it. */
  fullBox?: boolean;
  /** Takes the place of the length counter; null hides it. */
  counter?: ReactNode;
  maxLength?: number;
  minLine?: number;
  maxLine?: number;
  obscure?: boolean;
  readOnly?: boolean;
  suffixIcon?: ReactNode;
  /** Checks the text in place of the rule for `keyboardType`. */
  validator?: (text: string) => string | undefined;
  /** A message from outside the field, such as the shop's reason for refusing the text. */
  problem?: string;
  autoComplete?: string;
  /** For fields in capital letters whose `keyboardType` doesn't ask for them. */
  autoCapitalize?: 'characters';
  onChanged?: (text: string) => void;
}

/** The text input of the app's forms. */
export function VemraTextFormField(props: TextFieldProps) {
  const { controller, keyboardType, optional = false, title = '', noTitle, maxLength } = props;
  const id = useId();
  const value = useValue(controller);
  const [checked, setChecked] = useState(false);
  const isPassword = keyboardType === 'password';

  const problemWith = (text: string) => {
    if (optional) return undefined;
    return props.validator ? props.validator(text) : problemOf(keyboardType, text, maxLength);
  };
  const autoValidate = useFormField({
    validate() {
      setChecked(true);
      const isValid = problemWith(controller.value) === undefined;
      // Only the checklist says what a password lacks, and it is shown while the field has the
      // focus.
      if (isPassword && !isValid) document.getElementById(id)?.focus();
      return isValid;
    },
    reset: () => setChecked(false),
  });

  const change = ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => {
    const filter = (typed: string) => filtered(keyboardType, typed, props);
    const text = filter(target.value);
    if (text !== target.value) {
      keepCaret(target, filter(target.value.slice(0, target.selectionStart ?? undefined)).length);
    }
    controller.value = isPassword ? text : text.slice(0, maxLength);
    if (!isPassword && autoValidate) setChecked(true);
    props.onChanged?.(controller.value);
  };
  const problem = props.problem ?? (checked ? problemWith(value) : undefined);

  return (
    <div className={styles.field}>
      {noTitle !== false && (
        <label htmlFor={id} className={props.upperTitleStyle ?? styles.title}>
          {title}
          {optional && <span className={styles.optional}> (optional)</span>}
        </label>
      )}
      <div
        className={styles.frame}
        data-box={props.fullBox}
        data-filled={props.filled}
        data-password={isPassword}
      >
        <Input {...props} id={id} value={value} invalid={!!problem} onChange={change} />
        {props.suffixIcon}
      </div>
      {isPassword ? (
        <PasswordRules id={problemId(id)} text={value} maxLength={maxLength} />
      ) : (
        <Below id={problemId(id)} problem={problem} counter={counterOf(props, value)} />
      )}
    </div>
  );
}

/** The field names it, so that a screen reader reads the problem along with the field. */
const problemId = (field: string) => `${field}-problem`;

/** Without this, the caret would jump to the end whenever a filter changes the text. */
const keepCaret = (input: HTMLInputElement | HTMLTextAreaElement, at: number) =>
  queueMicrotask(() => input.setSelectionRange(at, at));

function counterOf({ counter, maxLength }: TextFieldProps, { length }: string): ReactNode {
  if (counter !== undefined) return counter;
  return maxLength === undefined ? null : `${length}/${maxLength}`;
}

interface BelowProps {
  id: string;
  problem?: string;
  counter: ReactNode;
}

function Below({ id, problem, counter }: BelowProps) {
  if (!problem && !counter) return null;
  return (
    <div className={styles.below}>
      <span id={id} role="alert" className={styles.error}>
        {problem}
      </span>
      {counter}
    </div>
  );
}

const keyboards: Partial<Record<KeyboardType, 'email' | 'tel' | 'numeric' | 'decimal' | 'url'>> = {
  email: 'email',
  phone: 'tel',
  number: 'numeric',
  decimal: 'decimal',
  url: 'url',
};

const completions: Partial<Record<KeyboardType, string>> = {
  email: 'email',
  phone: 'tel-national',
  name: 'name',
};

const capitals: Partial<Record<KeyboardType, string>> = {
  name: 'words',
  text: 'sentences',
  multiline: 'sentences',
};

interface InputProps extends TextFieldProps {
  id: string;
  value: string;
  invalid: boolean;
  onChange: (event: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => void;
}

function Input({ id, value, invalid, onChange, ...props }: InputProps) {
  const { keyboardType, noTitle, title, hint, obscure, minLine = 1, maxLine } = props;
  const isPassword = keyboardType === 'password';
  const isSecret = isPassword || obscure !== undefined;
  const common = {
    id,
    value,
    onChange,
    className: `${styles.input} ${props.inputTextStyle ?? ''}`,
    placeholder: hint,
    readOnly: props.readOnly,
    'aria-invalid': invalid,
    'aria-describedby': invalid ? problemId(id) : undefined,
    'aria-label': noTitle === false || !title ? title || hint : undefined,
    inputMode: keyboards[keyboardType],
    autoComplete: props.autoComplete ?? completions[keyboardType],
    autoCapitalize: isSecret ? 'none' : (props.autoCapitalize ?? capitals[keyboardType] ?? 'none'),
    // Some browsers send texts to a server to check their spelling.
    spellCheck: isSecret ? false : undefined,
    // A filtered text is cut after filtering: a pasted "98765 43210" has ten digits.
    maxLength: isPassword || props.formatter || props.masking ? undefined : props.maxLength,
  };
  const closeKeyboard = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== 'Enter') return;
    event.preventDefault();
    event.currentTarget.blur();
  };

  const mayGrow = keyboardType === 'multiline' || keyboardType === 'text' || minLine > 1;
  if (isSecret || !mayGrow || maxLine === 1) {
    return (
      <input
        {...common}
        type={obscure ? 'password' : 'text'}
        style={{ padding: props.contentPadding }}
        enterKeyHint="done"
        onKeyDown={closeKeyboard}
      />
    );
  }
  const lines = { '--min-lines': minLine, '--max-lines': maxLine ?? 100 } as CSSProperties;
  return (
    <textarea
      {...common}
      rows={minLine}
      style={{ padding: props.contentPadding, ...lines }}
      onKeyDown={keyboardType === 'multiline' ? undefined : closeKeyboard}
    />
  );
}

interface PasswordRulesProps {
  id: string;
  text: string;
  maxLength?: number;
}

/** The style sheet shows these rules only while the input has the focus. */
function PasswordRules({ id, text, maxLength }: PasswordRulesProps) {
  return (
    <ul id={id} className={styles.rules}>
      {passwordRules(text, maxLength).map(([rule, isMet]) => (
        <li key={rule} data-met={isMet}>
          <span aria-hidden>{isMet ? '✓' : '✕'}</span>
          {rule}
        </li>
      ))}
    </ul>
  );
}
