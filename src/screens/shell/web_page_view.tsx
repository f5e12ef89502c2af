/*
 * Ties a web page of the platform to a component: it is opened once, shown or hidden as the app's
 * pages change, and closed at the end. Opening takes time, so the shared state is the promise of
 * the page, and showing and closing both wait for it. Events from the web page pass through a ref
 * to the listeners of the latest render.
 */
import { useEffect, useRef } from 'react';
import { HeaderFile } from '@/shop/backend/header_file';
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { Loader } from '@/core/widgets/loader';
import { openWebPage, type WebPage, type WebPageListener } from '@/platform/web_page';
import styles from './web_page_view.module.css';

interface WebPageViewProps extends WebPageListener {
  address: string;
  title: string;
  /** Sends headers that identify the shopper. Only allowed for the shop's own pages. */
  withHeaders: boolean;
  channel?: string;
  isBank?: boolean;
  isLoading: boolean;
}

/** A web page inside a page of the app. It is loaded once. */
export function WebPageView({ isLoading, ...page }: WebPageViewProps) {
  const place = useRef<HTMLDivElement>(null);
  const context = usePageContext();
  // The web page is hidden while another page is the current one, before this one has arrived, and
  // as long as it is loading.
  const isOnTop = useModel(
    context.navigator,
    ({ current }) => current === context && context.arrived,
  );
  useWebPage(place, page, isOnTop && !isLoading);
  return (
    <main className={styles.page}>
      <div ref={place} className={styles.place} />
      {isLoading && (
        <div className={styles.loading}>
          <Loader />
        </div>
      )}
    </main>
  );
}

function useWebPage(
  place: React.RefObject<HTMLElement | null>,
  {
    address,
    title,
    withHeaders,
    channel,
    isBank,
    ...listener
  }: Omit<WebPageViewProps, 'isLoading'>,
  isVisible: boolean,
): void {
  // Keeps the promise rather than the page, so that closing early still reaches a page that
  // finishes opening later.
  const page = useRef<Promise<WebPage | undefined>>(undefined);
  const latest = useRef<WebPageListener | undefined>(listener);
  // Runs after each render, as it has no dependencies, so the page opened once still calls the
  // newest callbacks. The condition keeps listeners from coming back after they were cleared.
  useEffect(() => {
    if (latest.current) latest.current = listener;
  });

  const open = async () => {
    const headers = withHeaders ? await HeaderFile.getHeaderDetails() : undefined;
    // The component may have gone while the headers were fetched. React has emptied the ref then,
    // and no page is opened.
    if (!place.current) return undefined;
    return openWebPage(
      place.current,
      { url: address, title, headers, channel, isBank },
      {
        started: (url) => latest.current?.started?.(url),
        finished: (url) => latest.current?.finished?.(url),
        failed: (url) => latest.current?.failed?.(url),
        posted: (message) => latest.current?.posted?.(message),
      },
    );
  };
  usePageLife(
    () => (page.current = open()),
    () => {
      // Cleared before closing, so that late events of the page reach nobody.
      latest.current = undefined;
      void page.current?.then((opened) => opened?.close());
    },
  );
  // Callbacks on one promise run in the order they were added, so after several changes during
  // opening the last visibility wins.
  useEffect(() => {
    void page.current?.then((opened) => opened?.show(isVisible));
  }, [isVisible]);
}
