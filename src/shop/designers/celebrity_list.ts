import {
  anything,
  list,
  orElse,
  own,
  record,
  text,
  type Field,
  type Of,
} from '@/core/utils/json_record';
import { Filters, Sort } from './filters';

/** The key is "name" in some answers and "celebrity_name" in others. */
const name: Field<string | undefined> = {
  key: 'name',
  read: (value, source) =>
    'name' in source
      ? text('name').read(value, source)
      : text('celebrity_name').read(source.celebrity_name, source),
  write: (value) => value,
};

/** A celebrity's outfit: who wore it, its designer and its product page. */
export const CelebrityData = record({
  name,
  designerName: text('designer_name'),
  productUrl: text('product_url'),
  image: orElse(text('image'), ''),
});
export type CelebrityData = Of<typeof CelebrityData>;

/** A page of the looks that celebrities wore. */
export const CelebrityList = record({
  /** Of all pages. Some services format it, as "1,200". */
  totalRecords: text('total_records'),
  list: orElse(list('list', CelebrityData), []),
  filters: orElse(list('filters', Filters), []),
  sort: orElse(list('sort', Sort), []),
  /** Links to the next pages. The last page has none. */
  pageLinks: orElse(list('page_links', anything), []),
  error: own<string>(),
});
export type CelebrityList = Of<typeof CelebrityList>;
