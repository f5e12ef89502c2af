import { departments, type Category } from './catalogue/categories';
import { occasions } from './catalogue/occasions';
import { priceIn } from './catalogue/prices';
import { pictureAddress, pictureFiles, productPath, type Product } from './catalogue/product';
import { celebrities, celebrityLooks, type Look } from './celebrity_looks';

const ON_A_PAGE = 24;

interface Value {
  id: number;
  name: string;
  fits: (look: Look) => boolean;
  /** What it is divided into. */
  parts?: Value[];
}

type Place = 'department' | 'kind' | 'range';

const placeOf = ({ range }: Product): Record<Place, Category> => ({
  department: range.kind.department,
  kind: range.kind,
  range,
});

const within =
  (place: Place, { id }: Category) =>
  ({ product }: Look): boolean =>
    placeOf(product)[place].id === id;

const names = celebrities.map(([name], index): Value => {
  return { id: index + 1, name, fits: ({ celebrity }) => celebrity === name };
});

const categories = departments
  .filter(({ name }) => celebrities.some(([, department]) => department === name))
  .map(({ name, kinds }) => ({
    title: name,
    values: kinds.map((kind): Value => {
      const parts = kind.ranges.map((range) => ({ ...range, fits: within('range', range) }));
      return { ...kind, fits: within('kind', kind), parts };
    }),
  }));
const kinds = categories.flatMap(({ values }) => values);

const events = occasions.map((occasion): Value => ({
  ...occasion,
  fits: ({ product }) => product.occasions.includes(occasion),
}));

const priceOf = ({ product }: Look): number => priceIn('india', product).toPay;

interface Order {
  name: string;
  field: string;
  compare: (one: Look, other: Look) => number;
}

const orders: Order[] = [
  { name: 'Popularity', field: 'popularity', compare: () => 0 },
  { name: 'Latest First', field: 'latest', compare: (a, b) => b.product.id - a.product.id },
  { name: 'Price: High to Low', field: 'dearest', compare: (a, b) => priceOf(b) - priceOf(a) },
  { name: 'Price: Low to High', field: 'cheapest', compare: (a, b) => priceOf(a) - priceOf(b) },
];

/** A page of what celebrities wore, and what all of it can be sorted and narrowed by. */
export function celebrityStyles(asked: URLSearchParams) {
  const chosen = (key: string): string[] => asked.get(key)?.split(/, */) ?? [];
  const isAsked = (key: string, look: Look, values: Value[] = []): boolean => {
    const wanted = values.filter(({ id }) => chosen(key).includes(String(id)));
    return wanted.length === 0 || wanted.some(({ fits }) => fits(look));
  };
  const [lowest = 0, highest = Infinity] = asked.get('price')?.split('-').map(Number) ?? [];
  const found = celebrityLooks().filter(
    (look) =>
      isAsked('celebrity_id', look, names) &&
      isAsked('occasion_id', look, events) &&
      isAsked('category_id', look, kinds) &&
      // A chosen part of one category must not hide the looks of other categories.
      isAsked('sub_category_id', look, kinds.find(({ fits }) => fits(look))?.parts) &&
      priceOf(look) >= lowest &&
      priceOf(look) <= highest,
  );
  const order = orders.find(({ field }) => field === asked.get('sort')) ?? orders[0]!;
  const page = Math.max(1, Number(asked.get('p')) || 1);
  const end = page * ON_A_PAGE;

  const offer = (key: string, values: Value[], partsKey?: string): object[] =>
    values
      .filter(({ fits }) => celebrityLooks().some(fits))
      .map(({ id, name, fits, parts }) => ({
        value: id,
        name,
        field: partsKey,
        count: found.filter(fits).length,
        selected: chosen(key).includes(String(id)),
        list: parts && partsKey ? offer(partsKey, parts) : undefined,
      }));
  const group = (name: string, field: string, selection: string, rest: object) => ({
    name,
    field,
    selection,
    ...rest,
  });
  const prices = celebrityLooks().map(priceOf);
  return {
    title: 'Celebrity Styles',
    total_records: found.length,
    list: found
      .toSorted(order.compare)
      .slice(end - ON_A_PAGE, end)
      .map(card),
    filters: [
      group('Celebrity', 'celebrity_id', 'multiple', { list: offer('celebrity_id', names) }),
      group('Category', 'category_id', 'multiple', {
        nested: true,
        list: categories.map(({ title, values }) => ({
          title,
          list: offer('category_id', values, 'sub_category_id'),
        })),
      }),
      group('Occasion', 'occasion_id', 'single', { list: offer('occasion_id', events) }),
      group('Price', 'price', 'range', {
        min: String(Math.min(...prices)),
        max: String(Math.max(...prices)),
      }),
    ],
    sort: orders.map(({ name, field }, index) => ({
      order: index,
      name,
      field,
      selected: field === order.field,
      url: `/celebrity-styles?sort=${field}`,
    })),
    /** The link to the next page; the last page has none. */
    page_links: end < found.length ? [`/celebrity-styles?p=${page + 1}`] : [],
  };
}

const card = ({ celebrity, product }: Look) => ({
  name: celebrity,
  designer_name: product.designer.name,
  designer_id: product.designer.id,
  product_id: product.id,
  product_url: productPath(product),
  image: pictureAddress(pictureFiles(product)[0]!.replace('.jpg', '-seen.jpg')),
});
