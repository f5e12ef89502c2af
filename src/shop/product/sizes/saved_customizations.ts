/*
 * Keeps entered measurements as JSON texts in the preferences, one entry per product and size. All
 * access goes through the same key scheme, a common prefix, the product id, an underscore and the
 * size id, which lets forgetAll find a product's entries without knowing its sizes.
 */
import { prefs } from '@/core/state/preferences';
import { asObject, type JsonObject } from '@/core/utils/json_record';
import { diagnostic } from '@/core/utils/log';
import { storedKeys } from '@/shop/shopper/stored_keys';

type Id = number | undefined;

const EVERY = storedKeys.measurements;
/**
 * The closing underscore keeps products apart: the prefix for product 12 ends in `12_` and so
 * doesn't match the keys of product 123.
 */
const ofProduct = (productId: Id) => `${EVERY}${productId}_`;
const keyOf = (productId: Id, sizeId: Id) => ofProduct(productId) + sizeId;

/**
 * The measurements that a shopper has entered for a product. The device stores them for each size.
 */
export const savedCustomizations = {
  of(productId: Id, sizeId: Id): JsonObject | undefined {
    const text = prefs().getString(keyOf(productId, sizeId));
    if (!text) return undefined;
    // Text that can't be parsed counts as no measurements, but it stays stored until it is
    // overwritten or removed.
    try {
      return asObject(JSON.parse(text));
    } catch (error) {
      diagnostic(`No saved customization: ${String(error)}`);
      return undefined;
    }
  },

  keep: (productId: Id, sizeId: Id, customization: JsonObject): void =>
    prefs().set(keyOf(productId, sizeId), JSON.stringify(customization)),

  forget: (productId: Id, sizeId: Id): void => prefs().remove(keyOf(productId, sizeId)),

  /** Removes the measurements for all sizes of a product. */
  forgetAll(productId: Id): void {
    for (const key of prefs().keys) if (key.startsWith(ofProduct(productId))) prefs().remove(key);
  },

  forgetEverything(): void {
    for (const key of prefs().keys) if (key.includes(EVERY)) prefs().remove(key);
  },
};
