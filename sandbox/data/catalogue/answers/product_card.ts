import type { Country } from '../../countries';
import { labelOf, pictureAddress, pictureFiles, productPath, type Product } from '../product';
import { offerOf, pricesOf } from './quick_price';

/** A product on a slider of a landing page, which the app reads before it shows anything. */
export const sliderCard = (
  product: Product,
  countryCode: string,
  currency: Country['currency'],
) => ({
  id: product.id,
  name: product.name,
  url: productPath(product),
  image: pictureAddress(pictureFiles(product)[0]!),
  designer_name: product.designer.name,
  designer_id: product.designer.id,
  parent_designer_id: product.designer.id,
  ...pricesOf(product, countryCode, currency),
  tag: labelOf(product),
  rts: product.stock !== undefined,
});

/** The last part of the size guide that is opened from a card. */
const sizeGuideContent = {
  customize_size: {
    title: 'Between two sizes?',
    desc: 'The house can make this piece to your own measures.',
    contact_us: 'Let us help you',
    whatsapp: 'Chat with a stylist',
    whatsapp_email: 'Write to a stylist',
  },
};

/** A product as the shop's own listings, wishlists and rails show it. */
export function productCard(product: Product, countryCode: string, currency: Country['currency']) {
  const { range, sizes } = product;
  const pictures = pictureFiles(product).map(pictureAddress);
  return {
    ...sliderCard(product, countryCode, currency),
    large_image: pictures[0],
    gallery_image: pictures,
    media_gallery: pictures.map((url) => ({ url, media_type: 'image', video_thumbnail: '' })),
    root_category_id: range.kind.department.id,
    root_category_name: range.kind.department.name,
    category_id: range.kind.id,
    category_name: range.kind.name,
    sub_category_id: range.id,
    subCategoryTitle: range.name,
    price_on_request: product.isOnRequest,
    customizable: product.isCustomizable,
    size_guide_content: sizes.length > 0 ? sizeGuideContent : '',
    ...offerOf(product, countryCode, currency),
  };
}
