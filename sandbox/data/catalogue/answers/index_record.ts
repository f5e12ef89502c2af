/*
 * Flattens a product into one record of plain fields for the search index. Ids stand in fields of
 * their own, while the token fields pack an id, a name and often more into one string, split by
 * `|`. What depends on a market comes from `pricesIn`, which `inEveryMarket` is given to fill in
 * the prices and size tokens.
 */
import { editsWith } from '../edits';
import { celebrityFace, designerFace, editFace, kindFace, occasionFace, rangeFace } from '../faces';
import { inEveryMarket, priceIn, type Market } from '../prices';
import { labelOf, pictureAddress, pictureFiles, productPath, type Product } from '../product';
import { sizeTokens } from './size_tokens';

/**
 * As keys are free and values unknown, the compiler can't catch a misspelt field name.
 */
export type IndexRecord = Readonly<Record<string, unknown>>;

/** A product as the hosted search index holds it. */
export function indexRecord(product: Product): IndexRecord {
  // Without `stock`, `rts` and the flags for bought, consigned and returned are all false. A
  // sold-out product still gets a record, with empty size lists and a `productStock` of 0.
  const { range, designer, shade, sizes, occasions, stock, isNew, celebrity } = product;
  const { kind } = range;
  const { department } = kind;
  // The first picture is the main one, and the `!` below relies on there being at least one.
  const files = pictureFiles(product);
  // Goes from the widest to the narrowest, an order that `categoryTitle` and `categorySeoUrl` both
  // keep.
  const categories = [department, kind, range];
  const edits = editsWith(product);
  return {
    objectID: String(product.id),
    productID: product.id,
    productTitle: product.name,
    productLabel: labelOf(product),
    url: productPath(product),
    image: pictureAddress(files[0]!),
    productThumbImg: files[0],
    gallery_image: files.map(pictureAddress),
    priceOnRequest: Number(product.isOnRequest),
    customizable: product.isCustomizable,

    designerName: designer.name,
    designerID: designer.id,
    parentDesignerID: designer.id,
    designer_suggestion_token: `${designer.id}|${designer.name}|${designerFace(designer)}`,
    elevateDesigner: designer.id <= LAST_OF_THE_FIRST_HOUSES,

    categoryID: department.id,
    subCategoryID: kind.id,
    subSubCategoryID: [range.id],
    main_category_token: `${department.id}|${department.name}`,
    sub_category_token: `${kind.id}|${kind.name}|${department.id}|${kindFace(kind)}`,
    category_token: `${range.id}|${range.name}|${kind.id}|${rangeFace(range)}`,
    categoryTitle: categories.map(({ name }) => name),
    subCategoryTitle: kind.name,
    categorySeoUrl: categories.map(({ path }) => path),

    colorID: shade.colour.id,
    color_token: `${shade.colour.id}|${shade.colour.name}|${shade.colour.code}`,
    sizeID: sizes.map(({ id }) => id),
    size_token: sizes.map(({ id, name }) => `${id}|${name}`),
    shopByOccassionID: occasions.map(({ id }) => id),
    shopByOccassion_token: occasions.map(
      (occasion) => `${occasion.id}|${occasion.name}|${occasionFace(occasion)}`,
    ),
    classificationTag: /dress|blazer|suit|gown|girl/.test(kind.picture) ? 'Western' : 'Indian',
    curatesID: edits.map(({ id }) => id),
    curates_token: edits.map((edit) => `${edit.id}|${edit.name}|${editFace(edit)}|1`),
    celebrity,
    celebName_image: celebrity && `${celebrity}|${celebrityFace(celebrity)}`,

    estimated_delivery_week: product.weeks,
    rts: stock !== undefined,
    isOutright: stock === 'bought',
    isConsignment: stock === 'consigned',
    isReturned: stock === 'returned',
    productStock: sizes.reduce((sum, { pieces }) => sum + pieces, 0),
    forIndia: 1,
    forUSA: Number(!product.staysInIndia),
    forOutsideIndia: Number(!product.staysInIndia),
    miniMeFlag: 0,
    popularity: product.popularity,

    product_activated_in_last_60_days: isNew,
    isNewAtVemra: Number(isNew),
    product_category_order_new_seq: isNew ? product.id : 0,

    ...inEveryMarket((market) => pricesIn(product, market)),
    isClearanceStock: product.off >= CLEARANCE,
    isClearanceStockUsa: product.off >= CLEARANCE && !product.staysInIndia,
    isClearanceStockRow: product.off >= CLEARANCE && !product.staysInIndia,
  };
}

/**
 * The limit is inclusive: designer 516 is elevated, 517 is not.
 */
const LAST_OF_THE_FIRST_HOUSES = 516;
/**
 * In per cent, and compared with the product's own `off`, not with a market's: 40 is clearance, 39
 * is not. The flags for markets abroad also need a product that doesn't stay in India.
 */
const CLEARANCE = 40;

/** The two names with "offer" hold the prices before and after all offers. */
function pricesIn(product: Product, market: Market) {
  // One call gives both prices and the percentage, so they belong to the same market. Any `off`
  // above 0 makes a `discountedProduct`, long before it counts as clearance.
  const { list, toPay, off } = priceIn(market, product);
  return {
    productPrice: list,
    filterPrice: toPay,
    discountPercent: off,
    offerDiscountPercent: list,
    offerFilterPrice: toPay,
    discountedProduct: off > 0,
    size_act_token: sizeTokens(product, market),
  };
}
