/*
 * Shows the shopper's addresses in her profile, or an error page if she is offline or nothing
 * could be loaded. The answer is looked at here only to choose what to draw: ShipListing gets no
 * addresses passed down, but reads the same shared ShippingProv.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import { useIsOffline } from '@/core/state/connectivity';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { usePageLife } from '@/core/state/use_page_life';
import { whenIdle } from '@/core/utils/idle';
import { customSnackBar } from '@/core/popups/toast';
import { ErrorPage } from '@/screens/frame/error_page';
import { FailedLoad, useScreenLoad } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { ShippingProv } from './shipping_bag_provider';
import { ShipListing } from './ship_listing';
import styles from './profile_address_page.module.css';

/** The shopper's addresses in her profile, where she adds, changes and removes them. */
export default function ProfileAddressPage() {
  usePageLife(() => {
    // Drops the answer and the unfinished forms if the customer id has changed, so that they don't
    // show up for the next shopper.
    appModel(ShippingProv).opens();
    // getAddress imports the same module, so the first tap on an address button needn't wait for
    // its download.
    whenIdle(() => import('./open_address_form'));
  });
  const shipping = useScreenLoad(appModel(ShippingProv));
  return (
    <PageFrame title="Addresses" screenView="Addresses" showWhatsapp={false}>
      <Addresses shipping={shipping} />
    </PageFrame>
  );
}

function Addresses({ shipping }: { shipping: ShippingProv }) {
  const { answer, state, load } = shipping;
  const isOffline = useIsOffline();
  // The page loads by itself once the connection is back, so this button only shows a message.
  const retry = () => customSnackBar('Retrying....');
  if (isOffline) return <ErrorPage state="offline" onRetry={retry} />;
  // If a reload fails while an earlier answer is there, the list stays on screen.
  if (!answer && state === DataState.error) return <FailedLoad load={shipping} />;
  const { shippingAddresses = [], billingAddresses = [] } = answer?.data ?? {};
  // Both lists default to empty while nothing has loaded, so without the check for an answer the
  // page would claim that there are no addresses.
  const isEmpty = !!answer && shippingAddresses.length + billingAddresses.length === 0;
  return (
    <PullToRefresh onRefresh={load}>
      <ShipListing fromProfile />
      {isEmpty && (
        <div className={styles.empty}>
          <ErrorPage state="noAddresses" />
        </div>
      )}
    </PullToRefresh>
  );
}
