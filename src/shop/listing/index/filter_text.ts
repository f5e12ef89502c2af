/** A condition for the listed products, in addition to the shopper's own selection. */
export interface IndexFilter {
  name: string;
  value: string | number | boolean;
  /** The value begins with its operator, as "!=0" does. */
  sign?: true;
  /** Joined with OR to the filters before it. The default is AND. */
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
