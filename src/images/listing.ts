import filter from './Filter.svg';
import sort from './sort.svg';
import newIn from './New.svg';
import discount from './Discount.svg';
import rts from './rts.svg';
import customize from './customize.svg';
import pointingArrowRight from './pointing-arrow-right.svg';
import shippingBanner from './shipping_banner.svg';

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
