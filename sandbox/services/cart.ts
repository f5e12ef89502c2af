import { productOf } from '../data/catalogue';
import { envelope } from '../http/envelope';
import { objectOf, type ShopRequest } from '../http/request';
import { post, remove } from '../http/router';
import { shopService } from '../http/service';
import { bagReferences, isSame, lineOf } from '../state/bag';
import type { Shopper } from '../state/shopper';

const { success, refusal } = envelope('cart');

const IN_BAG = 1601;
const SIZE_GONE = 1604;
const PRODUCT_GONE = 1701;

/** The bag, which guests have as well. */
export const cart = shopService('cart', [
  post('/cart', add),
  remove('/remove-cart', ({ session: { shopper }, body }) => {
    const line = lineOf(Number(body.product_id), Number(body.size_id));
    shopper.bag.lines = shopper.bag.lines.filter((other) => !isSame(other, line));
    return changed(shopper, 'Removed from your Bag');
  }),
]);

function add({ session: { shopper }, body }: ShopRequest) {
  const wanted = objectOf(body, 'products');
  const line = lineOf(Number(wanted.id), Number(wanted.size_id));
  if (wanted.customize === true) line.customization = objectOf(wanted, 'customization');
  const product = productOf(line.productId);
  if (!product || product.state) return refusal('This piece has left the shop.', PRODUCT_GONE);
  const size = product.sizes.find(({ id }) => id === line.sizeId);
  if (!size?.pieces) return refusal('This size has just been sold.', SIZE_GONE);
  if (shopper.bag.lines.some((other) => isSame(other, line))) {
    return refusal('Item Already Exist in your Bag', IN_BAG);
  }
  shopper.bag.lines = [line, ...shopper.bag.lines];
  return changed(shopper, 'Added to your Bag');
}

/** Tells the app all that is in the bag from now on. */
function changed({ bag }: Shopper, message: string, more: object = {}) {
  const items = bagReferences(bag);
  return success({ message, total_items: items.length, cart_items: items, ...more });
}
