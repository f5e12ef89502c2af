/*
 * Opens the app's small dialogs through the navigator of the page that asks. Each method of
 * `CustomPopup` wraps its content in a component and hands it to `show`, which returns the popup's
 * handle. Inside the dialog, `usePageContext` gives the components a handle of their own, which
 * they close or pass to the caller's action. Only `choice` uses the handle from `show`, to await
 * the result with which the dialog was closed.
 */
import { useEffect, type ReactNode } from 'react';
import { useAimedTaps } from '@/core/navigation/aimed_taps';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { DialogFrame } from '@/core/popups/dialog_frame';
import { ProfileButton } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './custom_popup.module.css';

/** Gets the dialog's own handle, because the dialog stays open until the action closes it. */
type PopupAction = (popup: PageContext) => void;

/** The app's small dialogs. Only `choice` waits for the answer. */
export const CustomPopup = {
  // With `onTap` given, the button no longer closes the dialog by itself, so the action has to do
  // it.
  popup1Button(
    context: PageContext,
    title: string,
    lines: string[],
    height = 160,
    onTap?: PopupAction,
  ): void {
    show(context, <Note title={title} lines={lines} height={height} onTap={onTap} />);
  },

  popup2Buttons(context: PageContext, onYes: PopupAction): void {
    show(
      context,
      <Question title="Change in Location" className={styles.location} onYes={onYes}>
        Your browsing country seems to be different from your current location. Would you like us to
        change your country as per your current location?
      </Question>,
    );
  },

  redirectToHomePage(context: PageContext, title: string, onYes: PopupAction): void {
    show(context, <Question title={title} onYes={onYes} />);
  },

  /**
   * Asks with two answers, of which the first changes nothing. Gives true for the second. The
   * question goes by itself once `known` resolves.
   */
  async choice(
    context: PageContext,
    question: string,
    explanation: string,
    answers: [string, string],
    known: Promise<unknown>,
  ): Promise<boolean> {
    // The inner `popup` is the handle that Question passes to its action; closing it with true
    // settles the `closed` promise awaited below.
    const popup = show(
      context,
      <Question title={question} answers={answers} onYes={(popup) => popup.close(true)}>
        {explanation}
      </Question>,
    );
    // Closes without a result, so a question that has become needless counts as answered with the
    // first answer.
    void known.then(() => popup.close());
    // Only the second button closes with true; the first one closes with nothing, which gives
    // false here.
    return (await popup.closed) === true;
  },

  couponApplied(context: PageContext, code: string): void {
    show(context, <CouponApplied code={code} />);
  },

  leaveCheckoutPop(context: PageContext, onLeave: PopupAction, onStay: PopupAction): void {
    show(context, <LeaveCheckout onLeave={onLeave} onStay={onStay} />);
  },
};

const show = (context: PageContext, popup: ReactNode): PageContext =>
  context.navigator.showPopup(() => popup, 'dialog');

interface NoteProps {
  title: string;
  /**
   * Each line serves as its own React key, so no two may be equal.
   */
  lines: string[];
  /**
   * The least height of the list in CSS pixels; more lines make it grow.
   */
  height: number;
  onTap?: PopupAction;
}

function Note({ title, lines, height, onTap }: NoteProps) {
  const popup = usePageContext();
  // Also runs on going back, so the caller's action can't be skipped that way.
  const gotIt = () => (onTap ? onTap(popup) : popup.close());
  return (
    <DialogFrame label={title} className={styles.dialog} onBack={gotIt}>
      <h2 className={styles.noteTitle}>{title}</h2>
      <ul className={styles.lines} style={{ minHeight: height }}>
        {lines.map((line) => (
          <li key={line}>{line}</li>
        ))}
      </ul>
      <div className={styles.actions}>
        <button type="button" className={styles.gotIt} onClick={gotIt}>
          Got it
        </button>
      </div>
    </DialogFrame>
  );
}

interface QuestionProps {
  title: string;
  onYes: PopupAction;
  /**
   * Giving these also marks the second answer as final, which changes how its button takes taps.
   */
  answers?: [no: string, yes: string];
  className?: string;
  children?: ReactNode;
}

function Question({ title, onYes, answers, className = '', children }: QuestionProps) {
  const [no, yes] = answers ?? ['No', 'Yes'];
  const popup = usePageContext();
  return (
    <DialogFrame label={title} closeOutside className={`${styles.dialog} ${className}`}>
      <h2 className={styles.question}>{title}</h2>
      {children && <p className={styles.explanation}>{children}</p>}
      <div className={styles.actions}>
        <button type="button" onClick={() => popup.close()}>
          {no}
        </button>
        <Yes label={yes} isFinal={!!answers} onTap={() => onYes(popup)} />
      </div>
    </DialogFrame>
  );
}

interface YesProps {
  label: string;
  /** The question has come by itself while she waited for her order, and this may order again. */
  isFinal: boolean;
  onTap: () => void;
}

function Yes({ label, isFinal, onTap }: YesProps) {
  // A hook has to run on every render, so ordinary questions pass undefined instead of skipping
  // the call.
  const button = useAimedTaps<HTMLButtonElement>(isFinal ? label : undefined);
  return (
    <button ref={button} type="button" onClick={onTap}>
      {label}
    </button>
  );
}

/**
 * In milliseconds.
 */
const COUPON_SHOWN = 2000;

function CouponApplied({ code }: { code: string }) {
  const popup = usePageContext();
  useEffect(() => {
    const timer = setTimeout(() => popup.close(), COUPON_SHOWN);
    // The dialog can also be closed by a tap outside; without this, the timer would still call
    // `close` on a popup that has gone.
    return () => clearTimeout(timer);
  }, [popup]);
  return (
    <DialogFrame label="Coupon applied" closeOutside className={styles.coupon}>
      <Icon src={commonImages.success} height={96} />
      <p className={styles.code}>&apos;{code}&apos;</p>
      <p>Applied Successfully</p>
      <p className={styles.yay}>YAY!</p>
    </DialogFrame>
  );
}

/**
 * Neither button closes the dialog by itself: both actions get its handle and have to do so.
 * Unlike the questions, it doesn't ask its frame to close on a tap outside.
 */
function LeaveCheckout({ onLeave, onStay }: { onLeave: PopupAction; onStay: PopupAction }) {
  const popup = usePageContext();
  return (
    <DialogFrame label="Leave checkout" className={styles.leave}>
      <h2>Just A Moment ...</h2>
      <p>If you leave this page, your checkout progress will be lost.</p>
      <p>Are you sure you want to leave?</p>
      <div className={styles.pair}>
        <ProfileButton label="LEAVE CHECKOUT" kind="dark" size="low" onTap={() => onLeave(popup)} />
        <ProfileButton label="STAY IN CHECKOUT" size="low" onTap={() => onStay(popup)} />
      </div>
    </DialogFrame>
  );
}
