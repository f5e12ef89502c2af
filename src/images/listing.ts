import filter from './listing/Filter.svg?icon';
import sort from './listing/sort.svg?icon';
import newIn from './listing/New.svg?icon';
import discount from './checkout/Discount.svg?icon';
import rts from './listing/rts.svg?icon';
import customize from './listing/customize.svg?icon';
import pointingArrowRight from './listing/pointing-arrow-right.svg?icon';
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
