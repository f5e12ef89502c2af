import { useLayoutEffect, useState } from 'react';
import type { Observable } from 'rxjs';

/** The latest value in a box, so that a value that is empty differs from none yet. */
export function useStream<T>(stream: Observable<T>): { value: T } | undefined {
  const [latest, setLatest] = useState<{ value: T }>();
  // A value that the stream replays is there before the first paint.
  useLayoutEffect(() => {
    const subscription = stream.subscribe((value) => setLatest({ value }));
    return () => subscription.unsubscribe();
  }, [stream]);
  return latest;
}
