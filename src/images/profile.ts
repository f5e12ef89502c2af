import feedback from './order/feedback.svg';
import wishlist from './common/heartStaticBorder.svg';
import profile from './shell/Profile.svg';
import orders from './account/Orders.svg';
import signOut from './account/SignOut.svg';

export const profileImages = {
  orders,
  wishlist,
  profile,
  feedback,
  signOut,
} as const;
