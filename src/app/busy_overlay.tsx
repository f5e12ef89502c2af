import { useDeferredValue, useEffect } from 'react';
import { busyOverlay } from '@/core/state/loader';
import { useValue } from '@/core/state/use_model';
import styles from './busy_overlay.module.css';
import { Loader } from '@/core/widgets/loader';

/** Covers everything and swallows every tap while a blocking call runs. */
export function BusyOverlay() {
  const busy = useValue(busyOverlay);
  // If the next call begins right after this one, the veil stays instead of flickering.
  const wasBusy = useDeferredValue(busy);
  useEffect(() => (busy ? swallowKeys() : undefined), [busy]);
  return busy || wasBusy ? (
    <div className={styles.overlay} role="alert" aria-busy="true" aria-label="Please wait">
      <Loader />
    </div>
  ) : null;
}

/** Keyboards and screen readers still reach the buttons below: "Place order" could run twice. */
function swallowKeys(): () => void {
  const swallow = (event: Event) => {
    if (!event.isTrusted) return;
    event.preventDefault();
    event.stopPropagation();
  };
  const inputs = ['keydown', 'click'];
  for (const input of inputs) window.addEventListener(input, swallow, true);
  return () => {
    for (const input of inputs) window.removeEventListener(input, swallow, true);
  };
}
