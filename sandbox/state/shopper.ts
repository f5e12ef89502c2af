export interface BagReference {
  product_id: number;
  size_id: number;
  customized: boolean;
}

/** What the shop keeps of one person, signed in or not. Whatever a service remembers stands here. */
export interface Shopper {
  /** 0 for a guest. */
  id: number;
  email: string;
  password: string;
  firstName: string;
  name: string;
  birthday: string;
  gender: string;
  mobile: string;
  subscribed: boolean;
  bag: BagReference[];
  wishlist: number[];
}

export function newShopper(known: Partial<Shopper> = {}): Shopper {
  return {
    id: 0,
    email: '',
    password: '',
    firstName: '',
    name: '',
    birthday: '',
    gender: '',
    mobile: '',
    subscribed: false,
    bag: [],
    wishlist: [],
    ...known,
  };
}

export const isGuest = (shopper: Shopper): boolean => shopper.id === 0;

/** The shoppers that every fresh sandbox knows. */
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
    wishlist: [100_214, 100_307, 100_122],
    bag: [
      { product_id: 100_214, size_id: 3, customized: false },
      { product_id: 100_118, size_id: 4, customized: false },
    ],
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
