import sheild from './checkout/sheild.svg';
import dottedLine from './checkout/dotted-line.svg';
import dottedLineSelected from './checkout/dotted-line-selected.svg';
import addShip from './checkout/addShip.svg';
import editSelected from './checkout/editSelected.svg';
import editUnselected from './checkout/editUnselected.svg';
import deleteSelected from './checkout/deleteSelected.svg';
import deleteUnselected from './checkout/deleteUnselected.svg';
import editAdd from './checkout/editAdd.svg';
import giftCard from './checkout/giftCard.svg';
import giftBow from './checkout/giftBow.svg';
import giftEdit from './checkout/giftEdit.svg';
import freeShipping from './checkout/freeShipping.svg';
import returncart from './checkout/returncart.svg';
import call from './checkout/call.svg';
import mail from './checkout/mail.svg';
import discount from './checkout/Discount.svg';

export const checkoutImages = {
  sheild,
  dottedLine,
  dottedLineSelected,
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
