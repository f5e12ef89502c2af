import { useState } from 'react';
import { BRAND_TITLE, NewAppBar } from '@/screens/frame/app_bar';
import { useBackHandler, usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { ConnectivityStatus, useConnectivity } from '@/core/state/connectivity';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { ErrorPage } from '@/screens/frame/error_page';
import { isOfTheSite, webAddressOrNone } from '@/core/utils/web_address';
import { WebPageView } from './web_page_view';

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
  usePageLife(() => void UserTrackingDetails.trackScreen(heading));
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

function WebPage({ address, title }: { address: string; title: string }) {
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const retry = () => {
    setIsLoading(true);
    setHasFailed(false);
  };
  if (hasFailed) return <ErrorPage message={FAILURE_TEXT} onRetry={retry} />;
  return (
    <WebPageView
      address={address}
      title={title}
      withHeaders={isOfTheSite(address)}
      isLoading={isLoading}
      finished={() => setIsLoading(false)}
      failed={() => setHasFailed(true)}
    />
  );
}
