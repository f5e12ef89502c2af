import { NewAppBar } from '@/screens/frame/app_bar';
import { ConnectivityStatus, useConnectivity } from '@/core/state/connectivity';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { usePageLife } from '@/core/state/use_page_life';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { whenIdle } from '@/core/utils/idle';
import { customSnackBar } from '@/core/popups/toast';
import { ErrorPage } from '@/screens/frame/error_page';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { PullToRefresh } from '@/core/scrolling/pull_to_refresh';
import { SafeAreaContBottomBar } from '@/core/widgets/safe_area';
import { ShippingProv } from './shipping_bag_provider';
import { ShipListing } from './ship_listing';
import styles from './profile_address_page.module.css';

/** The shopper's addresses outside checkout: nothing is chosen here, but kept in order. */
export default function ProfileAddressPage() {
  usePageLife(() => {
    appModel(ShippingProv).opens();
    void UserTrackingDetails.trackScreen('Addresses');
    whenIdle(() => import('./open_address_form'));
  });
  const shipping = useScreenLoad(appModel(ShippingProv));
  return (
    <SafeAreaContBottomBar>
      <NewAppBar title="Addresses" showWhatsapp={false} />
      <Addresses shipping={shipping} />
    </SafeAreaContBottomBar>
  );
}

function Addresses({ shipping }: { shipping: ShippingProv }) {
  const { answer, state, error, load } = shipping;
  const isOffline = useConnectivity() === ConnectivityStatus.Offline;
  // The load starts by itself once the connection is back.
  const retry = () => customSnackBar('Retrying....');
  if (isOffline) return <ErrorPage message="You are offline." onRetry={retry} />;
  if (!answer && state === DataState.error) {
    return <ErrorPage message={error} onRetry={() => void load()} />;
  }
  const { shippingAddresses = [], billingAddresses = [] } = answer?.data ?? {};
  const isEmpty = !!answer && shippingAddresses.length + billingAddresses.length === 0;
  return (
    <PullToRefresh onRefresh={load}>
      <ShipListing fromProfile />
      {isEmpty && (
        <div className={styles.empty}>
          <ErrorPage message="Address Not Found" />
        </div>
      )}
    </PullToRefresh>
  );
}
