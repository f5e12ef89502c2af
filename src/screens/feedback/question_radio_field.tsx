/*
 * Draws one question as a group of radio buttons. It holds no answer itself: the chosen value
 * comes in and a new choice goes out through the callback.
 */
import { useId } from 'react';
import type { Question } from './feedback_questions';
import styles from './question_radio_field.module.css';

interface QuestionRadioFieldProps {
  question: string;
  options: Question['options'];
  value: string;
  isMissing: boolean;
  onChanged: (value: string) => void;
}

export function QuestionRadioField({
  question,
  options,
  value: chosen,
  isMissing,
  onChanged,
}: QuestionRadioFieldProps) {
  // Radio buttons of one name exclude each other. As values such as "Y" recur between questions,
  // each group needs a name of its own.
  const id = useId();
  return (
    <fieldset className={styles.question} role="radiogroup" aria-invalid={isMissing}>
      <legend>{question}</legend>
      {options.map(({ name, value }) => (
        <label key={value}>
          <input
            type="radio"
            name={id}
            checked={value === chosen}
            onChange={() => onChanged(value)}
          />
          {name}
        </label>
      ))}
    </fieldset>
  );
}
