import { int, object, own, record, text, type Of, type Shape } from '@/core/models/json_record';
import { ProductData } from './product_data';

const answer = (product: Shape<ProductData>) =>
  record({
    status: int('status'),
    message: text('message'),
    data: object('data', product),
    /** Why there is no product to show. */
    error: own<string>(),
    code: own<number>(),
  });

const older = answer({ ...ProductData, fromJson: (json) => ProductData.fromJson(json) });
const newer = answer({ ...ProductData, fromJson: (json) => ProductData.fromJson(json, true) });

/** A product, or the reason why it can't be shown. */
export type ProductItemDetailModel = Of<typeof older>;

export const ProductItemDetailModel = {
  toJson: older.toJson,

  /** The newer services describe a product in another shape. */
  fromJson: (json: unknown, { fromNode = false } = {}): ProductItemDetailModel =>
    (fromNode ? newer : older).fromJson(json),
};
