import { departments } from './catalogue/categories';
import type { Product } from './catalogue/product';
import { bestsellers } from './popular_styles';

const MOST_POPULAR = 160;
const ON_A_PAGE = 40;

interface Chip {
  /** What a link narrows the listing by: this key, with the chip's name. */
  field: string;
  name: string;
  /** Whether the chip can be combined with others. */
  nested: boolean;
  fits: (product: Product) => boolean;
}

const chips: Chip[] = [
  { field: 'rts', name: 'Ready To Ship', nested: true, fits: ({ stock }) => stock !== undefined },
  { field: 'new_arrivals', name: 'New', nested: true, fits: ({ isNew }) => isNew },
  { field: 'discount', name: 'On Sale', nested: true, fits: ({ off }) => off > 0 },
  ...departments.map(({ id, name }) => ({
    field: 'category',
    name,
    nested: false,
    fits: ({ range }: Product) => range.kind.department.id === id,
  })),
];

/** A page of the best loved styles, the one listing that the shop answers without its index. */
export function popularListing(asked: URLSearchParams, cardOf: (product: Product) => object) {
  const chosen = chips.filter(({ field, name }) => asked.get(field) === name);
  const found = bestsellers(Number(asked.get('category_id')))
    .slice(0, MOST_POPULAR)
    .filter((product) => chosen.every(({ fits }) => fits(product)));
  const page = Math.max(1, Number(asked.get('p')) || 1);
  const pages = Math.ceil(found.length / ON_A_PAGE);
  return {
    page_name: 'Popular Styles',
    total_records: found.length.toLocaleString('en-US'),
    list: found.slice((page - 1) * ON_A_PAGE, page * ON_A_PAGE).map(cardOf),
    /** What the address of each page adds to that of the listing, the first one included. */
    page_links: Array.from({ length: pages }, (_, index) => `p=${index + 1}`),
    quick_filters: chips.map(({ fits, ...chip }) => ({
      ...chip,
      quick_value: chip.name,
      count: found.filter(fits).length,
      selected: chosen.some(({ name }) => name === chip.name),
    })),
  };
}
