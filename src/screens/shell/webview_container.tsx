/*
 * Shows a web address below the app bar, or an error page if the phone is offline, the address is
 * unusable or it leads to the shop's services. An inner component follows the loading: it begins
 * as loading, ends that when the page has finished, and swaps to an error page with a retry if it
 * fails.
 */
import { useState } from 'react';
import { BRAND } from '@/shop/config/brand';
import { useIsOffline } from '@/core/state/connectivity';
import { PageFrame } from '@/screens/frame/page_frame';
import { ErrorPage } from '@/screens/frame/error_page';
import { isOfTheSite, webAddressOrNone } from '@/core/utils/web_address';
import { WebPageView } from './web_page_view';

interface WebViewProps {
  url: string;
  title?: string;
  /** Back opens a new home instead of the page below. */
  routeUntilHome?: boolean;
}

/** A web page below the app's own bar. */
export default function WebViewContainer({ url, title, routeUntilHome = false }: WebViewProps) {
  const isOffline = useIsOffline();
  const address = webAddressOrNone(url);
  const heading = title || BRAND;
  return (
    <PageFrame
      title={heading}
      screenView={heading}
      backToHome={routeUntilHome}
      showCart
      showWishlist
      showNotication
    >
      {isOffline || !address || isOfService(address) ? (
        <ErrorPage state={isOffline ? 'offline' : 'failed'} />
      ) : (
        <WebPage address={address} title={heading} />
      )}
    </PageFrame>
  );
}

/** Whether a mere look at this address may do something in her name, such as place an order. */
function isOfService(address: string): boolean {
  // The URL constructor throws on an address that isn't absolute, so the caller rules out a
  // missing one first. The codes are replaced one by one because decodeURIComponent would throw on
  // a malformed one.
  const { pathname } = new URL(address);
  const path = pathname.replaceAll(/%([\da-f]{2})/gi, (_, code: string) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  // The name must be a whole segment with a slash after it: `/a%2fkorvex/b` has become
  // `/a/korvex/b` and matches, while `/korvex-news` doesn't.
  return /\/(korvex|velquor)\//i.test(path);
}

function WebPage({ address, title }: { address: string; title: string }) {
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  // The error page has taken the place of the web view, so clearing the failure mounts a new view,
  // which loads the address again.
  const retry = () => {
    setIsLoading(true);
    setHasFailed(false);
  };
  if (hasFailed) return <ErrorPage state="failed" onRetry={retry} />;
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
