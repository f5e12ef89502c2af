/*
 * Draws a button as an icon disc with an outlined caption beneath; it keeps no state, so callers
 * such as the video overlay swap icon and caption themselves.
 */
import { Icon } from '@/core/widgets/icon';
import { OutlinedText } from './outlined_text';
import styles from './overlay_button.module.css';

interface OverlayButtonProps {
  icon: IconShapes;
  caption: string;
  onTap: () => void;
}

/** A round button over the gallery, with its caption below. */
export function OverlayButton({ icon, caption, onTap }: OverlayButtonProps) {
  return (
    <button type="button" className={styles.button} onClick={onTap}>
      <span className={styles.disc}>
        <Icon src={icon} height={44} />
      </span>
      <OutlinedText text={caption} />
    </button>
  );
}
