import noInternet from './no_internet.svg';
import emptyBag from './empty_bag.svg';
import emptyWishlist from './empty_wishlist.svg';
import noNotification from './no_notification.svg';
import smww from './SMWW.svg';
import underMaintenance from './under_maintenance.svg';
import cameraSearchIcon from './cameraSearchIcon.svg';

export const stateImages = {
  noInternet,
  emptyBag,
  emptyWishlist,
  noNotification,
  smww,
  underMaintenance,
  cameraSearchIcon,
} as const;
