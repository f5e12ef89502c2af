import type { Product } from '../product';
import { indexRecord } from './index_record';

/** Attributes that have another name in the visual search than in the index. */
const ownNames: Record<string, string> = {
  sizeActToken: 'size_act_token',
  category: 'categoryTitle',
  subSubCategoryTitle: 'categoryTitle',
  url_path: 'url',
};

/** A product as the visual search tells of it: with the attributes that are asked for, as texts. */
export function visualRecord(product: Product, attributes: readonly string[]) {
  const record = indexRecord(product);
  const { kind } = product.range;
  return {
    product_id: String(product.id),
    main_image_url: record.image,
    tags: { category: kind.department.name, category_type: kind.name },
    data: {
      ...Object.fromEntries(
        attributes.map((name) => [name, written(record[ownNames[name] ?? name])]),
      ),
      categoryTitle: kind.department.name,
    },
  };
}

/** The visual search writes a whole number as "12000.0", and true as "1.0". */
function written(value: unknown): unknown {
  if (typeof value === 'boolean') return written(Number(value));
  if (typeof value === 'number') return Number.isInteger(value) ? value.toFixed(1) : String(value);
  return value;
}
