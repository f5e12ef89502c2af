/*
 * Builds the part of a product's answer that quickPrice and productDetail have in common; both
 * spread it into their own records and add prices, pictures and sizes themselves. It climbs from
 * the product's range to its kind and department for names and links, and takes the longer texts
 * from wordsOn. The country code decides a single flag, whether the piece is offered where the
 * shopper is.
 */
import { hasSizeFinder } from '../../size_charts';
import { designerPath } from '../designers';
import { isInStock, labelOf, productPath, type Product } from '../product';

/** What a product page says of a piece, whichever service it asks and wherever the shopper is. */
export function describe(product: Product, countryCode: string) {
  const { range, designer, shade, name, state } = product;
  const { kind } = range;
  const { department } = kind;
  // The link carries the id of the plain colour, not the designer's shade, so rose and blush
  // pieces both lead to Pink, which is color_id=6.
  const colourPath = `${kind.path}?color_id=${shade.colour.id}`;
  const more = (title: string, page_title: string, url: string) => ({
    title,
    page_title,
    url,
    url_tag: 'collection',
  });
  // A product without a state is active and a withdrawn one is deleted; with any other state both
  // flags would be false.
  return {
    name,
    secondary_name: name,
    url: productPath(product),
    tag: labelOf(product),
    designer_id: designer.id,
    parent_designer_id: designer.id,
    designer_name: designer.name,
    designer_url: designerPath(designer),
    color_name: shade.colour.name,
    celebrity_name: product.celebrity ?? '',
    root_category_id: department.id,
    root_category_name: department.name,
    root_category_url: department.path,
    category_id: kind.id,
    category_name: kind.name,
    category_url: kind.path,
    sub_category_id: range.id,
    sub_category_name: range.name,
    sub_category_url: range.path,
    more_options: [
      more('MORE FROM DESIGNER', `More from ${designer.name}`, designerPath(designer)),
      more('MORE IN COLOUR', `More ${kind.name} in ${shade.colour.name}`, colourPath),
      more('MORE IN CATEGORY', `More ${range.name}`, range.path),
    ],
    ...wordsOn(product),
    rts: product.stock !== undefined,
    in_stock: isInStock(product),
    is_active: state === undefined,
    is_deleted: state === 'withdrawn',
    is_current_country_product: countryCode === 'IN' || !product.staysInIndia,
    for_india: true,
    for_usa: !product.staysInIndia,
    for_row: !product.staysInIndia,
    price_on_request: product.isOnRequest,
    customizable: product.isCustomizable,
    is_size_finder: hasSizeFinder(product),
    show_cod: true,
  };
}

function wordsOn({ range, designer, shade, stock, id }: Product) {
  const { noun, works, kind } = range;
  // This compares with the department's name as the assortment spells it, so renaming it there
  // alone would give lamps the care text for clothes.
  const isWorn = kind.department.name !== 'Home Decor';
  // Two works at most are named, and they belong to the range: a bridal lehenga reads "Zardozi and
  // Velvet Zardozi", although its range lists four.
  const facts = [
    ['Colour', shade.name],
    ['Made with', works.slice(0, 2).join(' and ')],
    ['Care', isWorn ? 'Dry clean only' : 'Wipe with a soft, dry cloth'],
    ['Product code', `VS${id}`],
  ];
  return {
    stylist_note: `<p>A ${noun.toLowerCase()} by <b>${designer.name}</b>. ${designer.line}</p>`,
    additional_information: facts
      .map(([name, value]) => `<p><b>${name}:</b> ${value}</p>`)
      .join(''),
    return_policy: stock
      ? 'This piece can go back within 7 days.'
      : 'This piece is made for you, so it can be altered but not sent back.',
  };
}
