/*
 * Hands a loaded answer to the children function by way of ScreenBody and puts what it returns
 * inside the main element.
 */
import type { ReactNode } from 'react';
import { useIsOffline } from '@/core/state/connectivity';
import type { Answer } from '@/core/state/failure_texts';
import type { ScreenLoad } from '@/core/state/screen_load';
import { ErrorPage } from '@/screens/frame/error_page';
import { ScreenBody } from '@/screens/frame/screen_body';
import styles from './static_page_body.module.css';

interface StaticPageBodyProps<T extends Answer> {
  load: ScreenLoad<T>;
  children: (page: T) => ReactNode;
}

/** The body of a page whose text comes from the shop, such as its terms. */
export function StaticPageBody<T extends Answer>({ load, children }: StaticPageBodyProps<T>) {
  const isOffline = useIsOffline();
  // Being offline is checked before the load, so even a page whose text has already arrived gives
  // way to the offline error.
  if (isOffline) return <ErrorPage state="offline" />;
  return (
    <ScreenBody load={load}>
      {(page) => <main className={styles.content}>{children(page)}</main>}
    </ScreenBody>
  );
}
