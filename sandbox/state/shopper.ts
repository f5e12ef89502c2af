import { emptyAddressBook, type AddressBook } from './address_book';
import { newBag, noBalances, type Bag, type Balances } from './bag';
import type { Transaction } from './transactions';

/** What the shop keeps of one person, signed in or not. Whatever a service remembers stands here. */
export interface Shopper {
  /** 0 for a guest. */
  id: number;
  email: string;
  password: string;
  /** The key of the link that may set a new password, once one was asked for. */
  resetKey: string;
  firstName: string;
  name: string;
  birthday: string;
  gender: string;
  mobile: string;
  subscribed: boolean;
  addressBook: AddressBook;
  bag: Bag;
  balances: Balances;
  /** What has changed the balances. */
  transactions: Transaction[];
  wishlist: number[];
  followedDesigners: number[];
}

export function newShopper(known: Partial<Shopper> = {}): Shopper {
  return {
    id: 0,
    email: '',
    password: '',
    resetKey: '',
    firstName: '',
    name: '',
    birthday: '',
    gender: '',
    mobile: '',
    subscribed: false,
    addressBook: emptyAddressBook(),
    bag: newBag(),
    balances: noBalances(),
    transactions: [],
    wishlist: [],
    followedDesigners: [],
    ...known,
  };
}

/** As the shop's services describe somebody. */
export const userOf = (shopper: Shopper) => ({
  customer_id: shopper.id,
  firstname: shopper.firstName,
  name: shopper.name,
  email: shopper.email,
  dob: shopper.birthday,
  gender: shopper.gender,
  mobile: shopper.mobile,
  referral_code: `VEMRA${shopper.id}`,
});

export const isGuest = (shopper: Shopper): boolean => shopper.id === 0;
