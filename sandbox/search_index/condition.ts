import type { IndexRecord } from '../data/catalogue/answers/index_record';

export type Operator = ':' | '=' | '!=' | '<' | '<=' | '>' | '>=';

export interface Condition {
  attribute: string;
  operator: Operator;
  value: string;
}

/** One condition of every group must hold. */
export type Groups = Condition[][];

export const fits = (record: IndexRecord, groups: Groups): boolean =>
  groups.every((group) => group.some((condition) => holds(record, condition)));

function holds(record: IndexRecord, { attribute, operator, value }: Condition): boolean {
  const found = record[attribute];
  const values: unknown[] = Array.isArray(found) ? found : [found];
  if (operator === '!=') return !values.some((one) => isSame(one, value));
  return values.some((one) => one !== undefined && compare[operator](one, value));
}

/** Texts count as alike in any letter case; a number or a truth value is known by its text. */
function isSame(one: unknown, value: string): boolean {
  if (typeof one === 'number') return one === Number(value);
  return String(one).toLowerCase() === value.toLowerCase();
}

const compare: Record<Exclude<Operator, '!='>, (one: unknown, value: string) => boolean> = {
  ':': isSame,
  '=': isSame,
  '<': (one, value) => Number(one) < Number(value),
  '<=': (one, value) => Number(one) <= Number(value),
  '>': (one, value) => Number(one) > Number(value),
  '>=': (one, value) => Number(one) >= Number(value),
};
