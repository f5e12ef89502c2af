/*
 * Describes a product as the visual search returns it: an id and a picture outside, the attributes
 * in data and the category in tags. Values stay texts here, and viseze_model parses them when it
 * builds a card, so a malformed number shows up there and not while these records are read.
 */
import {
  anything,
  list,
  object,
  record,
  text,
  texts,
  type Field,
  type Of,
} from '@/core/utils/json_record';

/** The service sends an empty text for an unknown price. */
const price = (key: string): Field<string | undefined> => {
  // The copy keeps the key and the writing of a plain text field; only reading changes.
  const field = text(key);
  return {
    ...field,
    // An empty price must be replaced here, because the default in viseze_model's `whole` applies
    // to undefined only and '' would reach the parser.
    read: (value, source) => (value === '' ? '0.0' : field.read(value, source)),
  };
};

/** A product from the visual search. Its numbers and flags are texts, such as "1.0". */
export const VisenzeProductData = record({
  forIndia: text('forIndia'),
  galleryImage: list('gallery_image', texts),
  discountPercent: price('discountPercent'),
  forUSA: text('forUSA'),
  productStock: text('productStock'),
  priceOnRequest: text('priceOnRequest'),
  categoryTitle: text('categoryTitle'),
  url: text('url'),
  designerName: text('designerName'),
  productTitle: text('productTitle'),
  rts: text('rts'),
  filterPrice: price('filterPrice'),
  subSubCategoryTitle: list('subSubCategoryTitle', anything),
  forOutsideIndia: text('forOutsideIndia'),
  popularity: text('popularity'),
  category: list('category', anything),
  sizeActToken: list('sizeActToken', texts),
  subCategoryTitle: text('subCategoryTitle'),
  productPrice: price('productPrice'),
  urlPath: text('url_path'),
});
export type VisenzeProductData = Of<typeof VisenzeProductData>;

const Tags = record({ category: text('category'), categoryType: text('category_type') });

/**
 * The id is a text too: '7' becomes the number 7 on the card, and a missing one becomes 0.
 */
export const VisenzeProductmodel = record({
  productId: text('product_id'),
  mainImageUrl: text('main_image_url'),
  data: object('data', VisenzeProductData),
  tags: object('tags', Tags),
});
export type VisenzeProductmodel = Of<typeof VisenzeProductmodel>;
