import { useEffect, useState } from 'react';
import { Icon } from '@/core/widgets/icon';
import { orderImages } from '@/images/order';
import styles from './resend_countdown.module.css';

const SECONDS = 60;

/**
 * The minute before something may be sent again. It is measured by the clock, because a phone stops
 * timers while the shopper looks for the code in her mail.
 */
export function ResendCountdown({ onEnd }: { onEnd: () => void }) {
  const [end] = useState(() => Date.now() + SECONDS * 1000);
  const [left, setLeft] = useState(SECONDS);
  useEffect(() => {
    const timer = setInterval(() => setLeft(Math.ceil((end - Date.now()) / 1000)), 1000);
    return () => clearInterval(timer);
  }, [end]);
  // More is left only if the clock was set back.
  const isOver = left < 0 || left > SECONDS;
  useEffect(() => {
    if (isOver) onEnd();
  }, [isOver, onEnd]);
  return (
    <span className={styles.countdown} role="timer">
      <Icon src={orderImages.timecircle} height={15} />
      {`00:${String(Math.max(0, left)).padStart(2, '0')}`}
    </span>
  );
}
