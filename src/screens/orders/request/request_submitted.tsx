import { usePageLife } from '@/core/state/use_page_life';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { reloadOrders } from '../order_page_controller';
import styles from './request_submitted.module.css';

interface RequestSubmittedProps {
  request: 'Cancel' | 'Exchange' | 'Return';
  /** The shop's answer to the request. */
  message?: string;
}

const usual =
  'Our customer care team would reach out to you in\n24-48hrs to confirm the status of your request';

/** Says that the shop has received the request and will review it. */
export function RequestSubmitted({ request, message }: RequestSubmittedProps) {
  // So that the list shows the request by the time she returns to it.
  usePageLife(reloadOrders);
  return (
    <section className={styles.card}>
      <Icon src={commonImages.success} height={48} />
      <h2>{request} Request Submitted</h2>
      <p>{message || usual}</p>
    </section>
  );
}
