import { useEffect, useRef } from 'react';
import type { AppNavigator } from '@/core/navigation/navigator';
import { useModel, useValue } from '@/core/state/use_model';
import { toastOnScreen } from '@/core/popups/toast';
import styles from './toast_host.module.css';

/** In milliseconds: two seconds to read, and one each to appear and to vanish. */
const ON_SCREEN = 4000;
/** In pixels: the toast's own margin and the phone's status bar. */
const SPACE_AROUND = 56;

export function ToastHost({ navigator }: { navigator: AppNavigator }) {
  const toast = useValue(toastOnScreen);
  const words = useRef<HTMLParagraphElement>(null);
  useModel(navigator);
  // A toast may stay longer than the page or sheet below it, so its place is checked after each
  // change.
  useEffect(() => {
    // A sheet that has just been opened is only drawn by the next frame.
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

/** The page or sheet in front, which the shopper can use now. */
const inUse = ':is(section[data-top], div[data-phase]:not([data-phase=leaving])):not([inert])';

/** Lifts the toast above the buttons at the foot of a page or sheet, so that they stay usable. */
function liftAboveFoot(toast: HTMLElement | null): void {
  if (!toast) return;
  const foot = document.querySelector(`${inUse} [data-foot]`);
  const { bottom } = toast.parentElement!.getBoundingClientRect();
  const covered = foot ? bottom - topOf(foot) : 0;
  // Above a tall sheet there is no room: the toast then covers the sheet's heading, not its
  // buttons.
  const highest = bottom - toast.offsetHeight - SPACE_AROUND;
  toast.style.marginBottom = `${Math.max(0, Math.min(covered, highest))}px`;
}

/** The upper edge of the foot once its sheet has finished sliding in. */
function topOf(foot: Element): number {
  const { transform } = getComputedStyle(foot);
  return foot.getBoundingClientRect().top - new DOMMatrixReadOnly(transform).m42;
}
