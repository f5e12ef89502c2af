import { products } from '../data/catalogue/all_products';
import { edits, editsWith } from '../data/catalogue/edits';
import { isInStock, pictureAddress, pictureFiles } from '../data/catalogue/product';

const PICTURES = 12;
/** A collection with fewer pictures is left out. */
const FEWEST = 3;

/** The stylists' collections that hold enough of a category, with pictures of what is in them. */
export function curatedWith(categoryId: number) {
  const ofCategory = products().filter(
    (piece) => isInStock(piece) && piece.range.kind.id === categoryId,
  );
  return edits
    .map((edit) => ({ edit, pieces: ofCategory.filter((piece) => editsWith(piece)[0] === edit) }))
    .filter(({ pieces }) => pieces.length >= FEWEST)
    .map(({ edit, pieces }) => ({
      curate_id: String(edit.id),
      curate_name: edit.name,
      images: pieces.slice(0, PICTURES).map((piece) => pictureAddress(pictureFiles(piece)[0]!)),
      url: edit.path,
      url_tag: 'collection',
    }));
}
