/*
 * Tells the shopper whether a line can be cancelled or returned, and if wanted, how to ask for it
 * all the same. Eligibility picks the icon, the shop's message goes before the built-in text, and
 * the note below depends on its own flag, not on eligibility.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { sitePage } from '@/shop/navigation/site_pages';
import { FindContactDeeplink } from './contact_text';
import { Icon } from '@/core/widgets/icon';
import { orderImages } from '@/images/order';
import styles from './cancel_return_status.module.css';
import { RequestSection } from './request_section';

interface CancelReturnStatusProps {
  request: 'cancel' | 'return';
  isEligible: boolean;
  /** The shop's reason. */
  message?: string;
  /** Shows how the shopper can still ask for it, although the line isn't eligible. */
  showRequestNote: boolean;
  /**
   * Replaces the usual note unless it is empty. Either text goes through `FindContactDeeplink`, so
   * a support address inside it becomes a mail link.
   */
  actionNote?: string;
}

/** Says whether a line can be cancelled or returned. */
export function CancelReturnStatus(props: CancelReturnStatusProps) {
  const { request, isEligible, message, showRequestNote, actionNote } = props;
  const isReturn = request === 'return';
  // Serves cancelling only. A return without a message shows no text, just the icon and the link
  // to the policy, since these words would be wrong for it.
  const usual = isEligible ? 'Eligible to cancel' : 'Already Shipped';
  const icon = isEligible ? orderImages.check : orderImages.cancelCircle;
  return (
    <>
      <p className={styles.status} data-eligible={isEligible || undefined}>
        <Icon src={icon} height={20} />
        <span>{message || (isReturn ? '' : usual)}</span>
        {isReturn && <Policy />}
      </p>
      {showRequestNote && (
        <RequestSection title={`Request to ${isReturn ? 'Return' : 'Cancel'}`}>
          <p className={styles.note}>
            <FindContactDeeplink text={actionNote || usualNote(isReturn)} />
          </p>
        </RequestSection>
      )}
    </>
  );
}

/**
 * Used when the shop sends no note of its own; only the word for the request differs between the
 * two cases.
 */
const usualNote = (isReturn: boolean) =>
  `You can request ${isReturn ? 'return' : 'cancelation'} for this order only in exceptional cases. Our Customer care team would reach out to you in 24-48hrs`;

/**
 * A component of its own, so that the page context is asked for only where the link is drawn,
 * which is for returns.
 */
function Policy() {
  const context = usePageContext();
  const open = () => void routePushTo(context, sitePage('Return Policy', '/returns-exchanges'));
  return (
    <button type="button" className={styles.policy} onClick={open}>
      Policy
    </button>
  );
}
