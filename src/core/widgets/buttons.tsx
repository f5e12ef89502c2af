import { accountImages } from '@/images/account';
import { heavyImpact } from '@/platform/haptics';
import { deployment } from '@/platform/deployment';
import styles from './buttons.module.css';

interface ButtonProps {
  label: string;
  onTap?: () => void;
  kind?: 'filled' | 'outlined' | 'dark' | 'quiet' | 'accent';
  size?: 'tall' | 'medium' | 'low';
  /** Only the look: the button still takes taps, so that it can say why it is off. */
  diabled?: boolean;
}

/** The app's main button. */
export function VemraButtons({
  label,
  onTap,
  kind = 'filled',
  size = 'medium',
  diabled = false,
}: ButtonProps) {
  return (
    <button
      type="button"
      className={styles.button}
      data-kind={kind}
      data-size={size}
      data-faded={diabled || undefined}
      onClick={() => onTap?.()}
    >
      {label}
    </button>
  );
}

/** The main button of the account pages, sheets and popups, which also makes the phone vibrate. */
export function ProfileButton({ onTap, ...look }: ButtonProps) {
  const tap = () => {
    heavyImpact();
    onTap?.();
  };
  return <VemraButtons {...look} onTap={tap} />;
}

interface SocialButtonsConnectProps {
  onTap: () => void;
  isSignIn: boolean;
  nudgePrompt?: boolean;
}

export function SocialButtonsConnect({ onTap, isSignIn, nudgePrompt }: SocialButtonsConnectProps) {
  if (!deployment.googleClientId) return null;
  const action = isSignIn ? 'Sign In' : 'Sign Up';
  return (
    <button type="button" className={styles.social} onClick={onTap}>
      <img src={accountImages.google} alt="" width={20} height={20} />
      {nudgePrompt ? 'Continue' : action} with Google
    </button>
  );
}

export function BackButton({ onTap }: { onTap: () => void }) {
  return (
    <button type="button" className={styles.back} aria-label="Back" onClick={onTap}>
      <BackArrow />
    </button>
  );
}

export function BackArrow() {
  return (
    <svg className={styles.line} viewBox="0 0 24 24" width={20} height={20} aria-hidden="true">
      <path d="M19 12H5.5M11.5 5.5L5 12l6.5 6.5" />
    </svg>
  );
}

/** The eye in a password field. */
export function PassWordVisibility({ onTap, hidden }: { onTap: () => void; hidden: boolean }) {
  const label = hidden ? 'Show password' : 'Hide password';
  return (
    <button
      type="button"
      className={styles.eye}
      aria-label={label}
      // Keeps the focus in the field, so that the phone's keyboard stays open.
      onMouseDown={(event) => event.preventDefault()}
      onClick={onTap}
    >
      <svg className={styles.line} viewBox="0 0 24 24" width={18} height={18} aria-hidden="true">
        <path d="M2 12s3.6-6.5 10-6.5S22 12 22 12s-3.6 6.5-10 6.5S2 12 2 12z" />
        <circle cx="12" cy="12" r="3" />
        {hidden && <path d="M4 4l16 16" />}
      </svg>
    </button>
  );
}
