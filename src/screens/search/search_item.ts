import { int, own, record, text, type Of } from '@/core/utils/json_record';

/** Something that a search can be narrowed to, such as a category, a designer or a trend. */
export const SearchItem = record({
  id: text('id'),
  name: text('name'),
  image: text('image'),
  /** 0 if the item must not be shown. */
  isShow: int('isShow'),
  /** A category that contains others. */
  isSubCat: own<boolean>(),
});
export type SearchItem = Of<typeof SearchItem>;
