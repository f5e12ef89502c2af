import { useEffect, useRef } from 'react';
import type { AppNavigator } from '@/core/navigation/navigator';
import { useModel, useValue } from '@/core/state/use_model';
import { toastOnScreen } from '@/core/popups/toast';
import styles from './toast_host.module.css';

/** Two seconds to read, and one to come and go at either end. */
const ON_SCREEN = 4000;
/** That of the toast, and the system's own bar above. */
const SPACE_AROUND = 56;

export function ToastHost({ navigator }: { navigator: AppNavigator }) {
  const toast = useValue(toastOnScreen);
  const words = useRef<HTMLParagraphElement>(null);
  useModel(navigator);
  // It may outlast the sheet or the page that it came with.
  useEffect(() => {
    // By the next frame a sheet that has just been opened is there, too.
    const frame = requestAnimationFrame(() => liftAboveFoot(words.current));
    return () => cancelAnimationFrame(frame);
  });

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

/** The page or the sheet that can be used. */
const inUse = ':is(section[data-top], div[data-phase]:not([data-phase=leaving])):not([inert])';

/** What a page offers at its foot, or a sheet, stays to be read and tapped. */
function liftAboveFoot(toast: HTMLElement | null): void {
  if (!toast) return;
  const foot = document.querySelector(`${inUse} [data-foot]`);
  const { bottom } = toast.parentElement!.getBoundingClientRect();
  const covered = foot ? bottom - topOf(foot) : 0;
  // A tall sheet leaves no room above it: its heading is what she needs least.
  const highest = bottom - toast.offsetHeight - SPACE_AROUND;
  toast.style.marginBottom = `${Math.max(0, Math.min(covered, highest))}px`;
}

/** Where its upper edge will be once it has slid in. */
function topOf(foot: Element): number {
  const { transform } = getComputedStyle(foot);
  return foot.getBoundingClientRect().top - new DOMMatrixReadOnly(transform).m42;
}
