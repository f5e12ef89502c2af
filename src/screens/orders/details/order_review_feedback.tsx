/*
 * Collects a rating of the delivery for one line. "Satisfactory" sends the rating at once and then
 * opens a sheet with more options; "Unsatisfactory" first unfolds a comment box, whose button
 * sends the low rating. Both go through send, which switches to the thank-you text and has the
 * list of orders reloaded, but only after a success.
 */
import { useState } from 'react';
import type { OrderLineItems } from '@/shop/orders/order_line_items';
import { usePageContext } from '@/core/navigation/page_context';
import { whileBusy } from '@/core/state/loader';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { ValueNotifier } from '@/core/state/change_notifier';
import { track } from '@/shop/tracking/track';
import { known } from '@/core/utils/texts';
import { ProfileButton } from '@/core/widgets/buttons';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/screens/sheets/open_sheet';
import { orderImages } from '@/images/order';
import { reloadOrders } from '../order_page_controller';
import styles from './order_review_feedback.module.css';

/**
 * The two ratings this form can send; the shopper never picks a number herself.
 */
const GOOD = 5;
const BAD = 1;

/** Asks the shopper to rate the delivery, once. */
export function OrderReviewFeedback({ line }: { line: OrderLineItems }) {
  const context = usePageContext();
  const [isSent, setSent] = useState(false);
  const [isCommenting, setCommenting] = useState(false);
  // Kept outside the comment box, so the notifier and its text outlast folding the box away. The
  // initializer function makes it once, not on every render.
  const [comments] = useState(() => new ValueNotifier(''));
  // Stands below the hooks, since React needs them called in the same order on every render.
  // isSent covers the time until a reloaded line carries feedbackRecorded.
  if (isSent || line.feedbackRecorded === 1) return <FeedbackSubmitted />;

  const send = async (rate: number) => {
    const { success } = await submitOrderReviewRating(comments.value, line, rate);
    // After a failure nothing changes here: the buttons and the comment stay, and she can try
    // again.
    if (!success) return false;
    setSent(true);
    // The list of orders has to know about the rating, or the details would ask again next time.
    reloadOrders();
    return true;
  };
  const unsatisfactory = () => {
    track('Order Feedback Unsatisfactory', 'Order Detail', 'Order Details Page');
    setCommenting(!isCommenting);
  };
  const satisfactory = async () => {
    track('Order Feedback Satisfactory', 'Order Detail', 'Order Details Page');
    // No sheet opens for a rating that hasn't been sent.
    if (!(await send(GOOD))) return;
    // The sheet's code is imported at this point, so shoppers who never get here don't load it.
    void openSheet(
      context,
      ({ feedBackOptions }) => feedBackOptions(context),
      import('./feed_back_options'),
    );
  };
  return (
    <section className={styles.frame}>
      <h2>
        <Icon src={orderImages.feedback} height={20} />
        Feedback
      </h2>
      <p>How was your delivery experience?</p>
      <div className={styles.answers}>
        <ProfileButton label="Unsatisfactory" kind="dark" size="low" onTap={unsatisfactory} />
        <ProfileButton
          label="Satisfactory"
          kind="dark"
          size="low"
          onTap={() => void satisfactory()}
        />
      </div>
      {isCommenting && (
        <div className={styles.comments}>
          <VemraTextFormField
            controller={comments}
            keyboardType="multiline"
            title="Additional Comments"
            hint="Describe the issue with the product."
            fullBox
            minLine={3}
            maxLine={6}
          />
          <ProfileButton label="Submit" kind="dark" size="low" onTap={() => void send(BAD)} />
        </div>
      )}
    </section>
  );
}

function FeedbackSubmitted() {
  return (
    <p className={`${styles.frame} ${styles.submitted}`}>
      <Icon src={orderImages.feedbackSubmitted} height={20} />
      Feedback has been submitted
    </p>
  );
}

/**
 * Fills the shop's general feedback form; rate, suggestion, the contact data and the line's id
 * vary, and the other answers are fixed.
 */
function submitOrderReviewRating(suggestion: string, line: OrderLineItems, rate: number) {
  // Without shopper details the empty object makes all three undefined, and the form sends null
  // for them.
  const { firstname, email, mobile } = currentShopper.details ?? {};
  const feedback = {
    looking_for: 'Y',
    purchase: 'Y',
    rate,
    customer_care: 'NA',
    hear_from: 'Others',
    suggestion,
    name: known(firstname) ?? null,
    email: known(email) ?? null,
    phone_no: known(mobile) ?? null,
    order_item_id: String(line.orderDetailId ?? 0),
  };
  // The promise of the result goes back to send, which reads success from it.
  return whileBusy(() => PaymentProvider.sendFeedback(feedback, line));
}
