import { useMemo, useState, type ReactNode } from 'react';
import { filter, type Observable } from 'rxjs';
import { FAILURE_TEXT } from '@/core/networking/backend_call';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import { usePageLife } from '@/core/state/use_page_life';
import { useStream } from '@/core/streams/use_stream';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { Loader } from '@/core/widgets/loader';
import styles from './static_page_body.module.css';

interface StaticPageBodyProps<T> {
  stream: Observable<T | undefined>;
  load: () => Promise<void>;
  children: (page: T) => ReactNode;
}

type Text = { description?: string };

/** The body of a page of text that the shop keeps. A returning connection loads it again. */
export function StaticPageBody<T extends Text>(props: StaticPageBodyProps<T>) {
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  return isOffline ? <ErrorPage message="You are offline." /> : <Content {...props} />;
}

function Content<T extends Text>({ stream, load, children }: StaticPageBodyProps<T>) {
  // A reload that fails leaves the text that is already there.
  const pages = useMemo(
    () => stream.pipe(filter((page): page is T => !!page?.description)),
    [stream],
  );
  const page = useStream(pages)?.value;
  const [isLoading, setIsLoading] = useState(true);
  const reload = async () => {
    setIsLoading(true);
    await load();
    setIsLoading(false);
  };
  usePageLife(() => void reload());

  if (page) return <main className={styles.content}>{children(page)}</main>;
  if (!isLoading) return <ErrorPage message={FAILURE_TEXT} onRetry={() => void reload()} />;
  return (
    <main className={styles.loading}>
      <Loader />
    </main>
  );
}
