// @vitest-environment node
import { describe, expect, it } from 'vitest';
import { sizeRuns } from '../data/catalogue/sizes';
import { products } from '../data/catalogue/all_products';
import { departments, kinds, ranges } from '../data/catalogue/categories';
import { indexRecord } from '../data/catalogue/answers/index_record';
import { fits } from './condition';
import { parseFilters } from './filters';
import { answerQuery, type Query } from './query';

interface Answer {
  /**
   * The attributes differ from index to index, so hits stay loosely typed and the tests can read
   * them without a cast.
   */
  hits: Record<string, any>[]; // oxlint-disable-line typescript/no-explicit-any
  nbHits: number;
  nbPages: number;
  facets: Record<string, Record<string, number>>;
  facets_stats: Record<string, { min: number; max: number }>;
}

/**
 * The given query is spread last, so a test can replace the index or the page size. The paging
 * test counts on the 40 hits that stand here.
 */
const ask = (query: Query = {}) =>
  answerQuery({ indexName: 'Products', hitsPerPage: 40, ...query }) as Answer;
const idsOf = ({ hits }: Answer) => hits.map(({ productID }) => productID as number);

describe('the language of filters', () => {
  // Holds a boolean, a zero, numbers, text with a quote and a backslash, and a list, so that the
  // cases below compare values of different types against one record.
  const piece = {
    rts: true,
    isNew: 1,
    week: 0,
    price: 1500,
    title: 'Women',
    label: "Devika's \\ best",
    sizes: [3, 4],
  };
  // An empty filter lets the product pass, text is compared without regard to case, and a missing
  // attribute counts as unequal to 0. A list equals a value if one of its items does: [3, 4] has a
  // 4 and no 5. Of the mixed cases, only the first tells the two precedences apart: (true or true
  // or true) and week=1 is false, while binding AND first would make it true.
  it.each([
    ['', true],
    ['rts:true AND isNew=1 ', true],
    ["(title:'women') AND (rts:'true')", true],
    ['price >=1500.0 AND price<1500', false],
    ['(price >= 1000 AND price <= 2000)', true],
    ['(week!=0)', false],
    ['absent!=0', true],
    ['sizes=4 AND sizes!=5', true],
    [String.raw`label:'Devika\'s \\ best'`, true],
    // OR binds more tightly than AND: this means (a or b or c) and d.
    ['rts:true OR isNew=1 OR price>0 AND week=1', false],
    ['week=1 AND rts:true OR isNew=0', false],
    ['week=1 OR week=0 AND rts:false OR isNew=1', true],
  ])('"%s" is %s for a sample product', (text, result) => {
    expect(fits(piece, parseFilters(text))).toBe(result);
  });

  // These texts break off, leave something over or lack an operator. The last is well formed, but
  // a group with AND inside may not be a part of an OR.
  it.each(['rts', 'rts:', 'a=1 AND', '(a=1', 'a=1)', "a:'b", 'a=1 b=2', '(a=1 AND b=2) OR c=3'])(
    'refuses "%s"',
    (text) => expect(() => parseFilters(text)).toThrow('filters:'),
  );
});

