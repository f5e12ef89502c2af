import { useEffect, useRef, type RefObject } from 'react';
import { afterFrame } from '@/core/utils/after_frame';

/**
 * Puts the focus of keyboards and screen readers on the title of a new page, or where it was on a
 * page that comes back. A title that isn't drawn yet takes the focus over from its page.
 */
export function useFocusOnTop(page: RefObject<HTMLElement | null>, onTop: boolean): void {
  const left = useRef<HTMLElement>(null);
  useEffect(() => {
    const element = page.current;
    if (!onTop || !element) return;
    let isCurrent = true;
    // Moving the focus makes the browser lay out the whole page, which would delay its first frame.
    void afterFrame().then(() => {
      if (!isCurrent || element.contains(document.activeElement)) return;
      const title = element.querySelector<HTMLElement>('h1[tabindex]');
      // What had it may be gone by now, or disabled, or on a tab that is being hidden.
      for (const place of [left.current, title, element]) {
        if (!place?.closest('[hidden]')) place?.focus({ preventScroll: true });
        if (element.contains(document.activeElement)) return;
      }
    });
    return () => {
      isCurrent = false;
      const { activeElement } = document;
      const isInside = activeElement instanceof HTMLElement && element.contains(activeElement);
      // A text field would bring the phone's keyboard back with it.
      left.current = isInside && !activeElement.matches('input, textarea') ? activeElement : null;
    };
  }, [page, onTop]);
}
