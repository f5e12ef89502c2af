import { useState, type ReactNode } from 'react';
import type { Observable } from 'rxjs';
import { FAILURE_TEXT } from '@/core/networking/backend_call';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import { useStream } from '@/core/streams/use_stream';
import { ErrorPage } from '@/core/widgets/error_page';
import { Loader } from '@/core/widgets/loader';
import styles from './static_page_body.module.css';

interface StaticPageBodyProps<T> {
  stream: Observable<T | undefined>;
  load: () => Promise<void>;
  children: (page: T) => ReactNode;
}

/** The body of a page of text that the shop keeps: its content, or why there is none. */
export function StaticPageBody<T extends { description?: string }>({
  stream,
  load,
  children,
}: StaticPageBodyProps<T>) {
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  const answer = useStream(stream);
  const [isRetrying, setIsRetrying] = useState(false);
  const retry = async () => {
    setIsRetrying(true);
    await load();
    setIsRetrying(false);
  };

  if (isOffline) return <ErrorPage message="You are offline." />;
  if (!answer || isRetrying) {
    return (
      <main className={styles.loading}>
        <Loader />
      </main>
    );
  }
  const page = answer.value;
  if (!page?.description) return <ErrorPage message={FAILURE_TEXT} onRetry={() => void retry()} />;
  return <main className={styles.content}>{children(page)}</main>;
}
