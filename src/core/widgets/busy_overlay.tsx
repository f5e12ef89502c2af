import { busyOverlay } from '@/core/networking/loader';
import { useValue } from '@/core/state/use_model';
import styles from './busy_overlay.module.css';
import { Loader } from './loader';

/** Covers everything and swallows every tap while a blocking call runs. */
export function BusyOverlay() {
  const busy = useValue(busyOverlay);
  return busy ? (
    <div className={styles.overlay} role="alert" aria-busy="true" aria-label="Please wait">
      <Loader />
    </div>
  ) : null;
}
