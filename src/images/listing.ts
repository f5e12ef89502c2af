import filter from './listing/Filter.svg';
import sort from './listing/sort.svg';
import newIn from './listing/New.svg';
import discount from './checkout/Discount.svg';
import rts from './listing/rts.svg';
import customize from './listing/customize.svg';
import pointingArrowRight from './listing/pointing-arrow-right.svg';
import shippingBanner from './listing/shipping_banner.svg';

export const listingImages = {
  filter,
  sort,
  newIn,
  discount,
  rts,
  customize,
  pointingArrowRight,
  shippingBanner,
} as const;
