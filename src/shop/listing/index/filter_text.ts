/** What a product must have to be listed, beside what the shopper selects. */
export interface IndexFilter {
  name: string;
  value: string | number | boolean;
  /** The value brings its operator along, as "!=0" does. */
  sign?: true;
  /** Joins the filters before it by OR. */
  condition?: 'or';
}

const escaped = (value: string) => value.replace(/[\\']/g, String.raw`\$&`);

function clause({ name, value, sign }: IndexFilter): string {
  if (sign) return `(${name}${value})`;
  return Number.isInteger(value) ? `(${name}=${value})` : `(${name}:'${escaped(String(value))}')`;
}

/** The filters in the language of the hosted search index. */
export const lookForFilters = (filters: IndexFilter[]): string =>
  filters
    .map((filter, index) => {
      const joint = filter.condition === 'or' ? ' OR ' : ' AND ';
      return (index === 0 ? '' : joint) + clause(filter);
    })
    .join('');
