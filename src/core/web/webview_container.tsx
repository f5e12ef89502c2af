import { useState, type ComponentProps } from 'react';
import { BRAND_TITLE, NewAppBar } from '@/core/navigation/app_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/navigator/page_context';
import { routeUntillHomeOrBackWillpop } from '@/core/navigation/router';
import { FAILURE_TEXT } from '@/core/networking/failure_texts';
import { ConnectivityStatus, useConnectivity } from '@/core/networking/connectivity';
import { ScreenLoad } from '@/core/state/screen_load';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/core/tracking/user_tracking_details';
import { diagnostic } from '@/core/utils/writer';
import { ErrorPage } from '@/core/widgets/full_page/error_page';
import { ScreenBody } from '@/core/widgets/full_page/screen_body';
import { Loader } from '@/core/widgets/loader';
import { fetchSitePage } from './site_page';
import { webAddressOrNone } from './web_address';
import styles from './webview_container.module.css';

interface WebViewProps {
  url: string;
  title?: string;
  /** Back leads to a fresh home instead of to the page below. */
  routeUntilHome?: boolean;
}

/** A page of the web under the app's own bar. */
export default function WebViewContainer({ url, title, routeUntilHome = false }: WebViewProps) {
  const context = usePageContext();
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  const address = webAddressOrNone(url);
  const heading = title || BRAND_TITLE;
  const goBack = () => void routeUntillHomeOrBackWillpop(context, routeUntilHome);
  useBackHandler(goBack);
  usePageLife(() => void new UserTrackingDetails().trackScreen(heading));
  return (
    <>
      <NewAppBar title={heading} showCart showWishlist showNotication onTap={goBack} />
      {isOffline || !address ? (
        <ErrorPage message={isOffline ? 'You are offline.' : FAILURE_TEXT} />
      ) : (
        <WebPage address={address} title={heading} />
      )}
    </>
  );
}

const common = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/**
 * What a page may do. Its scripts never reach the app: a page that shares the app's origin, as all
 * fetched ones do, gets none of its own. Others keep theirs, and with it their storage.
 */
const permissions = (address: string, fetched: boolean): string =>
  fetched || new URL(address).origin === location.origin ? common : `${common} allow-same-origin`;

interface Source {
  src?: string;
  srcDoc?: string;
  error?: string;
}

async function sourceOf(address: string): Promise<Source> {
  try {
    const srcDoc = await fetchSitePage(address);
    return srcDoc === undefined ? { src: address } : { srcDoc };
  } catch (error) {
    diagnostic(`The page could not be fetched : ${String(error)}`);
    return { error: FAILURE_TEXT };
  }
}

function WebPage({ address, title }: { address: string; title: string }) {
  const load = useOwnModel(() => new ScreenLoad(() => sourceOf(address)));
  return (
    <ScreenBody load={load}>
      {({ src, srcDoc }) => (
        <Frame
          src={src}
          srcDoc={srcDoc}
          title={title}
          sandbox={permissions(address, srcDoc !== undefined)}
        />
      )}
    </ScreenBody>
  );
}

function Frame({ title, ...page }: ComponentProps<'iframe'>) {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <main className={styles.page}>
      <iframe {...page} className={styles.frame} title={title} onLoad={() => setIsLoading(false)} />
      {isLoading && (
        <div className={styles.loading}>
          <Loader />
        </div>
      )}
    </main>
  );
}
