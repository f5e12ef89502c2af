import { useEffect, useRef } from 'react';

/**
 * Runs `opened` once when a page has opened and `closed` once when it is gone, however often it is
 * drawn. React's strict mode, which runs effects twice, makes no difference.
 */
export function usePageLife(opened: () => void, closed?: () => void): void {
  const life = useRef({ opened, closed, started: false });
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    life.current.closed = closed;
  });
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
