/*
 * Lets signed-in shoppers read, change and delete their own accounts, and takes feedback on
 * delivered pieces. The three account routes pass through ofHerself(), so their handlers can rely
 * on a shopper who is no guest. A new mobile number and a deletion also need a code verified
 * earlier in the same session.
 */
import { envelope } from '../http/envelope';
import { textOf, type ShopRequest } from '../http/request';
import { get, post, put, type Handler, type Route } from '../http/router';
import { forgetCode, isVerified } from '../state/one_time_codes';
import { noteLine } from '../state/line_notes';
import { isGuest, newShopper, userOf } from '../state/shopper';

const { success, invalid, failure } = envelope('profile');

/**
 * The code must have been verified under exactly these purposes, or isVerified() will not find it.
 */
const NEW_NUMBER = 'update_mobile_number';
const DELETION = 'delete_account';

/** What a shopper tells of herself, and of the shop. */
export const accountDetails: readonly Route[] = [
  get(
    '/users/:id',
    ofHerself(({ session }) => success(userOf(session.shopper))),
  ),
  put('/users/:id', ofHerself(changeDetails)),
  put('/users/:id/delete', ofHerself(deleteAccount)),
  post('/record-feedback', ({ body, world }) => {
    const delivered = textOf(body, 'order_item_id');
    // Feedback without an order item is thanked for as well, but leaves no note.
    if (delivered) noteLine(world.lineNotes, Number(delivered), { isRated: true });
    return success({ message: 'Thank you for telling us.' });
  }),
];

/**
 * Wraps a handler so that it runs only if the id in the path is that of the session's own shopper.
 * Guests are turned away even if their id fits.
 */
function ofHerself(answer: Handler): Handler {
  return (request) => {
    const { shopper } = request.session;
    const isHerself = !isGuest(shopper) && String(shopper.id) === request.params.id;
    return isHerself ? answer(request) : invalid('Please sign in first.');
  };
}

function changeDetails({ session, body }: ShopRequest) {
  const { shopper } = session;
  const [name, mobile] = [textOf(body, 'name'), textOf(body, 'mobile')];
  if (!name || /\d/.test(name)) return invalid('A name has letters, and no digits.');
  // Sending the stored number again needs no code. The code is tied to the e-mail address, not to
  // the new number.
  if (mobile !== shopper.mobile && !isVerified(session, NEW_NUMBER, shopper.email)) {
    return invalid('Please verify your new mobile number first.');
  }
  // One verified code serves one change: the next new number needs another.
  forgetCode(session, NEW_NUMBER, shopper.email);
  // An empty birthday keeps the old one, while an empty gender replaces what was stored.
  Object.assign(shopper, {
    name,
    mobile,
    firstName: name.split(' ')[0],
    gender: textOf(body, 'gender'),
    birthday: textOf(body, 'dob') || shopper.birthday,
  });
  return success(userOf(shopper));
}

function deleteAccount({ session, world }: ShopRequest) {
  const { shopper } = session;
  if (!isVerified(session, DELETION, shopper.email)) {
    return failure(400, 'Please verify your e-mail address first.');
  }
  world.shoppers = world.shoppers.filter((other) => other !== shopper);
  // The session lives on with a new guest, so the app can go on with the same trail id.
  session.shopper = newShopper();
  return success();
}
