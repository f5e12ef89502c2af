import { useCallback, useMemo, useState, useSyncExternalStore } from 'react';
import type { ChangeNotifier, ValueNotifier } from './change_notifier';
import { usePageLife } from './use_page_life';

/**
 * Reads a model, and draws the component again when the model notifies; with `select`, only if the
 * selected value has changed. A change without a notification draws nothing.
 */
export function useModel<M extends ChangeNotifier>(model: M): M;
export function useModel<M extends ChangeNotifier, S>(model: M, select: (model: M) => S): S;
export function useModel<M extends ChangeNotifier, S>(model: M, select?: (model: M) => S): M | S {
  const subscribe = useCallback((listener: () => void) => model.addListener(listener), [model]);
  const selection = useMemo(() => select && selectionOf(model, select), [model, select]);
  const selected = useSyncExternalStore<unknown>(subscribe, selection ?? (() => model.version));
  return select ? (selected as S) : model;
}

/** Selects once for each notification: React would draw forever if each look gave a new object. */
function selectionOf<M extends ChangeNotifier, S>(model: M, select: (model: M) => S): () => S {
  let last: { version: number; value: S } | undefined;
  return () => {
    if (last?.version !== model.version) last = { version: model.version, value: select(model) };
    return last.value;
  };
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
