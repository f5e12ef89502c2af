/*
 * Defines a product's details once, as a record of fields from which both the type and the JSON
 * conversion follow. Reading has two paths with the same result type, one for each form of service
 * answer, and a product can also be turned into an order line.
 */
import { record, type JsonObject, type Of } from '@/core/utils/json_record';
import { ProductDataNode } from './product_data_node';
import { productFields } from './product_fields';
import type { ProductSize } from './sizes/product_size';

const fields = record(productFields);

/** The details of a product that its page shows. */
export type ProductData = Of<typeof fields>;

export const ProductData = {
  toJson: fields.toJson,

  // The caller must know which service answered: the newer ones name keys differently, and the
  // default reads the older form.
  fromJson: (json: unknown, fromNode = false): ProductData =>
    fromNode ? ProductDataNode.toProductData(json) : fields.fromJson(json),

  /** The product in one of its sizes, as a line of an order. */
  toOrderLineData: (product: ProductData, size: Partial<ProductSize>): JsonObject => ({
    designer_id: product.designerId,
    parent_designer_id: product.parentDesignerId,
    designer_name: product.designerName,
    designer_url: product.designerUrl,
    mrp: product.mrp,
    product_thumb_img: product.thumbnailImage,
    discount_percent_by_vemra: product.discountPercentage,
    url: product.url,
    image: product.thumbnailImage,
    size_id: size.id,
    size_title: size.name,
    color_name: product.colorName,
    product_title: product.name,
    product_id: product.id,
    quantity: 1,
  }),
};
