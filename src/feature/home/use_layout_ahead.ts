import { useEffect, type RefObject } from 'react';

/** In milliseconds. While something moves, the browser never has that much to spare. */
const LONG_REST = 30;

/**
 * Lays out a block below the screen while the page is at rest. In the middle of a scroll, its first
 * layout costs a slow phone several frames.
 */
export function useLayoutAhead(block: RefObject<Element | null>): void {
  useEffect(() => {
    const layOut = (rest: IdleDeadline) => {
      if (rest.timeRemaining() < LONG_REST) turn = requestIdleCallback(layOut);
      else block.current?.firstElementChild?.getBoundingClientRect();
    };
    let turn = requestIdleCallback(layOut);
    return () => cancelIdleCallback(turn);
  }, [block]);
}
