/*
 * Shows a thank-you dialog whose button leads to a review form on another site. A press records
 * the event, closes the dialog and then opens the form, so the dialog is gone when the shopper
 * returns.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { track } from '@/shop/tracking/track';
import { launchURLSafariChrome } from '@/shop/links/links';
import { ProfileButton } from '@/core/widgets/buttons';
import { DialogFrame } from '@/core/popups/dialog_frame';
import { deployment } from '@/platform/deployment';
import styles from './feed_back_options.module.css';

/** Invites the shopper to write a review of the shop. */
export function feedBackOptions(context: PageContext): void {
  context.navigator.showPopup(() => <FeedBackOptions />, 'dialog');
}

function FeedBackOptions() {
  // Read inside the popup, so that closing it removes the dialog and not the order page beneath.
  const popup = usePageContext();
  const share = () => {
    track('Embedded Review Form', 'Trustpilot review', 'Order Details Page');
    popup.close();
    // The host drops the scheme but keeps a port if there is one; the review address ends in this
    // part.
    const { host } = new URL(deployment.siteOrigin);
    void launchURLSafariChrome(`${deployment.reviewsSiteOrigin}/evaluate/embed/${host}`);
  };
  return (
    <DialogFrame label="Thank you for your feedback" closeOutside className={styles.dialog}>
      <h2>Thank you for your feedback</h2>
      <p>Would you like to share a review on TrustPilot ?</p>
      <ProfileButton label="SHARE A REVIEW" size="low" onTap={share} />
    </DialogFrame>
  );
}
