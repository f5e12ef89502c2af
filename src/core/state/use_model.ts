import { useCallback, useRef, useState, useSyncExternalStore } from 'react';
import type { ChangeNotifier, ValueNotifier } from './change_notifier';
import { usePageLife } from './use_page_life';

/**
 * Reads a model, and draws the component again when the model notifies; with `select`, only if the
 * selected value has changed. A change without a notification is not seen.
 */
export function useModel<M extends ChangeNotifier>(model: M): M;
export function useModel<M extends ChangeNotifier, S>(model: M, select: (model: M) => S): S;
export function useModel<M extends ChangeNotifier, S>(model: M, select?: (model: M) => S): M | S {
  const seen = useRef<{ model: M; version: number; value: S } | null>(null);
  const subscribe = useCallback((listener: () => void) => model.addListener(listener), [model]);
  const snapshot = useSyncExternalStore(subscribe, () => {
    if (!select) return model.version;
    const last = seen.current;
    if (last?.model === model && last.version === model.version) return last.value;
    const value = select(model);
    seen.current = { model, version: model.version, value };
    return value;
  });
  return select ? (snapshot as S) : model;
}

export function useValue<T>(notifier: ValueNotifier<T>): T {
  return useModel(notifier, (current) => current.value);
}

/** A page's own model: made with the page, disposed with it. */
export function useOwnModel<M extends ChangeNotifier>(create: () => M): M {
  const [model] = useState(create);
  usePageLife(
    () => undefined,
    () => model.dispose(),
  );
  return model;
}
