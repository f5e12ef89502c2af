import sheild from './checkout/sheild.svg?icon';
import addShip from './checkout/addShip.svg?icon';
import editSelected from './checkout/editSelected.svg?icon';
import editUnselected from './checkout/editUnselected.svg?icon';
import deleteSelected from './checkout/deleteSelected.svg?icon';
import deleteUnselected from './checkout/deleteUnselected.svg?icon';
import editAdd from './checkout/editAdd.svg?icon';
import giftCard from './checkout/giftCard.svg';
import giftBow from './checkout/giftBow.svg';
import giftEdit from './checkout/giftEdit.svg?icon';
import freeShipping from './checkout/freeShipping.svg?icon';
import returncart from './checkout/returncart.svg?icon';
import call from './checkout/call.svg?icon';
import mail from './checkout/mail.svg?icon';
import discount from './checkout/Discount.svg?icon';

export const checkoutImages = {
  sheild,
  addShip,
  editSelected,
  editUnselected,
  deleteSelected,
  deleteUnselected,
  editAdd,
  giftCard,
  giftBow,
  giftEdit,
  freeShipping,
  returncart,
  call,
  mail,
  discount,
} as const;
