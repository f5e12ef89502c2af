import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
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
  return (
    <section className={styles.card}>
      <Icon src={commonImages.success} height={48} />
      <h2>{request} Request Submitted</h2>
      <p>{message || usual}</p>
    </section>
  );
}
