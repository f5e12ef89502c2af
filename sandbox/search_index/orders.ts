import { createHash } from 'node:crypto';
import { indexRecord, type IndexRecord } from '../data/catalogue/answers/index_record';
import { products } from '../data/catalogue/all_products';

type By = (record: IndexRecord) => number;

const number =
  (attribute: string, direction: 1 | -1 = 1): By =>
  (record) =>
    Number(record[attribute]) * direction;

/** Shuffled, but always alike: pages would overlap otherwise. */
const shuffled: By = ({ objectID }) =>
  createHash('md5').update(String(objectID)).digest().readUInt32BE();

const popular = number('popularity', -1);
const newest = number('productID', -1);

/** One set of products under many names, each with an order of its own. */
const orders: Record<string, By> = {
  Products: popular,
  Products_popularity_desc: popular,
  Products_productID_desc: newest,
  Products_productID_downward: newest,
  Products_new: newest,
  Products_filterPrice_asc: number('filterPrice'),
  Products_filterPrice_desc: number('filterPrice', -1),
  Products_discount_descending: number('discountPercent', -1),
  Products_randomize: shuffled,
  Products_ready_to_ship: number('estimated_delivery_week'),
};

/** Whether a search by words puts the best match first. Other indexes keep their own order. */
export const isByRelevance = (index: string): boolean => orders[index] === popular;

const sorted = new Map<string, IndexRecord[]>();
let records: IndexRecord[] | undefined;

/** All records of an index in its order, or nothing when there is no such index. */
export function recordsOf(index: string): IndexRecord[] | undefined {
  if (!Object.hasOwn(orders, index)) return undefined;
  const known = sorted.get(index);
  if (known) return known;
  records ??= products().map(indexRecord);
  const by = orders[index]!;
  const inOrder = records
    .map((record): [number, IndexRecord] => [by(record), record])
    .toSorted(([one], [other]) => one - other)
    .map(([, record]) => record);
  sorted.set(index, inOrder);
  return inOrder;
}
