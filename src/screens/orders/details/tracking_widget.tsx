/*
 * Names the courier and the parcel's number on one button. Without a courier's name nothing is
 * drawn.
 */
import type { TrackingDetailsModel } from '@/shop/orders/order_line_items';
import { launchURLSafariChrome } from '@/shop/links/links';
import { customSnackBar } from '@/core/popups/toast';
import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import { orderImages } from '@/images/order';
import styles from './tracking_widget.module.css';

/** The courier of the parcel; a tap opens its tracking page. */
export function TrackingWidget({ tracking }: { tracking?: TrackingDetailsModel }) {
  if (!tracking?.name) return null;
  // A missing number shows as "NA", as in "Courier - NA".
  const { name, url, trackingId = 'NA' } = tracking;
  const open = () => {
    // A missing or empty address still leaves the button in place; the tap then answers with a
    // message instead of doing nothing.
    if (url) void launchURLSafariChrome(url);
    else customSnackBar('Tracking url not found');
  };
  return (
    <button type="button" className={styles.box} onClick={open}>
      <Icon src={orderImages.shipTruck} height={20} />
      <span className={styles.courier}>
        {name} - {trackingId}
      </span>
      <span>Track on Courier Site</span>
      <Icon src={commonImages.arrowLeft} height={16} tint="var(--text-quiet)" />
    </button>
  );
}
