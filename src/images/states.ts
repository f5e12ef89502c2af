/*
 * Collects the pictures for empty, offline and failed screens; `cameraSearchIcon` alone is
 * imported with the `?icon` query, so it may not be interchangeable with the rest.
 */
import noInternet from './states/no_internet.svg';
import emptyBag from './states/empty_bag.svg';
import emptyWishlist from './states/empty_wishlist.svg';
import noNotification from './states/no_notification.svg';
import smww from './states/SMWW.svg';
import underMaintenance from './states/under_maintenance.svg';
import cameraSearchIcon from './states/cameraSearchIcon.svg?icon';

export const stateImages = {
  noInternet,
  emptyBag,
  emptyWishlist,
  noNotification,
  smww,
  underMaintenance,
  cameraSearchIcon,
} as const;
