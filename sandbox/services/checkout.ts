/*
 * Sums up a bag and takes coupons, balances and gift cards for it. The summary and every change of
 * the price call tellWhatToPay before they answer, because an order is refused when its price
 * differs from the one last shown to that session. The helpers that check a coupon, a balance or a
 * card give back a text if something is wrong, which becomes the refusal, and nothing if all went
 * well.
 */
import { redeem, takeBack } from '../bag/balances';
import { couponList, problemWith } from '../bag/coupon_list';
import { bagSums } from '../bag/sums';
import { bagSummary } from '../bag/summary';
import { writtenSums } from '../bag/written_sums';
import { BAG_EMPTY, NOT_SIGNED_IN } from '../data/refusals';
import { envelope } from '../http/envelope';
import { textOf, type ShopRequest } from '../http/request';
import { get, post, remove } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { tellWhatToPay } from '../orders/obstacles';
import { isEmpty } from '../state/bag';
import { addToCredit } from '../state/given_gift_cards';
import { isGuest } from '../state/shopper';

const { success, refusal } = envelope('checkout');

const COUPON_UNFIT = 1811;
const COUPON_APPLIED = 1812;
const COUPON_REMOVED = 1813;
const BALANCE_UNFIT = 1821;
const BALANCE_CHANGED = 1822;
const CARD_UNFIT = 1831;
const CARD_ADDED = 1832;

/** What is to pay for a bag, and what takes something off it. */
export const checkout = shopService('checkout', [
  // The request also carries the gift message and the instructions for the order.
  post('/summary', (request) => {
    const { bag } = request.session.shopper;
    // Each request replaces the whole note, so one without these fields clears an earlier message.
    // It is stored before the check for an empty bag, and so even if the summary is refused.
    bag.note = noteOf(request);
    if (isEmpty(bag)) return refusal('Your bag is empty.', BAG_EMPTY);
    tellWhatToPay(request);
    return success(wholeAddresses(request, bagSummary(request)));
  }),
  get('/coupon/0', (request) => success(couponList(request))),
  post('/coupon', (request) => {
    // Codes are compared in capitals, so save10 is taken as SAVE10.
    const code = textOf(request.body, 'coupon').toUpperCase();
    const problem = problemWith(code, request);
    if (problem) return refusal(problem, COUPON_UNFIT);
    // The bag has room for one coupon, so a new one replaces the last.
    request.session.shopper.bag.coupon = code;
    return changed(request, 'Coupon applied successfully', COUPON_APPLIED);
  }),
  remove('/remove-coupon', (request) => {
    // Clears whichever coupon is set, without looking at the code in the body.
    request.session.shopper.bag.coupon = '';
    return changed(request, 'Coupon removed successfully', COUPON_REMOVED);
  }),
  post('/redeem-item', (request) => {
    const { type, amount } = request.body;
    // The amount is handed on as it came, so that redeem can refuse text or fractions instead of
    // having them converted.
    const problem = redeem(request, String(type), amount);
    if (problem) return refusal(problem, BALANCE_UNFIT);
    return changed(request, 'Redeemed successfully', BALANCE_CHANGED);
  }),
  remove('/redeem-item', (request) => {
    // Only the type matters here: the whole payment from that balance is taken back, whatever
    // amount the body names.
    takeBack(request, String(request.body.type));
    return changed(request, 'Removed successfully', BALANCE_CHANGED);
  }),
  get('/gift-card/:number/:pin', ({ session: { shopper }, params, world }) => {
    // Guests are turned away before the card is tried, so the card is still unused after they sign
    // in.
    if (isGuest(shopper)) return refusal('Please sign in first.', NOT_SIGNED_IN);
    const problem = addToCredit(world, shopper, params.number!, params.pin!);
    if (problem) return refusal(problem, CARD_UNFIT);
    // No sums are sent, because more credit doesn't change the price until some of it is redeemed.
    return success({ code: CARD_ADDED, message: 'The gift card is now part of your credit.' });
  }),
]);

const noteOf = ({ body }: ShopRequest) => ({
  isGift: body.is_gift === true,
  giftMessage: textOf(body, 'gift_message'),
  instructions: textOf(body, 'order_instructions'),
});

/** Answers a change of the bag's price with the new sums. */
function changed(request: ShopRequest, message: string, code: number) {
  tellWhatToPay(request);
  return success({ code, message, ...writtenSums(bagSums(request)) });
}
