import { emptyAddressBook, type Address, type AddressBook } from './address_book';
import { lineOf, newBag, noBalances, type Bag, type Balances } from './bag';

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
  wishlist: number[];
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
    wishlist: [],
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

const addressOfAsha = (own: Partial<Address>): Address => ({
  id: 0,
  type: 'home',
  firstname: 'Asha Raman',
  email: 'asha@vemrastyle.example',
  mobile_code: '+91',
  mobile: '9845012233',
  address_one: '14 Lavelle Road',
  postal_code: '560001',
  city_name: 'Bengaluru',
  state_id: 1489,
  state_name: 'Karnataka',
  country_id: 99,
  country_name: 'India',
  ...own,
});

/** She has parcels sent to her office and to her sister as well. */
function addressesOfAsha(): AddressBook {
  const home = addressOfAsha({ id: 501 });
  const office = addressOfAsha({ id: 502, type: 'office', address_one: '3 Residency Road' });
  const sister = addressOfAsha({
    id: 503,
    type: 'others',
    firstname: 'Meera Raman',
    mobile_code: '+1',
    mobile: '2125550148',
    address_one: '218 Grand Street',
    postal_code: '10001',
    city_name: 'New York',
    state_id: 3645,
    state_name: 'New York',
    country_id: 223,
    country_name: 'United States',
  });
  return {
    shipping: { addresses: [home, office, sister], defaultId: 501, chosenId: 501 },
    billing: { addresses: [home, office], defaultId: 501, chosenId: 501 },
    isIdentical: true,
  };
}

/** The shoppers that every fresh sandbox knows: one told all about herself, the other little. */
export const seededShoppers = (): Shopper[] => [
  newShopper({
    id: 41_027,
    email: 'asha@vemrastyle.example',
    password: 'asha1234',
    firstName: 'Asha',
    name: 'Asha Raman',
    birthday: '1991-08-24',
    gender: 'female',
    mobile: '9845012233',
    subscribed: true,
    addressBook: addressesOfAsha(),
    wishlist: [100_214, 100_307, 100_122],
    bag: newBag({ lines: [lineOf(100_214, 3), lineOf(100_118, 4)] }),
    balances: { wallet: 1_500, credit: 250, 'loyalty points': 820 },
  }),
  newShopper({
    id: 41_028,
    email: 'dev@vemrastyle.example',
    password: 'dev12345',
    firstName: 'Dev',
    name: 'Dev Malik',
    gender: 'male',
  }),
];
