import { useEffect, useLayoutEffect, useRef } from 'react';
import type { AppNavigator } from '@/core/navigation/navigator/navigator';
import { useModel, useValue } from '@/core/state/use_model';
import { toastOnScreen } from '@/core/utils/toast_msg';
import styles from './toast_host.module.css';

/** Two seconds to read, and one to come and go at either end. */
const ON_SCREEN = 4000;

export function ToastHost({ navigator }: { navigator: AppNavigator }) {
  const toast = useValue(toastOnScreen);
  const words = useRef<HTMLParagraphElement>(null);
  useModel(navigator);
  // It may outlast the sheet or the page that it came with.
  useLayoutEffect(() => liftAboveFoot(words.current));

  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => {
      if (toastOnScreen.value === toast) toastOnScreen.value = undefined;
    }, ON_SCREEN);
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    <div className={styles.host} role="status">
      {toast && (
        <p key={toast.id} ref={words} className={styles.toast}>
          {toast.message}
        </p>
      )}
    </div>
  );
}

/** What a page offers at its foot stays to be read and tapped; under a sheet it needn't. */
function liftAboveFoot(toast: HTMLElement | null): void {
  if (!toast) return;
  const foot = document.querySelector('section[data-top]:not([inert]) [data-foot]');
  if (!foot) return;
  const host = toast.parentElement!.getBoundingClientRect();
  const covered = host.bottom - foot.getBoundingClientRect().top;
  toast.style.marginBottom = `${Math.max(0, covered)}px`;
}
