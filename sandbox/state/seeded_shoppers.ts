import type { Address, AddressBook } from './address_book';
import { lineOf, newBag, noBalances, type Bag } from './bag';
import { newShopper, type Shopper } from './shopper';
import type { Transaction } from './transactions';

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

const DAY = 24 * 60 * 60 * 1000;
const WEEK = 7 * DAY;

/**
 * What has changed Asha's balances apart from her orders: a refund for a tailor's bill, and two
 * years of small gifts of credit, each of which expired after ten days.
 */
function gainsOfAsha(): Transaction[] {
  const before = (days: number) => Date.now() - days * DAY;
  const thanks = Array.from({ length: 60 }, (_, index): Transaction[] => {
    const [amount, given] = [[250, 100, 500, 150][index % 4]!, 4 + index * 12];
    const gain: Transaction = { balance: 'credit', at: before(given), amount };
    return [gain, { ...gain, at: before(given - 10), amount: -amount, hasLapsed: true }];
  });
  return [
    { balance: 'wallet', at: before(196), amount: 9_900, orderId: 69_990 },
    ...thanks.flat().filter(({ at }) => at < Date.now()),
  ];
}

/** A piece made to measure, one sold out meanwhile, one reduced, and one that costs more in XL. */
const bagOfTara = (): Bag =>
  newBag({
    lines: [
      lineOf(100_708, 3, {
        customization: {
          measurement_known: true,
          measurement_unit: 'inch',
          parameters: { Chest: '36', Waist: '30', Hips: '39' },
          additional_requests: 'A little longer, please.',
        },
        eventDate: new Date(Date.now() + 6 * WEEK).toISOString().slice(0, 10),
      }),
      lineOf(100_705, 3),
      lineOf(100_118, 4),
      lineOf(100_701, 5),
    ],
    giftCards: [
      {
        id: 700_001,
        senderName: 'Tara Sen',
        recipientName: 'Leela Sen',
        recipientEmail: 'leela@vemrastyle.example',
        message: 'For the dress that you didn’t buy in Jaipur.',
        amount: 100,
        currencyCode: 'USD',
        createdAt: Date.now(),
        changedAt: Date.now(),
      },
    ],
  });

/** Products from all over the catalogue, whose ids go up by three. */
const fortyPieces = (): number[] =>
  Array.from({ length: 40 }, (_, place) => 101_003 + place * 3 * 37);

/**
 * The shoppers that every fresh sandbox knows: Asha with a full account, Dev with a nearly empty
 * one, and Tara with every kind of line in her bag and forty products on her wishlist.
 */
export const seededShoppers = (): Shopper[] => [
  newShopper({
    id: 41_027,
    email: 'asha@vemrastyle.example',
    password: 'asha1234',
    firstName: 'Asha',
    name: 'Asha Raman',
    birthday: '1991-08-24',
    gender: 'Female',
    mobile: '9845012233',
    subscribed: true,
    addressBook: addressesOfAsha(),
    wishlist: [100_214, 100_307, 100_122],
    followedDesigners: [501, 509, 542],
    bag: newBag({ lines: [lineOf(100_214, 3), lineOf(100_118, 4)] }),
    balances: { wallet: 1_500, credit: 250, 'loyalty points': 820.2 },
    transactions: gainsOfAsha(),
  }),
  newShopper({
    id: 41_028,
    email: 'dev@vemrastyle.example',
    password: 'dev12345',
    firstName: 'Dev',
    name: 'Dev Malik',
    gender: 'Male',
  }),
  newShopper({
    id: 41_029,
    email: 'tara@vemrastyle.example',
    password: 'tara1234',
    firstName: 'Tara',
    name: 'Tara Sen',
    gender: 'Female',
    wishlist: fortyPieces(),
    bag: bagOfTara(),
    balances: { ...noBalances(), credit: 3_000 },
    transactions: [
      { balance: 'credit', at: Date.now() - 2 * WEEK, amount: 3_000, isGiftCard: true },
    ],
  }),
];
