import { useLayoutEffect, useRef } from 'react';
import { useValue } from '@/core/state/use_model';
import { toastOnScreen } from '@/core/popups/toast';
import styles from './toast_host.module.css';

/** In milliseconds: two seconds to read, and one each to appear and to vanish. */
const ON_SCREEN = 4000;
const PLACED_EVERY = 100;
/** In pixels: the toast's own margin and the phone's status bar. */
const SPACE_AROUND = 56;

export function ToastHost() {
  const toast = useValue(toastOnScreen);
  const words = useRef<HTMLParagraphElement>(null);
  useLayoutEffect(() => {
    if (!toast) return;
    const stopPlacing = keepAboveFeet(words.current!);
    const timer = setTimeout(() => {
      if (toastOnScreen.value === toast) toastOnScreen.value = undefined;
    }, ON_SCREEN);
    return () => {
      stopPlacing();
      clearTimeout(timer);
    };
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

/**
 * Lifts the toast above what she writes, and above the buttons at the foot of a page or sheet, so
 * that they stay usable. It may outlast that page, and the next one may get its own foot only once
 * it has loaded. So it keeps its height until it must rise further.
 */
function keepAboveFeet(toast: HTMLElement): () => void {
  let lift = 0;
  const place = () => {
    const foot = [...document.querySelectorAll(withFoot)].at(-1)?.querySelector('[data-foot]');
    const needed = Math.max(liftAbove(foot, toast), liftAbove(fieldBelow(toast), toast));
    if (needed <= lift) return;
    // It appears where it belongs, and only glides to another place.
    if (lift > 0) toast.style.transition = 'translate 200ms';
    lift = needed;
    toast.style.translate = `0 ${-lift}px`;
  };
  place();
  const placing = setInterval(place, PLACED_EVERY);
  return () => clearInterval(placing);
}

/** The page in front, and the sheets above it. A dialog has no foot, and leaves that below in sight. */
const withFoot =
  ':is(section[data-top], div[data-phase]:not([data-phase=leaving])):not([data-hidden]):has([data-foot])';

/** The field that she writes in, if the opening keyboard has pushed the toast over it. */
function fieldBelow(toast: HTMLElement): Element | null {
  const field = document.activeElement;
  if (!field?.matches('input, textarea')) return null;
  const [place, cover] = [field.getBoundingClientRect(), toast.getBoundingClientRect()];
  return place.top < cover.bottom && place.bottom > cover.top ? field : null;
}

/** In pixels. */
function liftAbove(element: Element | null | undefined, toast: HTMLElement): number {
  if (!element?.checkVisibility()) return 0;
  const { bottom } = toast.parentElement!.getBoundingClientRect();
  // Above a tall sheet there is no room: the toast then covers the sheet's heading, not its
  // buttons.
  const highest = bottom - toast.offsetHeight - SPACE_AROUND;
  return Math.min(bottom - topOf(element), highest);
}

/** The upper edge of a foot once its sheet has finished sliding in. */
function topOf(element: Element): number {
  const { transform } = getComputedStyle(element);
  return element.getBoundingClientRect().top - new DOMMatrixReadOnly(transform).m42;
}
