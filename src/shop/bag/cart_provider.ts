import {
  addRemoveCartItemApi,
  cartEventDateApi,
  upadateProdInCartApi,
} from '@/shop/backend/api_urls';
import { CartItem } from '@/shop/shopper/account_insights_model';
import { dataOf, int, isSameJson, list, required, type JsonObject } from '@/core/utils/json_record';
import type { ModelList } from '@/shop/product/model_list';
import { backendCall, dataCode, dataMessage } from '@/shop/backend/backend_call';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { BagCount } from '@/shop/shopper/bag_count';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { insights } from '@/shop/account/insights';
import { pricedBag } from './priced_bag';
import type { ShopShipPageModel } from './shop_ship_page_model';
import { ToastMsg } from '@/shop/account/toast_msg';

const ALREADY_IN_BAG = 1601;
const LINE_CHANGED = 1603;
const DATE_MISSING = 1605;

const NO_DATE = 'Please select event date for atleast one style.';

const addition = {
  method: 'POST',
  label: 'Adding item from Cart : ',
  done: 'Added to your Bag',
  whether: 'it is in your bag',
  failed: 'Failed to Add in your Bag',
} as const;

const removal = {
  method: 'DELETE',
  label: 'Removing item from Cart : ',
  done: 'Removed from your Bag',
  whether: 'it is still in your bag',
  failed: 'Failoed to remove from your Bag',
} as const;

const cartItems = required(list('cart_items', CartItem));
const totalItems = int('total_items');

/** A product in one of its sizes, as the bag knows it. */
export interface BagPiece {
  id?: number;
  sizeId?: number;
  /** Whether the product is made to measure, and the measurements for it. */
  customized?: boolean;
  customization?: JsonObject;
}

/** A gift card in the bag. */
export interface GiftCardLine {
  giftCardId?: number;
}

/** The bag after a change; undefined if the change has failed. */
export type BagChange = CartItem[] | 'already there' | undefined;

/** The day on which the shopper wants to wear a line of the bag. */
export interface EventDate {
  id?: number;
  date: string;
  size_id?: number;
  quantity: 1;
}

/** The calls that change the bag. */
export const CartProvider = {
  /** Gives all lines of the changed bag, unless the shop has changed nothing. */
  addRemoveCartItem(
    isAdd: boolean,
    fromCustomizationPage: boolean,
    giftCard: GiftCardLine | undefined,
    product: BagPiece | undefined,
    showToast = true,
  ): Promise<BagChange> {
    const { method, label, done, failed, whether } = isAdd ? addition : removal;
    return backendCall<BagChange>({
      label,
      method,
      url: addRemoveCartItemApi(isAdd),
      body: product
        ? bodyOf(product, isAdd, fromCustomizationPage)
        : { giftCardId: giftCard?.giftCardId },
      successToast: showToast ? (envelope) => dataMessage(envelope) ?? done : undefined,
      refusalText: (code) =>
        code === ALREADY_IN_BAG ? 'Item Already Exist in your Bag' : FAILURE_TEXT,
      answerText: dataMessage,
      failureText: failed,
      recordTimeout: false,
      changes: giftCard
        ? pricedBag.change<BagChange>(whether, (bag) => bagWithout(giftCard, bag))
        : insights.change<BagChange>(
            whether,
            ({ cartItems = [] }, wasThere) => {
              if (cartItems.some((other) => isLineOf(product, other)) !== isAdd) return undefined;
              // The shop doesn't say with which measurements the product is in the bag: they may
              // come from another phone.
              return wasThere || fromCustomizationPage ? 'already there' : cartItems;
            },
            [ALREADY_IN_BAG],
          ),
      read: itemsOf,
      fail: ({ code }) => (code === ALREADY_IN_BAG ? 'already there' : undefined),
    });
  },

  /**
   * Changes a line of the bag. `productId` and `sizeId` are those before the change. The caller
   * shows the outcome.
   */
  updateCartItem(line: ModelList, productId: number, sizeId: number): Promise<ResponseMessage> {
    return backendCall<ResponseMessage>({
      label: 'Updating item in Cart : ',
      method: 'PUT',
      url: upadateProdInCartApi(productId, sizeId),
      body: line.toCartJson(),
      successCode: LINE_CHANGED,
      answerText: (envelope, status) => (status === 200 ? dataMessage(envelope) : undefined),
      failureText: addition.failed,
      quiet: true,
      recordTimeout: false,
      changes: pricedBag.change(
        'your changes are saved',
        ({ data }) =>
          data?.list?.some((other) => isSameLine(line, other))
            ? { message: '', success: 'Your changes are saved' }
            : undefined,
        'any',
      ),
      read(envelope) {
        const data = dataOf(envelope);
        BagCount.adoptBag(itemsOf(envelope), totalItems.read(data.total_items, data) ?? 0);
        return { message: '', success: dataMessage(envelope) ?? addition.done };
      },
      fail: ({ text }) => ({ message: text }),
    });
  },

  /** Gives true if the shop has saved the dates. */
  addEventDate(products: EventDate[]): Promise<boolean> {
    return backendCall<boolean>({
      label: 'Adding event dates : ',
      method: 'PUT',
      url: cartEventDateApi(),
      body: { products },
      successInData: true,
      timeoutText: FAILURE_TEXT,
      changes: pricedBag.change('the dates are saved', ({ data }) => {
        const isKept = ({ id, date }: EventDate) =>
          data?.list?.some((line) => line.id === id && line.eventDate === date);
        return products.every(isKept) ? tellDates() : undefined;
      }),
      read: (envelope) => tellDates(dataCode(envelope) === DATE_MISSING ? NO_DATE : undefined),
      fail: () => false,
    });
  },
};

function tellDates(text = 'Event date added successfully'): true {
  ToastMsg.getLoginSuccess(text);
  return true;
}

/** Lines that are made to measure must have the same measurements, too. */
const isSameLine = (one: ModelList, { id, sizeId, customized, customization }: ModelList) =>
  one.id === id &&
  one.sizeId === sizeId &&
  !!one.customized === !!customized &&
  (!customized || isSameJson(one.customization, customization));

/** All lines of the bag if the gift card is no longer in it, or else undefined. */
function bagWithout({ giftCardId }: GiftCardLine, { data }: ShopShipPageModel): BagChange {
  const isThere = data?.giftCard?.some((card) => card.giftCardId === giftCardId);
  return isThere ? undefined : [...BagCount.cartBagItems.value];
}

const isLineOf = (product: BagPiece | undefined, { productId, sizeId }: CartItem): boolean =>
  productId === product?.id && sizeId === product?.sizeId;

function bodyOf(product: BagPiece, isAdd: boolean, fromCustomizationPage: boolean): object {
  const { id, sizeId, customized, customization } = product;
  if (!isAdd) return { size_id: sizeId, product_id: id };
  const measured = { customize: customized, ...(customized && { customization }) };
  return {
    products: { id, size_id: sizeId, quantity: 1, ...(fromCustomizationPage && measured) },
  };
}

function itemsOf(envelope: JsonObject): CartItem[] {
  const data = dataOf(envelope);
  return cartItems.read(data.cart_items, data);
}
