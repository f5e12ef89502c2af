/*
 * Groups the profile icons by borrowing files from the order, common, shell and account folders,
 * so replacing one of those files can change other screens too.
 */
import feedback from './order/feedback.svg?icon';
import wishlist from './common/heartStaticBorder.svg?icon';
import profile from './shell/Profile.svg?icon';
import orders from './account/Orders.svg?icon';
import signOut from './account/SignOut.svg?icon';

export const profileImages = {
  orders,
  wishlist,
  profile,
  feedback,
  signOut,
} as const;
