import { useEffect, useRef, type ReactNode } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import { DataState } from '@/core/state/data_state';
import type { Answer } from '@/core/state/failure_texts';
import type { ScreenLoad } from '@/core/state/screen_load';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { Loader } from '@/core/widgets/loader';
import { ErrorPage } from './error_page';
import styles from './screen_body.module.css';

interface ScreenBodyProps<T extends Answer> {
  load: ScreenLoad<T>;
  children: (answer: T) => ReactNode;
}

/** Loads a page's content, and shows a loader or an error until there is an answer. */
export function ScreenBody<T extends Answer>(props: ScreenBodyProps<T>) {
  useScreenLoad(props.load);
  return <LoadedBody {...props} />;
}

/** Like `ScreenBody`, for content that is loaded elsewhere. */
export function LoadedBody<T extends Answer>({ load, children }: ScreenBodyProps<T>) {
  const { answer, state } = useModel(load);
  if (answer) return children(answer);
  return (
    <main className={styles.waiting}>
      {state === DataState.error ? <FailedLoad load={load} /> : <Loader />}
    </main>
  );
}

/** Says why a load has failed, with a button that tries again. */
export function FailedLoad({ load }: { load: ScreenLoad<Answer> }) {
  const { error, errorState } = load;
  return <ErrorPage state={errorState} message={error} onRetry={() => void load.load()} />;
}

/** Loads when the page opens, and again after a failure once the connection is back. */
export function useScreenLoad<L extends ScreenLoad<Answer>>(load: L): L {
  usePageLife(() => void load.load());
  useReturnOfConnection(() => {
    if (load.state === DataState.error) void load.load();
  });
  return useModel(load);
}

export function useReturnOfConnection(onReturn: () => void): void {
  const isOffline = useIsOffline();
  const wasOffline = useRef(isOffline);
  const latest = useRef(onReturn);
  useEffect(() => {
    latest.current = onReturn;
  });
  useEffect(() => {
    if (wasOffline.current && !isOffline) latest.current();
    wasOffline.current = isOffline;
  }, [isOffline]);
}
