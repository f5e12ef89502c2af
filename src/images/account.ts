import google from './account/google.svg';
import tierDiamond from './account/Diamond.svg';
import tierRuby from './account/Ruby.svg';
import tierGold from './account/Gold.svg';
import switchCheck from './account/Check.svg?icon';
import edit from './checkout/giftEdit.svg?icon';

export const accountImages = {
  google,
  tierDiamond,
  tierRuby,
  tierGold,
  switchCheck,
  edit,
} as const;
