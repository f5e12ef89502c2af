import type { ReactNode } from 'react';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import type { ScreenLoad } from '@/core/state/screen_load';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { ScreenBody } from '@/core/widgets/full_page/screen_body';
import styles from './static_page_body.module.css';

interface StaticPageBodyProps<T extends { error?: string }> {
  load: ScreenLoad<T>;
  children: (page: T) => ReactNode;
}

/** The body of a page of text that the shop keeps. */
export function StaticPageBody<T extends { error?: string }>({
  load,
  children,
}: StaticPageBodyProps<T>) {
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  if (isOffline) return <ErrorPage message="You are offline." />;
  return (
    <ScreenBody load={load}>
      {(page) => <main className={styles.content}>{children(page)}</main>}
    </ScreenBody>
  );
}
