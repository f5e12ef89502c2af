import vemralogo from './common/vemralogo.svg';
import arrowLeft from './common/arrow-left.svg?icon';
import close from './common/Close.svg?icon';
import heartStatic from './common/heartStatic.svg?icon';
import rtsGrey from './common/RTSGrey.svg?icon';
import copyCoupon from './common/copy_coupon.svg?icon';
import calendar from './common/Calendar.svg?icon';
import whatsapp from './common/whatsapp.svg?icon';
import success from './common/success.svg?icon';

export const commonImages = {
  vemralogo,
  arrowLeft,
  close,
  heartStatic,
  rtsGrey,
  copyCoupon,
  calendar,
  whatsapp,
  success,
} as const;
