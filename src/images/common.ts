import vemralogo from './common/vemralogo.svg';
import arrowLeft from './common/arrow-left.svg';
import close from './common/Close.svg';
import heartActive from './common/heartActive.svg';
import heartStatic from './common/heartStatic.svg';
import rtsGrey from './common/RTSGrey.svg';
import copyCoupon from './common/copy_coupon.svg';
import calendar from './common/Calendar.svg';
import whatsapp from './common/whatsapp.svg';
import success from './common/success.svg';

export const commonImages = {
  vemralogo,
  arrowLeft,
  close,
  heartActive,
  heartStatic,
  rtsGrey,
  copyCoupon,
  calendar,
  whatsapp,
  success,
} as const;
