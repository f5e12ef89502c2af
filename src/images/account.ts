import google from './google.svg';
import tierDiamond from './profile/Diamond.svg';
import tierRuby from './profile/Ruby.svg';
import tierGold from './profile/Gold.svg';
import switchCheck from './profile/Check.svg';
import edit from './giftEdit.svg';

export const accountImages = {
  google,
  tierDiamond,
  tierRuby,
  tierGold,
  switchCheck,
  edit,
} as const;
