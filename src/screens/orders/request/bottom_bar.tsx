import { useAimedTaps } from '@/core/navigation/aimed_taps';
import { VemraButtons } from '@/core/widgets/buttons';
import styles from './bottom_bar.module.css';

interface BottomBarProps {
  label: string;
  /** The tap sends the request to the shop. */
  isFinal?: boolean;
  onTap: () => void;
}

/** The button at the foot of a form. */
export function BottomBar({ label, isFinal = false, onTap }: BottomBarProps) {
  const bar = useAimedTaps<HTMLElement>(isFinal ? label : undefined);
  return (
    <footer ref={bar} className={styles.bar} data-foot>
      <VemraButtons label={label} onTap={onTap} />
    </footer>
  );
}
