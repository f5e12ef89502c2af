import { commaStringToDouble } from '@/shop/country/prices';
import { currentPlace } from '@/shop/shopper/current_place';
import { firstPicture, type MediaGallery } from './media_gallery';

interface Priced {
  mrp?: string;
  youPay?: string;
  discountPercentage?: number;
}

/** The details of a product that events need. */
export interface DescribedProduct extends Priced {
  id?: number;
  name?: string;
  url?: string;
  designerName?: string;
  colorName?: string;
  rootCategoryName?: string;
  categoryName?: string;
  mediaGallery?: MediaGallery[];
}

interface ProductProperties {
  event_category: string;
  event_label?: string;
  price: number;
}

/** What Firebase is told of an event about one product, which is `item` in GA4's form. */
export const productParameters = (
  { event_category, event_label = '', price }: ProductProperties,
  item: object,
) => ({
  currency: currentPlace.globalCurrencyCode ?? 'INR',
  value: price,
  items: [item],
  event_category,
  event_label,
});

/** The properties of a product in an event. If the event is about one size, its prices are used. */
export function productDataToSegment(
  product: DescribedProduct = {},
  size?: Priced & { name: string },
) {
  const { mrp, youPay, discountPercentage } = size ?? product;
  const price = commaStringToDouble(youPay);
  return {
    filter_name: '',
    filter_value: '',
    filters: '',
    index: 'Products',
    category: product.rootCategoryName,
    item_celebrity: '',
    item_color: product.colorName,
    designer: product.designerName,
    item_discount: commaStringToDouble(mrp) - price,
    item_discount_percentage: discountPercentage ?? 0,
    product_id: product.id,
    item_image_url: firstPicture(product.mediaGallery) ?? '',
    item_mrp: commaStringToDouble(mrp),
    name: [product.designerName, product.name].filter(Boolean).join(' - '),
    item_page_type: 'products',
    item_page_url: product.url,
    position: null,
    price,
    quantity: 1,
    size: size?.name ?? 'default',
    item_category_name: product.rootCategoryName,
    item_sub_category_name: product.categoryName,
    item_sub_sub_category_name: '',
    objectID: String(product.id ?? ''),
  };
}
