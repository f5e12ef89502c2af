import google from './google.svg';
import tierDiamond from './profile/Diamond.svg';
import tierRuby from './profile/Ruby.svg';
import tierGold from './profile/Gold.svg';
import switchCheck from './profile/Check.svg';

export const accountImages = {
  google,
  tierDiamond,
  tierRuby,
  tierGold,
  switchCheck,
} as const;
