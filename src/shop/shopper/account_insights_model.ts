/*
 * Describes the shop's answer about a shopper's account: a status and a message around counts,
 * lists and flags, with the bag's lines read by a record of their own. BagCount adopts the data.
 */
import {
  any,
  bool,
  int,
  ints,
  list,
  object,
  orFail,
  own,
  record,
  text,
  type Of,
} from '@/core/utils/json_record';

const bagLine = { sizeId: int('size_id'), customized: any('customized') };
const cartItem = record({ productId: int('product_id'), ...bagLine });
/**
 * Differs only in the key of the product's id. CartItem takes just its fromJson, so such a line is
 * written back with product_id.
 */
const cartItemById = record({ productId: int('id'), ...bagLine });

/** One line of the bag. */
export type CartItem = Of<typeof cartItem>;
export const CartItem = {
  ...cartItem,
  /** `byId`: answers about gift cards name the product's id "id". */
  fromJson: (json: unknown, byId = false): CartItem =>
    (byId ? cartItemById : cartItem).fromJson(json),
};

/**
 * BagCount.adopt takes a cartCount of 0 for an emptied bag, and missing lists for empty ones.
 */
export const AccountInsightsData = record({
  wishlistCount: int('wishlist_count'),
  wishlistItems: orFail(list('wishlist_items', ints)),
  cartCount: int('cart_count'),
  cartItems: orFail(list('cart_items', CartItem)),
  newsletterSubscribed: bool('newsletter_subscribed'),
  pendingOrders: bool('pending_orders'),
});
export type AccountInsightsData = Of<typeof AccountInsightsData>;

export const AccountInsightsModel = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', AccountInsightsData)),
  error: own<string>('error'),
});
export type AccountInsightsModel = Of<typeof AccountInsightsModel>;
