import { priceIn } from '../prices';
import { pictureAddress, pictureFiles, productPath, type Product } from '../product';

/** A product as the shop's own services list it. */
export function productCard(product: Product) {
  const { range, designer, sizes } = product;
  const { list, toPay, off } = priceIn('india', product);
  const pictures = pictureFiles(product).map(pictureAddress);
  const prices = {
    mrp: String(list),
    you_pay: String(toPay),
    inr_mrp: String(list),
    inr_you_pay: String(toPay),
    discount_percentage: off,
  };
  return {
    id: product.id,
    name: product.name,
    url: productPath(product),
    image: pictures[0],
    large_image: pictures[0],
    gallery_image: pictures,
    media_gallery: pictures.map((url) => ({ url, media_type: 'image', video_thumbnail: '' })),
    designer_name: designer.name,
    designer_id: designer.id,
    parent_designer_id: designer.id,
    root_category_id: range.kind.department.id,
    root_category_name: range.kind.department.name,
    category_id: range.kind.id,
    category_name: range.kind.name,
    sub_category_id: range.id,
    subCategoryTitle: range.name,
    ...prices,
    tag: labelOf(product),
    rts: product.stock !== undefined,
    price_on_request: product.isOnRequest,
    customizable: product.isCustomizable,
    sizes: sizes.map(({ id, name, pieces }) => ({
      id,
      name,
      ...prices,
      available_quantity: pieces,
    })),
  };
}

/** The few words that stand on a product's picture. */
export function labelOf({ isNew, popularity }: Product): string {
  if (isNew) return 'New';
  return popularity > 0.94 ? 'Bestseller' : '';
}
