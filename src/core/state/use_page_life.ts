import { useEffect, useRef } from 'react';

/**
 * Runs `opened` once when a page stands and `closed` once when it has gone. Neither a redraw nor
 * strict mode's rehearsal of the effects counts.
 */
export function usePageLife(opened: () => void, closed?: () => void): void {
  const life = useRef({ opened, closed, started: false });
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    const { current } = life;
    clearTimeout(leaving.current);
    if (!current.started) current.opened();
    current.started = true;
    return () => {
      leaving.current = setTimeout(() => current.closed?.(), 0);
    };
  }, []);
}
