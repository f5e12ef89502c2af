import { priceIn } from '../prices';
import { pictureAddress, pictureFiles, productPath, quantityOf, type Product } from '../product';

function pricesOf(product: Product) {
  const { list, toPay, off } = priceIn('india', product);
  return {
    mrp: String(list),
    you_pay: String(toPay),
    inr_mrp: String(list),
    inr_you_pay: String(toPay),
    discount_percentage: off,
  };
}

/** A product on a slider of a landing page, which the app reads before it shows anything. */
export const sliderCard = (product: Product) => ({
  id: product.id,
  name: product.name,
  url: productPath(product),
  image: pictureAddress(pictureFiles(product)[0]!),
  designer_name: product.designer.name,
  designer_id: product.designer.id,
  parent_designer_id: product.designer.id,
  ...pricesOf(product),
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
export function productCard(product: Product) {
  const { range, sizes } = product;
  const pictures = pictureFiles(product).map(pictureAddress);
  const prices = pricesOf(product);
  return {
    ...sliderCard(product),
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
    sizes: sizes.map((size) => ({
      id: size.id,
      name: size.name,
      ...prices,
      available_quantity: quantityOf(product, size),
    })),
  };
}

/** The few words that stand on a product's picture. */
export function labelOf({ isNew, popularity }: Product): string {
  if (isNew) return 'New';
  return popularity > 0.94 ? 'Bestseller' : '';
}
