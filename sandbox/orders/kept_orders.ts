/*
 * Joins the orders placed in the sandbox with a fixed set of past ones, all in the same form.
 * keptOrdersOf takes the new ones from the world, adds the past ones and gives both the world's
 * current line notes. Past orders are made on first demand, each by filling a separate world with
 * address, balances and bag and then ordering from it; the results stay in a module variable for
 * later calls.
 */
import { productOf } from '../data/catalogue/all_products';
import { BUYER, pastOrders, type PastOrder } from '../data/past_orders';
import { chooseAddress } from '../state/address_book';
import { lineOf, newBag, type Bag, type Balances } from '../state/bag';
import type { Place } from '../state/place';
import type { Order, Stage } from '../state/purchase';
import type { LineNotes } from '../state/line_notes';
import { newSession } from '../state/session';
import type { Shopper } from '../state/shopper';
import { INDIA } from '../state/switches';
import { World } from '../state/world';
import { ordersOf, orderOf } from './purchases';

/** An order with what has become of it. */
export interface KeptOrder extends Order {
  now: Stage | 'cancelled';
  isRated: boolean;
  /** What she has said of its lines since then, by their ids. */
  lineNotes: ReadonlyMap<number, LineNotes>;
}

const DAY = 24 * 60 * 60 * 1000;
const NEWEST_PAST = 70_088;
const USA = 223;
const HER_SISTER = 503;

let past: KeptOrder[] | undefined;

/** All that she has ever ordered, the newest first. */
export function keptOrdersOf(place: Place): KeptOrder[] {
  const { session, world } = place;
  const { lineNotes, switches } = world;
  // One switch sets the stage of all new orders at once; past orders keep their own.
  const now = switches.parcels;
  const placed = ordersOf(place).map((order) => ({ ...order, now, isRated: false }));
  // The notes go in last, over the empty map of a past order, and into a copy, so the shared past
  // orders stay as they were.
  return [...placed, ...pastOrdersOf(session.shopper)].map((order) => ({ ...order, lineNotes }));
}

/** The orders that a shopper has placed before the sandbox was started. */
export function pastOrdersOf({ email }: Shopper): readonly KeptOrder[] {
  if (email !== BUYER) return [];
  // Ids fall by 7 from one to the next: 70088, 70081, 70074. Since the list is kept, dates counted
  // back from the first call don't move later.
  return (past ??= pastOrders.map((one, index) => keptOrder(one, NEWEST_PAST - index * 7)));
}

/** Places a past order in a world of its own, so that its sums are computed like all others. */
function keptOrder(past: PastOrder, id: number): KeptOrder {
  const { daysAgo, paidBy, now, isRated = false, rupeesForDollar = null } = past;
  const placedAt = Date.now() - daysAgo * DAY;
  const country = rupeesForDollar ? USA : INDIA;
  const world = new World();
  Object.assign(world.switches, { location: country, rate: rupeesForDollar });
  const shopper = world.shopperOf(BUYER)!;
  if (rupeesForDollar) chooseAddress(shopper.addressBook, 'shipping', HER_SISTER);
  // Her balances hold exactly the amounts that bagOf marks as redeemed. Like the switches and the
  // address, they have to be set before orderOf gets the place.
  shopper.balances = balancesIn(past);
  shopper.bag = bagOf(past, placedAt);
  const place = { world, session: newSession(shopper, country) };
  return { ...orderOf(place, id, { paidBy, placedAt }), now, isRated, lineNotes: new Map() };
}

const balancesIn = ({ fromWallet = 0, fromPoints = 0 }: PastOrder): Balances => ({
  wallet: fromWallet,
  credit: 0,
  'loyalty points': fromPoints,
});

function bagOf(past: PastOrder, createdAt: number): Bag {
  const { pieces, coupon, measurements, giftCard, note } = past;
  const bag = newBag({
    lines: pieces.map((id) => {
      const { sizes } = productOf(id)!;
      // Takes the middle size: the third of five, and the third of four too. A piece needs at
      // least one size, or reading its id throws.
      return lineOf(id, sizes[sizes.length >> 1]!.id, { customization: measurements });
    }),
    coupon,
    note: { isGift: note !== undefined, giftMessage: '', instructions: '', ...note },
  });
  bag.redeemed = balancesIn(past);
  if (giftCard) {
    bag.giftCards = [
      {
        ...giftCard,
        id: 700_000,
        senderName: 'Asha Raman',
        currencyCode: 'INR',
        createdAt,
        changedAt: createdAt,
      },
    ];
  }
  return bag;
}
