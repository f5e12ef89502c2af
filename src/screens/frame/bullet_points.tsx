/*
 * Draws a text behind a bullet that screen readers skip.
 */
import styles from './bullet_points.module.css';

export function BulletPoints({ text }: { text: string }) {
  return (
    <div className={styles.bullet}>
      <span aria-hidden="true">•</span>
      <p>{text}</p>
    </div>
  );
}
