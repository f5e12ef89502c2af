/*
 * Draws the success message with a burst of confetti around the check mark; the flights are worked
 * out once, when the module loads, and handed to the stylesheet as custom properties.
 */
import type { CSSProperties } from 'react';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './congratulations.module.css';

const PIECES = 22;

/** Fixed positions, so that the confetti looks the same every time. */
const confetti = Array.from({ length: PIECES }, (_, index) => {
  // An even turn around the circle, shifted by 0, 0.2 or 0.4 radians so that the pieces don't look
  // evenly spaced.
  const angle = (index / PIECES) * 2 * Math.PI + (index % 3) * 0.2;
  // Runs from 74 to 133: the first three pieces get 74, 111 and 88. Piece 0 has angle 0 and so
  // lands at 100px, 0px.
  const distance = 74 + ((index * 37) % 60);
  return {
    '--x': `${Math.round(Math.cos(angle) * distance * 1.35)}px`,
    '--y': `${Math.round(Math.sin(angle) * distance * 0.8)}px`,
    '--turn': `${(index * 97) % 540}deg`,
    '--wait': `${(index % 5) * 25}ms`,
  } as CSSProperties;
});

export function Congratulations({ isCod }: { isCod: boolean }) {
  return (
    <section className={styles.card}>
      <span className={styles.mark}>
        {confetti.map((flight, index) => (
          <i key={index} style={flight} />
        ))}
        <span className={styles.disc}>
          <Icon src={commonImages.success} height={48} />
        </span>
      </span>
      <h2>Congratulations!</h2>
      <p>Your order has been successfully placed.</p>
      {isCod && (
        <p>
          Our customer care executive will reach out to you soon. Kindly provide us with your
          confirmation to process this order.
        </p>
      )}
    </section>
  );
}
