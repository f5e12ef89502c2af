import { kinds } from './catalogue/categories';
import { designerPath, designers } from './catalogue/designers';
import { edits } from './catalogue/edits';
import { designerFace, editFace, kindFace } from './catalogue/faces';
import { inEveryMarket, priceIn } from './catalogue/prices';
import { pictureAddress, pictureFiles, productPath, type Product } from './catalogue/product';
import { bestsellers } from './popular_styles';

/** More entries than the app shows. */
const MOST = 12;

const topSearches = [
  'Red lehenga',
  'Silk saree',
  'Sherwani',
  'Haldi wear',
  'Mirror work',
  'Anarkali',
  'Bandhgala',
  'Emerald gown',
  'Bags & Clutches',
  'Kurta set',
  'Juttis',
  'Polki necklace',
];

/** What the shop proposes before anything is typed. */
export const preSearch = () => ({
  top_search: topSearches,
  top_products: bestsellers().slice(0, MOST).map(topProduct),
  top_designers: designers.slice(0, MOST).map((designer) => ({
    parentDesignerID: designer.id,
    title: designer.name,
    url: designerPath(designer),
    image: designerFace(designer),
  })),
  top_categories: kinds.slice(0, MOST).map((kind, place) => ({
    title: kind.name,
    url: kind.path,
    // One of them has neither a number nor a picture.
    ...(place !== 5 && { categoryID: kind.id, image: kindFace(kind) }),
  })),
  top_curates: edits.map((edit) => ({
    curatesID: edit.id,
    title: edit.name,
    url: edit.path,
    image: editFace(edit),
  })),
});

const topProduct = (product: Product) => ({
  productID: product.id,
  objectID: String(product.id),
  productTitle: product.name,
  designerName: product.designer.name,
  seoUri: productPath(product).slice(1),
  url: productPath(product),
  image: pictureAddress(pictureFiles(product)[0]!),
  priceOnRequest: Number(product.isOnRequest),
  forIndia: 1,
  forUSA: Number(!product.staysInIndia),
  forOutsideIndia: Number(!product.staysInIndia),
  rts: product.stock !== undefined,
  isOutOfStock: false,
  ...inEveryMarket((market) => {
    const { list, toPay, off } = priceIn(market, product);
    return { productPrice: list, filterPrice: toPay, discountPercent: off };
  }),
});
