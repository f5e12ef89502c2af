import { lineOf, newBag, noBalances, type Bag, type Balances } from './bag';

export interface Address {
  id: number;
  mobile_code: string;
  type: string;
  is_default: 0 | 1;
  firstname: string;
  email: string;
  mobile: string;
  address_one: string;
  postal_code: string;
  city_name: string;
  state_id: number;
  state_name: string;
  country_id: number;
  country_name: string;
}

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
  addresses: Address[];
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
    addresses: [],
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

const addressOfAsha = (
  own: Pick<Address, 'id' | 'type' | 'is_default' | 'address_one'>,
): Address => ({
  ...own,
  mobile_code: '+91',
  firstname: 'Asha Raman',
  email: 'asha@vemrastyle.example',
  mobile: '9845012233',
  postal_code: '560001',
  city_name: 'Bengaluru',
  state_id: 1489,
  state_name: 'Karnataka',
  country_id: 99,
  country_name: 'India',
});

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
    addresses: [
      addressOfAsha({ id: 501, type: 'Home', is_default: 1, address_one: '14 Lavelle Road' }),
      addressOfAsha({ id: 502, type: 'Work', is_default: 0, address_one: '3 Residency Road' }),
    ],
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
