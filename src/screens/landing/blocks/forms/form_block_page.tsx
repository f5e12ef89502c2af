/*
 * Asks for an email address, a mobile number and a message with one input and one button, both set
 * up by the current step. A submit checks the text of that step: a bad entry brings up the step's
 * problem as a toast, a good one leads to the next step, and the last step sends the three entries
 * together. The texts live in the notifiers of `FormProvider` and not in the input, so an earlier
 * entry is still there when the last one is sent.
 */
import { useState, type FormEvent } from 'react';
import { useValue } from '@/core/state/use_model';
import { customSnackBar } from '@/core/popups/toast';
import { emailOf } from '@/core/forms/text_rules';
import { TextValidation } from '@/core/forms/validators';
import { CustomImage } from '@/screens/frame/custom_image';
import { hideKeyBoard } from '@/platform/keyboard';
import { Block, type BlockProps } from '../block';
import styles from './form_block_page.module.css';
import { FormProvider } from './forms_provider';

interface Step {
  entry: 'email' | 'contactNumber' | 'message';
  hint: string;
  maxLength: number;
  inputMode: 'email' | 'numeric';
  autoComplete: string;
  isValid: (text: string) => boolean;
  problem: string;
}

/**
 * The tuple type promises at least one step, which lets `steps[0]` serve as a fallback that the
 * type checker knows to be defined. The order here is the order on screen.
 */
const steps: [Step, ...Step[]] = [
  {
    entry: 'email',
    hint: 'Your Email ID',
    maxLength: 100,
    inputMode: 'email',
    autoComplete: 'email',
    // `validateEmail` returns something truthy when the address is wrong, hence the negation.
    isValid: (text) => !TextValidation.validateEmail(text),
    problem: 'Enter a valid email address',
  },
  {
    entry: 'contactNumber',
    hint: 'Enter Mobile Number',
    maxLength: 10,
    inputMode: 'numeric',
    autoComplete: 'tel-national',
    // Ten digits that start with 7, 8 or 9: 9812345678 passes, 6812345678 fails on its first
    // digit, and 981234567 fails because it has nine.
    isValid: (text) => /^[789]\d{9}$/.test(text),
    problem: 'Please Enter a valid Mobile number',
  },
  {
    entry: 'message',
    hint: 'Enter Message',
    maxLength: 100,
    inputMode: 'email',
    autoComplete: 'off',
    isValid: (text) => text !== '',
    problem: 'Please Enter a valid Message',
  },
];

/** A form for wedding enquiries that shows one field at a time. */
export function FormBlockPage({ card, ...place }: BlockProps) {
  // The provider is made once per mounted form. A new one with each render would lose what has
  // been typed.
  const [form] = useState(() => new FormProvider());
  const [number, setNumber] = useState(0);
  const step = steps[number] ?? steps[0];
  const entry = form[step.entry];
  const text = useValue(entry);

  const type = (typed: string) => {
    entry.value = step.entry === 'email' ? emailOf(typed) : typed;
  };
  // With three steps, `number` 0 and 1 move on and 2 sends. A refused form stays on the message
  // with its text kept; an accepted one has been emptied by the provider, so the form starts again
  // at the email.
  const goOn = async (event: FormEvent) => {
    event.preventDefault();
    hideKeyBoard();
    if (!step.isValid(text)) customSnackBar(step.problem);
    else if (number < steps.length - 1) setNumber(number + 1);
    else if (await form.submitWeddingForm(place, card.heading)) setNumber(0);
  };
  // The input's `key` is the entry's name, so React mounts a new element for each step instead of
  // reusing the last one.
  return (
    <Block>
      <CustomImage url={card.image} height={300} />
      <div className={styles.panel}>
        <h2 className={styles.heading}>{card.heading}</h2>
        <p className={styles.line}>{card.sub_heading}</p>
        <form
          className={styles.field}
          data-entry={step.entry}
          noValidate
          onSubmit={(event) => void goOn(event)}
        >
          <input
            key={step.entry}
            value={text}
            onChange={({ target }) => type(target.value)}
            placeholder={step.hint}
            aria-label={step.hint}
            maxLength={step.maxLength}
            inputMode={step.inputMode}
            autoComplete={step.autoComplete}
            enterKeyHint={step.entry === 'message' ? 'send' : 'next'}
          />
          <button type="submit" aria-label={step.entry === 'message' ? 'Send' : 'Next'}>
            <svg viewBox="0 0 24 24" width={20} height={20} aria-hidden>
              <path d="M5 12h14M13 6l6 6-6 6" />
            </svg>
          </button>
        </form>
      </div>
    </Block>
  );
}
