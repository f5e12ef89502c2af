import { createHash } from 'node:crypto';
import type { IndexRecord } from '../data/catalogue/answers/index_record';
import { fits, type Condition, type Groups, type Operator } from './condition';
import { countValues, spanOf } from './facets';
import { parseFilters, QueryError } from './filters';
import { isByRelevance, recordsOf } from './orders';
import { suggest, SUGGESTIONS } from './suggestions';
import { searchText } from './text_search';

export type Query = Record<string, unknown>;

/** Answers one query of a request; what it asks may stand in its keys and in the text "params". */
export function answerQuery(asked: Query): object {
  const query = { ...asked, ...Object.fromEntries(new URLSearchParams(text(asked.params))) };
  const index = text(query.indexName);
  const found = index === SUGGESTIONS ? suggestions(query) : products(index, query);
  const size = wholeNumber(query.hitsPerPage, 20);
  const page = wholeNumber(query.page, 0);
  const facets = texts(query.facets);
  return {
    hits: found.slice(page * size, (page + 1) * size).map(withAttributes(query)),
    nbHits: found.length,
    page,
    nbPages: size ? Math.ceil(found.length / size) : 0,
    hitsPerPage: size,
    ...(facets.length > 0 && facetsOf(found, facets, query)),
    query: text(query.query),
    params: text(asked.params),
    index,
    ...(query.clickAnalytics === true && { queryID: idOf(query) }),
  };
}

const suggestions = (query: Query): IndexRecord[] =>
  suggest(text(query.query)).map((phrase) => ({ objectID: phrase, query: phrase }));

function products(index: string, query: Query): IndexRecord[] {
  const records = recordsOf(index);
  if (!records) throw new QueryError(`Index ${index} does not exist`);
  return matches(records, index, query);
}

function matches(records: IndexRecord[], index: string, query: Query): IndexRecord[] {
  const groups: Groups = [
    ...parseFilters(text(query.filters)),
    ...lists(query.facetFilters).map((group) => group.map(readCondition)),
    ...lists(query.numericFilters).map((group) => group.map(readCondition)),
  ];
  const found = records.filter((record) => fits(record, groups));
  const words = text(query.query).trim();
  if (!words) return found;

  const scores = searchText(words, query.removeWordsIfNoResults === 'none');
  const fitting = found.filter(({ productID }) => scores.has(productID));
  if (!isByRelevance(index)) return fitting;
  return fitting.toSorted(
    (one, other) => scores.get(other.productID)! - scores.get(one.productID)!,
  );
}

/** "colorID:5" or "filterPrice>=5000"; a value may hold any of these signs. */
function readCondition(written: string): Condition {
  const [, attribute, operator, value] = /^\s*(\w+)\s*([!<>]=|[:=<>])\s*(.*)$/s.exec(written) ?? [];
  if (!attribute) throw new QueryError(`"${written}" is no filter`);
  return { attribute, operator: operator as Operator, value: value! };
}

function facetsOf(found: IndexRecord[], facets: string[], { maxValuesPerFacet }: Query) {
  const most = wholeNumber(maxValuesPerFacet, 100);
  const counts = facets.map((name) => [name, countValues(found, name, most)] as const);
  const spans = facets.map((name) => [name, spanOf(found, name)] as const);
  return {
    facets: Object.fromEntries(counts.filter(([, values]) => Object.keys(values).length > 0)),
    facets_stats: Object.fromEntries(spans.filter(([, span]) => span)),
  };
}

function withAttributes({ attributesToRetrieve }: Query) {
  const names = texts(attributesToRetrieve);
  if (names.length === 0) return (record: IndexRecord) => record;
  return (record: IndexRecord) => {
    const wanted = [...names, 'objectID'].filter((name) => record[name] !== undefined);
    return Object.fromEntries(wanted.map((name) => [name, record[name]]));
  };
}

/** The id under which the app reports clicks. The same query always gets the same one. */
const idOf = (query: Query): string =>
  createHash('md5').update(JSON.stringify(query)).digest('hex');

const text = (value: unknown): string => (typeof value === 'string' ? value : '');

function wholeNumber(value: unknown, usual: number): number {
  const number = Number(value ?? usual);
  return Number.isInteger(number) && number >= 0 ? number : usual;
}

/** A list arrives as such, or as text among the "params". */
function list(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  return typeof value === 'string' && value.startsWith('[') ? (JSON.parse(value) as unknown[]) : [];
}

const texts = (value: unknown): string[] => list(value).map(text).filter(Boolean);

/** An entry that is no list is a group of its own. */
const lists = (value: unknown): string[][] =>
  list(value).map((group) => (Array.isArray(group) ? texts(group) : [text(group)]));
