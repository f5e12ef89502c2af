/*
 * Draws a question followed by a button. The two exported components fix the wording, and the
 * caller's onTap decides what happens.
 */
import styles from './other_way.module.css';

interface OtherWayProps {
  question: string;
  answer: string;
  onTap: () => void;
}

/** A question with a link that switches between signing in and registering. */
function OtherWay({ question, answer, onTap }: OtherWayProps) {
  // The explicit space is needed because JSX drops the line break between question and button.
  return (
    <p className={styles.line}>
      {question}{' '}
      <button type="button" onClick={onTap}>
        {answer}
      </button>
    </p>
  );
}

export const DontHaveAccount = ({ onTap }: { onTap: () => void }) => (
  <OtherWay question="Don't have an account yet?" answer="Sign Up" onTap={onTap} />
);

export const AlreadyHaveAccount = ({ onTap }: { onTap: () => void }) => (
  <OtherWay question="Already have a account?" answer="Sign In" onTap={onTap} />
);
