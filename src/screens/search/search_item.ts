import { int, own, record, text, type Of } from '@/core/utils/json_record';

/** Something that a search can be narrowed to: a category, a designer, a trend … */
export const SearchItem = record({
  id: text('id'),
  name: text('name'),
  image: text('image'),
  /** 0 for what is kept from shoppers. */
  isShow: int('isShow'),
  /** A category that has others below it. */
  isSubCat: own<boolean>(),
});
export type SearchItem = Of<typeof SearchItem>;
