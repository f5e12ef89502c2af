// @vitest-environment node
import { beforeEach, expect, it } from 'vitest';
import { emptyAddressBook } from '../state/address_book';
import { lineOf, type Bag } from '../state/bag';
import { newSession, type Session } from '../state/session';
import { World } from '../state/world';
import { bagSums } from './sums';

const INDIA = 99;
const USA = 223;
const EMIRATES = 221;

/** 20,000 rupees at its full price, and 62,500 of which a tenth is taken off. */
const full = lineOf(100_701, 3);
const reduced = lineOf(100_118, 4);

/**
 * Made anew for each test, since the tests change the shopper's bag, balances and address book.
 */
let world: World;
let session: Session;
beforeEach(() => {
  world = new World();
  session = newSession(world.shopperOf('asha@vemrastyle.example')!, INDIA);
});

/**
 * Lays the given fields over the bag that the session already has, so within a test whatever a
 * call leaves out stays from the call before. Each call also checks that the sums add up to
 * `payable`.
 */
function sumsOf(bag: Partial<Bag>, country = INDIA) {
  session.countryId = country;
  world.switches.location = country;
  Object.assign(session.shopper.bag, bag);
  const { pieces: _, coupon: __, ...sums } = bagSums({ session, world });
  const { bagTotal, shipping, taxes, discount, redeemed, payable } = sums;
  const paid = redeemed.wallet + redeemed.credit + redeemed['loyalty points'];
  expect(bagTotal + shipping + taxes - discount - paid).toBe(payable);
  return sums;
}

it('adds up what is to pay, in whole units of the shopper’s currency', () => {
  const lines = [full, reduced];
  expect(sumsOf({ lines })).toMatchObject({ bagTotal: 76_250, payable: 76_250, savings: 6_250 });
  expect(sumsOf({ lines }, USA)).toMatchObject({ bagTotal: 1_053, shipping: 0, taxes: 0 });
});

it('charges shipping and taxes by the country that the parcel goes to', () => {
  const lines = [lineOf(100_710, 24)];
  expect(sumsOf({ lines }, EMIRATES)).toMatchObject({ shipping: 0, taxes: 0 });
  // Until here the chosen address decided. With an empty book, `destinationOf` falls back on the
  // country she is in, where 5 per cent are due.
  session.shopper.addressBook = emptyAddressBook();
  expect(sumsOf({ lines }, EMIRATES)).toMatchObject({ shipping: 93, taxes: 23 });
});

it('applies a coupon to pieces that are not reduced, and only if they cost enough', () => {
  const lines = [full, reduced];
  expect(sumsOf({ lines, coupon: 'SAVE10' })).toMatchObject({ discount: 2_000, savings: 8_250 });
  // SAVE10 is still in the bag, but no piece at full price is left for it.
  expect(sumsOf({ lines: [reduced] }).discount).toBe(0);
  expect(sumsOf({ lines, coupon: 'FESTIVE5000' }).discount).toBe(0);
  // FESTIVE5000 stays from the call above, where 20,000 rupees at full price were too little for
  // it.
  expect(sumsOf({ lines: [lineOf(100_214, 3)] }).discount).toBe(5_000);
});

it('never takes more from a balance than it holds, nor more than is to pay', () => {
  const redeemed = { wallet: 500, credit: 9_000, 'loyalty points': 0 };
  // Of the 9,000 wanted, the credit pays the 250 that it holds: 20,000 - 500 - 250 = 19,250.
  expect(sumsOf({ lines: [full], redeemed })).toMatchObject({
    redeemed: { wallet: 500, credit: 250 },
    payable: 19_250,
  });
  session.shopper.balances.credit = 90_000;
  redeemed.credit = 80_000;
  // The credit now holds plenty, so what the wallet leaves open is the limit: 20,000 - 500 =
  // 19,500.
  expect(sumsOf({ redeemed })).toMatchObject({ redeemed: { credit: 19_500 }, payable: 0 });
  expect(sumsOf({ redeemed }, USA).payable).toBe(0);
});
