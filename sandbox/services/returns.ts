/*
 * Handles what a shopper can do with a delivered order line: name the delivery day, send photos,
 * and ask for a refund or an exchange. Each handler finds its line through lineIn and stores what
 * it learned with note. For reasons marked isSeen, photos must be taken before takeBack is called,
 * because obstacleTo looks for their count in the line's notes.
 */
import { productOf } from '../data/catalogue/all_products';
import { returnReasons } from '../data/return_reasons';
import { envelope } from '../http/envelope';
import { isObject, objectOf, textOf, type ShopRequest } from '../http/request';
import { get, post, put, type Route } from '../http/router';
import { noOrder, note, orderOfLine } from '../orders/asked_order';

const { success, refusal } = envelope('myOrder');

/**
 * This code is for a line that can't go back at all, or has been asked for already; NOT_TAKEN is
 * for a request whose details the shopper can correct.
 */
const NOT_RETURNABLE = 1701;
const NOT_TAKEN = 1702;

const MOST_PHOTOS = 3;

/** Sending back a line of an order, or changing it for another piece. */
export const returnRoutes: readonly Route[] = [
  get('/user/orders/reason/returninitiated', () =>
    success(
      returnReasons.map(({ reason, isSeen }, index) => ({
        id: index + 1,
        reasons: reason,
        product_photo_required: isSeen ? 1 : 0,
      })),
    ),
  ),
  put('/user/orders/:order/:line', confirmDelivery),
  post('/user/orders/:order/:line/return-item-images', takePhotos),
  put('/user/orders/:order/:line/return-item', takeBack),
];

const declined = (message: string) => refusal(message, NOT_TAKEN);

/**
 * Undefined when no order is found for the request, which the handlers answer with noOrder.
 */
const lineIn = (request: ShopRequest) => orderOfLine(request)?.order_line_items[0];

function confirmDelivery(request: ShopRequest) {
  const line = lineIn(request);
  if (!line) return noOrder();
  const deliveredAt = Date.parse(textOf(request.body, 'delivered_date'));
  // Negated on purpose: an unreadable or missing date parses to NaN, which fails every comparison
  // and so is declined together with dates in the future.
  if (!(deliveredAt <= Date.now())) return declined('Please tell us the day on which it arrived.');
  note(request, { deliveredAt });
  // The line is looked up again so that the eligibility is read after the delivery date was noted,
  // not from the earlier copy.
  const { return_eligibility } = lineIn(request)!;
  return success({ return_eligibility });
}

async function takePhotos(request: ShopRequest) {
  if (!lineIn(request)) return noOrder();
  // A body that can't be read as a form becomes an empty one and ends in the same answer as a form
  // without photos.
  const form = await request.form().catch(() => new FormData());
  // Text fields and empty files don't count as photos.
  const photos = form.getAll('pictures').filter((part) => part instanceof File && part.size > 0);
  // One to three photos are taken. Otherwise the answer is still a success, with an empty image
  // list, and nothing is noted.
  if (photos.length === 0 || photos.length > MOST_PHOTOS) {
    return success({ images: [], message: 'We can’t take these photos.' });
  }
  note(request, { photos: photos.length });
  const address = `/uploads/returns/${request.params.line}`;
  return success({ images: photos.map((_, index) => `${address}-${index + 1}.jpg`) });
}

function takeBack(request: ShopRequest) {
  const line = lineIn(request);
  if (!line) return noOrder();
  const obstacle = obstacleTo(request, line);
  if (obstacle) return obstacle;
  // Noted only after every check has passed, so a declined request can be sent again.
  note(request, { askedAt: Date.now() });
  const isExchange = request.body.return_type === 'EXCHANGE';
  return success({
    information: isExchange
      ? 'We have your request. The new piece leaves us as soon as this one is back.'
      : 'We have your request. Our courier calls you before he comes.',
    pickup_information: 'Within the next 2 days, between 10 am and 6 pm',
    refund_information: isExchange ? null : refundFor(request.body),
  });
}

/**
 * Every target but the wallet, bank transfers included, gets the longer wait.
 */
const refundFor = (body: Record<string, unknown>): string =>
  textOf(body, 'refund_target') === 'WALLET'
    ? 'At once, when the piece has passed our check'
    : 'Within 5 to 7 days after the piece has passed our check';

type Line = NonNullable<ReturnType<typeof lineIn>>;

/** Why the shop doesn't take the piece back, or not in this way. */
function obstacleTo(request: ShopRequest, line: Line) {
  const { body, world } = request;
  // Checks of the line itself come first, then the reason, then the kind of return, so the shopper
  // hears about the most basic obstacle.
  if (line.is_return_initiated) {
    return refusal('You have asked for this already.', NOT_RETURNABLE);
  }
  if (!line.return_eligibility.returnable) {
    return refusal(line.return_eligibility.message, NOT_RETURNABLE);
  }
  // Reason ids start at 1, as in the list the app was given: id 3 reads index 2. A missing id or 0
  // finds nothing and is declined.
  const reason = returnReasons[Number(body.reason_id) - 1];
  if (!reason) return declined('Please tell us why you send it back.');
  if (reason.isSeen && !world.lineNotes.get(line.order_detail_id)?.photos) {
    return declined('Please show us what is wrong with it.');
  }
  if (body.return_type === 'EXCHANGE') return obstacleToExchange(body);
  if (body.return_type !== 'RETURN') return declined('We can’t do this.');
  return obstacleToRefund(body);
}

/**
 * Looks only at the first product asked for. An unknown product, an unknown size and a size with
 * no pieces left all get the same answer. The size id is compared without conversion, so its type
 * must match too.
 */
function obstacleToExchange({ products }: Record<string, unknown>) {
  const wanted: unknown = Array.isArray(products) ? products[0] : undefined;
  const { id, size_id } = isObject(wanted) ? wanted : {};
  const size = productOf(Number(id))?.sizes.find((one) => one.id === size_id);
  return size?.pieces
    ? undefined
    : declined('This size has just been sold. Please choose another.');
}

function obstacleToRefund(body: Record<string, unknown>) {
  // These two targets need no further details. Any other value, even a missing one, is treated as
  // a bank transfer and needs an IFSC.
  if (['WALLET', 'ORIGINAL_SOURCE'].includes(textOf(body, 'refund_target'))) return undefined;
  // Four letters, a zero, then six letters or digits, in either case: "ABCD0123456" has the right
  // form.
  const isBank = /^[A-Z]{4}0[A-Z\d]{6}$/i.test(textOf(objectOf(body, 'bank_details'), 'ifsc'));
  return isBank ? undefined : declined('We can’t find a bank with this IFSC.');
}
