import { commonImages } from '@/images/common';
import styles from './request_submitted.module.css';

interface RequestSubmittedProps {
  request: 'Cancel' | 'Exchange' | 'Return';
  /** What the shop answers to it. */
  message?: string;
}

const usual =
  'Our customer care team would reach out to you in\n24-48hrs to confirm the status of your request';

/** The shop has the request, and will look at it. */
export function RequestSubmitted({ request, message }: RequestSubmittedProps) {
  return (
    <section className={styles.card}>
      <img src={commonImages.success} alt="" height={48} />
      <h2>{request} Request Submitted</h2>
      <p>{message || usual}</p>
    </section>
  );
}
