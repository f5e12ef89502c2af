import { productOf } from '../data/catalogue';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { post, remove } from '../http/router';
import { shopService } from '../http/service';
import { isSame, type BagReference } from '../state/shopper';

const { success, refusal } = envelope('cart');

const IN_BAG = 1601;
const SIZE_GONE = 1604;
const PRODUCT_GONE = 1701;

/** The bag, which guests have as well. */
export const cart = shopService('cart', [
  post('/cart', add),
  remove('/remove-cart', ({ session: { shopper }, body }) => {
    const line = { product_id: Number(body.product_id), size_id: Number(body.size_id) };
    shopper.bag = shopper.bag.filter((other) => !isSame(other, line));
    return success({ message: 'Removed from your Bag', cart_items: shopper.bag });
  }),
]);

function add({ session: { shopper }, body }: ShopRequest) {
  const wanted = (body.products ?? {}) as Record<string, unknown>;
  const line: BagReference = {
    product_id: Number(wanted.id),
    size_id: Number(wanted.size_id),
    customized: wanted.customize === true,
  };
  const product = productOf(line.product_id);
  if (!product || product.state) return refusal('This piece has left the shop.', PRODUCT_GONE);
  const size = product.sizes.find(({ id }) => id === line.size_id);
  if (!size?.pieces) return refusal('This size has just been sold.', SIZE_GONE);
  if (shopper.bag.some((other) => isSame(other, line))) {
    return refusal('Item Already Exist in your Bag', IN_BAG);
  }
  shopper.bag = [line, ...shopper.bag];
  return success({ message: 'Added to your Bag', cart_items: shopper.bag });
}
