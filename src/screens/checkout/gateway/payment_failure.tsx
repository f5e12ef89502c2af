/*
 * Opens a sheet over the page that started the payment, and runs the caller's `onRetry` if the
 * shopper chooses to pay again.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { VemraButtons } from '@/core/widgets/buttons';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import styles from './payment_failure.module.css';

/** Says on the page where the payment was started that it has failed. `onRetry` pays again. */
export function paymentFailure(context: PageContext, onRetry: () => void): void {
  const close = () => PaymentPageTracking.commonTrack('Retry Payment Initiated', 'Cancel');
  const body = <PaymentFailed onRetry={onRetry} />;
  void vemraCommon(context, body, 'Payment Failed', { close });
}

function PaymentFailed({ onRetry }: { onRetry: () => void }) {
  // Taken inside the sheet's body, so that `close` acts on the sheet and not on the page below.
  const sheet = usePageContext();
  const retry = () => {
    // The sheet goes first, so it isn't in the way of whatever the retry opens.
    sheet.close();
    onRetry();
  };
  return (
    <div className={styles.body}>
      <p>Your payment did not go through. Quickly retry again</p>
      <VemraButtons label="RETRY PAYMENT" size="tall" onTap={retry} />
    </div>
  );
}
