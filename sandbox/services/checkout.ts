import { bagSummary } from '../bag/summary';
import { envelope } from '../http/envelope';
import { textOf, type ShopRequest } from '../http/request';
import { post } from '../http/router';
import { shopService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { isEmpty } from '../state/bag';

const { success, refusal } = envelope('checkout');

const BAG_EMPTY = 1602;

/** What is to pay for a bag, and what takes something off it. */
export const checkout = shopService('checkout', [
  // Asking for it also tells what the order comes with.
  post('/summary', (request) => {
    const { bag } = request.session.shopper;
    bag.note = noteOf(request);
    if (isEmpty(bag)) return refusal('Your bag is empty.', BAG_EMPTY);
    return success(wholeAddresses(request, bagSummary(request)));
  }),
]);

const noteOf = ({ body }: ShopRequest) => ({
  isGift: body.is_gift === true,
  giftMessage: textOf(body, 'gift_message'),
  instructions: textOf(body, 'order_instructions'),
});
