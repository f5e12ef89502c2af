import feedback from './feedback.svg';
import wishlist from './heartStaticBorder.svg';
import profile from './Profile.svg';
import orders from './profile/Orders.svg';
import signOut from './profile/SignOut.svg';

export const profileImages = {
  orders,
  wishlist,
  profile,
  feedback,
  signOut,
} as const;
