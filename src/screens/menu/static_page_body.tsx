import type { ReactNode } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import type { ScreenLoad } from '@/core/state/screen_load';
import { ErrorPage } from '@/screens/frame/error_page';
import { ScreenBody } from '@/screens/frame/screen_body';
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
  const isOffline = useIsOffline();
  if (isOffline) return <ErrorPage message="You are offline." />;
  return (
    <ScreenBody load={load}>
      {(page) => <main className={styles.content}>{children(page)}</main>}
    </ScreenBody>
  );
}