describe('a query', () => {
  it('joins the filters within a list by OR, and the lists by AND', () => {
    const { nbHits, hits } = ask({
      facetFilters: [['colorID:4', 'colorID:8'], ['categoryID:1']],
      numericFilters: ['filterPrice>=20000', 'filterPrice<=50000'],
    });
    // Without this, the loop below would also pass on an empty list of hits.
    expect(nbHits).toBeGreaterThan(20);
    for (const { colorID, categoryID, filterPrice } of hits) {
      expect([4, 8]).toContain(colorID);
      expect(categoryID).toBe(1);
      expect(filterPrice >= 20_000 && filterPrice <= 50_000).toBe(true);
    }
  });

  it('counts the values of all products that it finds, not only of one page', () => {
    const facets = ['main_category_token', 'filterPrice', 'sizeID'];
    // A page size of 0 leaves no hits and no pages, yet the counts still cover what was found.
    const { hits, nbHits, nbPages, ...counted } = ask({ facets, hitsPerPage: 0 });
    expect([hits, nbPages]).toEqual([[], 0]);
    const departmentCounts = Object.values(counted.facets.main_category_token!);
    // The sum equals the number of hits only as long as a product stands in exactly one
    // department.
    expect(departmentCounts.reduce((sum, count) => sum + count)).toBe(nbHits);
    // The first hit of the index sorted by rising price gives the minimum by a second route,
    // independent of the statistics.
    const cheapest = ask({ indexName: 'Products_filterPrice_asc' }).hits[0]!.filterPrice;
    expect(counted.facets_stats.filterPrice!.min).toBe(cheapest);
    // No price is below 0, so nothing is found, and the statistics have to be left out rather than
    // hold a minimum of nothing.
    expect(ask({ facets, filters: 'filterPrice<0' }).facets_stats).toEqual({});
  });

  it.each(['Products', 'Products_randomize'])('pages through %s without a gap', (indexName) => {
    const { nbHits, nbPages } = ask({ indexName });
    // The pages are fetched by separate calls, so the shuffled index has to keep one order between
    // them. Otherwise some ids would come twice, others would be missing, and the set would be too
    // small.
    const pages = Array.from({ length: nbPages }, (_, page) => idsOf(ask({ indexName, page })));
    expect(new Set(pages.flat()).size).toBe(nbHits);
    // The last page holds the remainder: 1210 hits leave 10. With 1200 the remainder is 0, and the
    // page is a full 40.
    expect(pages.at(-1)).toHaveLength(nbHits % 40 || 40);
  });

  it.each([
    ['Products_filterPrice_desc', 'filterPrice'],
    ['Products_discount_descending', 'discountPercent'],
    ['Products_new', 'productID'],
  ])('sorts %s by %s', (indexName, attribute) => {
    // The search by words gives scores too, so this also shows that the order of a sorted index
    // wins over how well a product fits.
    const values = ask({ indexName, params: 'query=saree' }).hits.map((hit) => hit[attribute]);
    expect(values).toEqual(values.toSorted((one, other) => other - one));
    // Equal values would pass as sorted in either direction, so the first has to be truly greater
    // than the last.
    expect(values[0]).toBeGreaterThan(values.at(-1));
  });

  it('may be written into "params", and gets only the attributes that it asks for', () => {
    // The text in "params" asks for 2 hits while the helper passes 40 beside it, so the two
    // expected below prove that "params" wins.
    const { hits } = ask({
      params: 'query=lehenga&hitsPerPage=2&facetFilters=[["colorID:8"]]',
      attributesToRetrieve: ['productID', 'colorID'],
    });
    expect(hits).toHaveLength(2);
    // The objectID comes along although it was not asked for, and a further attribute would fail
    // the comparison.
    expect(hits[0]).toEqual({
      objectID: expect.any(String),
      productID: expect.any(Number),
      colorID: 8,
    });
  });

  it('is refused when there is no such index', () => {
    expect(() => ask({ indexName: 'Prodcts' })).toThrow('Prodcts');
  });
});

describe('a search by words', () => {
  // Gives the title of the best hit, or undefined if there is none.
  const first = (query: string, more?: Query) => ask({ query, ...more }).hits[0]?.productTitle;

  // The cases take the steps of the search in turn: whole words, typos, a word still being typed,
  // a colour with a plural, what people say for a department, and a last word that fits nothing
  // and is dropped.
  it.each([
    ['emerald silk saree', /Emerald.*Silk Saree/],
    ['emerlad sare', /Emerald.*Saree/],
    ['lehen', /Lehenga/],
    ['blue lehengas', /(Midnight|Powder Blue).*Lehenga/],
    ['mens haldi wear', /Kurta|Jacket|Bandhgala/],
    ['saree for xqzzt', /Saree/],
  ])('finds a fitting product for "%s"', (query, title) => expect(first(query)).toMatch(title));

  it('finds nothing if a word fits nowhere and all of them are required', () => {
    // The word "saree" alone would find products, so an empty result shows that no word was
    // dropped. In the next case there is no other word to fall back on.
    expect(first('saree xqzzt', { removeWordsIfNoResults: 'none' })).toBeUndefined();
    expect(first('xqzzt')).toBeUndefined();
  });
});

it.each(['sil', 'red leh', 'lehnga'])('every suggestion for "%s" finds products', (query) => {
  const { hits } = ask({ indexName: 'products_query_suggestions', params: `query=${query}` });
  expect(hits.length).toBeGreaterThan(0);
  // The suggested phrase is itself put to the product index, which ties the phrases to what the
  // search can find.
  for (const { objectID } of hits) expect(ask({ query: objectID }).nbHits).toBeGreaterThan(0);
});

describe('the catalogue', () => {
  it('has products of every designer and category, and no id twice', () => {
    const all = products();
    expect(all.length).toBeGreaterThan(1000);
    expect(new Set(all.map(({ id }) => id)).size).toBe(all.length);
    expect(new Set(all.map(({ designer }) => designer.id)).size).toBe(60);
    expect(new Set(all.map(({ range }) => range.id)).size).toBe(ranges.length);
    // The three levels share one set of ids, so they are checked together: a department and a
    // range with the same id would fail here.
    const ids = [...departments, ...kinds, ...ranges].map(({ id }) => id);
    expect(new Set(ids).size).toBe(ids.length);
    const sizeIds = Object.values(sizeRuns).flatMap((run) => run.map(({ id }) => id));
    expect(new Set(sizeIds).size).toBe(sizeIds.length);
  });

  it('writes the selling price of a size into both places that the app reads', () => {
    const saree = products().find(({ id }) => id === 100_118)!;
    const { size_act_token: india, size_act_token_usa: usa } = indexRecord(saree);
    // The price of 62500 less 10 percent is 56250. The last part is 1 or 0, depending on whether
    // the saree has stock.
    expect(india).toContain(`4|L||62500|10|56250|56250|${Number(!!saree.stock)}`);
    expect(usa).not.toEqual(india);
  });
});
