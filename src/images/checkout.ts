import sheild from './sheild.svg';
import dottedLine from './dotted-line.svg';
import dottedLineSelected from './dotted-line-selected.svg';
import addShip from './addShip.svg';
import editSelected from './editSelected.svg';
import editUnselected from './editUnselected.svg';
import deleteSelected from './deleteSelected.svg';
import deleteUnselected from './deleteUnselected.svg';
import editAdd from './editAdd.svg';
import giftCard from './giftCard.svg';
import giftBow from './giftBow.svg';
import giftEdit from './giftEdit.svg';
import freeShipping from './freeShipping.svg';
import returncart from './returncart.svg';
import call from './call.svg';
import mail from './mail.svg';
import discount from './Discount.svg';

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
