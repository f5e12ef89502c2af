/*
 * Takes an email address for the newsletter, checks it, sends it to the shop and shows the outcome
 * as a toast. The component keeps the typed address; `subscribe` makes the call, picks the message
 * and tracks it. An invalid address goes no further than a toast and stays in the field to be
 * corrected.
 */
import { useState, type FormEvent } from 'react';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { whileBusy } from '@/core/state/loader';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { customSnackBar } from '@/core/popups/toast';
import { landingPlace } from '@/shop/landing/landing_page_tracking';
import { track } from '@/shop/tracking/track';
import { emailOf } from '@/core/forms/text_rules';
import { TextValidation } from '@/core/forms/validators';
import { VemraButtons } from '@/core/widgets/buttons';
import { listingImages } from '@/images/listing';
import { hideKeyBoard } from '@/platform/keyboard';
import styles from './insider_widget.module.css';

/**
 * Both the heading on screen and a value in the tracking call, so a new wording also changes what
 * is tracked.
 */
const TITLE = 'Get Insider Access';

/** The newsletter form, and a picture that says that the shop ships worldwide. */
export function InsiderLowerWidget({ rowIndex }: { rowIndex: number }) {
  const [email, setEmail] = useState('');
  // The form's submit passes its event, which must be stopped from loading a new page. A tap on
  // the button passes none, so the parameter is optional.
  const submit = async (event?: FormEvent) => {
    event?.preventDefault();
    hideKeyBoard();
    if (TextValidation.validateEmail(email)) customSnackBar('Please enter valid email');
    else {
      // The field is emptied once an answer has come, whatever its message says.
      customSnackBar(await subscribe(email, rowIndex));
      setEmail('');
    }
  };
  return (
    <section>
      <form className={styles.box} noValidate onSubmit={(event) => void submit(event)}>
        <h2 className={styles.title}>{TITLE}</h2>
        <input
          className={styles.field}
          value={email}
          onChange={({ target }) => setEmail(emailOf(target.value))}
          placeholder="ENTER EMAIL ID TO SUBSCRIBE"
          aria-label="Your email"
          inputMode="email"
          autoComplete="email"
          enterKeyHint="send"
        />
        <VemraButtons label="SUBSCRIBE" size="tall" onTap={() => void submit()} />
      </form>
      <img className={styles.shipping} src={listingImages.shippingBanner} alt="We ship worldwide" />
    </section>
  );
}

/** Subscribes the address. Returns the message for the shopper. */
async function subscribe(email: string, blockIndex: number): Promise<string> {
  // `whileBusy` wraps just the request; the tracking call comes after it.
  const answer = await whileBusy(() => LandingNetworkProvider.getSubscription(email));
  // The first text that isn't empty wins. An answer of only `{ message: 'Already subscribed' }`
  // shows that message, and an answer with neither text shows the general failure text.
  const message = answer.success || answer.message || FAILURE_TEXT;
  // Tracks the very message that the shopper sees, so refusals are tracked as well. The column is
  // 0 because the form is alone in its row.
  track(TITLE, 'Landing Page', TITLE, landingPlace(blockIndex, 'Home', 0, message));
  return message;
}
