import vemralogo from './vemralogo.svg';
import arrowLeft from './arrow-left.svg';
import close from './Close.svg';
import heartActive from './heartActive.svg';
import heartStatic from './heartStatic.svg';
import rtsGrey from './RTSGrey.svg';
import copyCoupon from './copy_coupon.svg';
import calendar from './Calendar.svg';
import whatsapp from './whatsapp.svg';
import success from './success.svg';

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
