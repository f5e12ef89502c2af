/*
 * Changes the bag in the shopper's session: adds and removes pieces, swaps one line for another
 * and keeps event dates. A wanted line is built by chosenLine, then checked for being on sale and
 * for being in the bag already, and only then stored, so a refusal leaves the bag as it was. Lines
 * are compared with isSame throughout. The gift card routes join the same service, and a card is
 * changed at /update-cart/0/0, a path that the pattern for pieces fits too.
 */
import { productOf } from '../data/catalogue/all_products';
import { PRODUCT_GONE } from '../data/refusals';
import { envelope } from '../http/envelope';
import { isObject, objectOf, textOf, type ShopRequest } from '../http/request';
import { post, put, remove } from '../http/router';
import { shopService } from '../http/service';
import { bagCount, isSame, lineOf, type BagLine } from '../state/bag';
import type { Shopper } from '../state/shopper';
import { giftCardRoutes } from './gift_cards';

const { success, refusal } = envelope('cart');

const IN_BAG = 1601;
const LINE_CHANGED = 1603;
const SIZE_GONE = 1604;
const DATE_WANTED = 1605;
const DATE_KEPT = 1606;
const NOT_IN_BAG = 1607;

/** The bag, which guests have as well. */
export const cart = shopService('cart', [
  ...giftCardRoutes,
  post('/cart', add),
  remove('/remove-cart', takeOut),
  put('/update-cart/:product/:size', change),
  put('/event-date', keepEventDates),
]);

function add({ session: { shopper }, body }: ShopRequest) {
  const wanted = objectOf(body, 'products');
  // Despite its name, products holds a single object with the id and size of one piece.
  const line = chosenLine(wanted.id, wanted);
  const problem = problemWith(line);
  if (problem) return problem;
  if (isInBag(shopper, line)) return refusal('Item Already Exist in your Bag', IN_BAG);
  // The newest line goes first, and the summary lists the pieces in this order.
  shopper.bag.lines = [line, ...shopper.bag.lines];
  return changed(shopper, 'Added to your Bag');
}

function takeOut({ session: { shopper }, body }: ShopRequest) {
  const { bag } = shopper;
  // The presence of giftCardId decides whether a card or a piece is meant. Removing something that
  // isn't there changes nothing and still succeeds.
  if (body.giftCardId === undefined) {
    const line = lineOf(Number(body.product_id), Number(body.size_id));
    bag.lines = bag.lines.filter((other) => !isSame(other, line));
  } else {
    bag.giftCards = bag.giftCards.filter(({ id }) => id !== body.giftCardId);
  }
  return changed(shopper, 'Removed from your Bag');
}

/** The path names the line as it was, the body as it is to be. */
function change({ session: { shopper }, params, body }: ShopRequest) {
  const { bag } = shopper;
  const before = lineOf(Number(params.product), Number(params.size));
  const known = bag.lines.find((line) => isSame(line, before));
  if (!known) return refusal('This piece is no longer in your bag.', NOT_IN_BAG);
  // The line is built anew from the body. Only the event date is carried over, since the request
  // for a change doesn't bring it.
  const line = { ...chosenLine(body.product_id, body), eventDate: known.eventDate };
  // A line that stays the same piece skips these checks, or it would be found in the bag as its
  // own duplicate and refused.
  if (!isSame(line, known)) {
    const problem = problemWith(line);
    if (problem) return problem;
    if (isInBag(shopper, line)) return refusal('Item Already Exist in your Bag', IN_BAG);
  }
  // The line is replaced where it stands, so the order of the bag doesn't change.
  bag.lines = bag.lines.map((other) => (other === known ? line : other));
  return changed(shopper, 'Your bag is up to date', { code: LINE_CHANGED });
}

/**
 * Measurements count only if customize is exactly true; the text 'true' is not enough.
 */
const chosenLine = (id: unknown, wanted: Record<string, unknown>): BagLine =>
  lineOf(
    Number(id),
    Number(wanted.size_id),
    wanted.customize === true ? { customization: objectOf(wanted, 'customization') } : {},
  );

function problemWith({ productId, sizeId }: BagLine) {
  const product = productOf(productId);
  if (!product || product.state) return refusal('This piece has left the shop.', PRODUCT_GONE);
  const size = product.sizes.find(({ id }) => id === sizeId);
  // A size the product doesn't have and a size with 0 pieces left are refused alike.
  return size?.pieces ? undefined : refusal('This size has just been sold.', SIZE_GONE);
}

const isInBag = ({ bag }: Shopper, line: BagLine): boolean =>
  bag.lines.some((other) => isSame(other, line));

/**
 * Adding and removing send no code, only the new count. A change passes its code in more.
 */
const changed = ({ bag }: Shopper, message: string, more: object = {}) =>
  success({ message, ...bagCount(bag), ...more });

/** Always answers as a success. The app reads from the code whether a date was missing. */
function keepEventDates({ session: { shopper }, body }: ShopRequest) {
  // Anything but an array counts as empty, and entries that aren't objects are dropped, so a
  // malformed body ends as a missing date.
  const entries = Array.isArray(body.products) ? body.products.filter(isObject) : [];
  const dated = entries.filter((entry) => isToCome(textOf(entry, 'date')));
  for (const entry of dated) {
    const named = lineOf(Number(entry.id), Number(entry.size_id));
    const line = shopper.bag.lines.find((other) => isSame(other, named));
    // Sets the date on the very object in the bag, so nothing has to be stored back.
    if (line) line.eventDate = textOf(entry, 'date');
  }
  return success({ message: 'success', code: dated.length ? DATE_KEPT : DATE_WANTED });
}

/**
 * Dates written as year, month and day sort as text just as they do in the calendar. Today in UTC
 * still counts, while 2020-01-01 is refused.
 */
const isToCome = (date: string): boolean =>
  /^\d{4}-\d{2}-\d{2}$/.test(date) && date >= new Date().toISOString().slice(0, 10);
