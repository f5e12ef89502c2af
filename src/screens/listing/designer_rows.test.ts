/*
 * Runs DesignerRows and PLPProvider against a fake shop and checks which requests go out and which
 * rows come back. shopOf installs the fake backend, and it has to be called before anything loads.
 * The object it returns stays live: asked grows with each request for designers, and setting
 * isDown changes the answers from then on.
 */
import { expect, test, vi } from 'vitest';
import type { PageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import type { IndexBody } from '@/shop/listing/index/index_request';
import { testBackend } from '@/test_backend';
import { DesignerRows } from './designer_rows';
import { PLPProvider } from './plp_provider';

// Vitest moves this above the imports. The router's functions become mocks that only record their
// calls, which is why an empty object will do as the page context below.
vi.mock('@/shop/navigation/router');

const { sent } = testBackend();

/** A shop with this many designers who have new products, each with this many pages of them. */
function shopOf(designers: number, { pages = 1, without = [] as number[] } = {}) {
  const asked: string[] = [];
  const shop = { asked, isDown: false };
  const ids = Array.from({ length: designers }, (_, index) => index + 1);
  sent.mockImplementation(async (url, init) => {
    if (String(url).includes('/fresh-designs')) {
      return Response.json({ status: 200, message: 'Success', data: { list: ids } });
    }
    const { requests } = JSON.parse(String(init!.body)) as IndexBody;
    // Gives the designer's id as text, or undefined for a request that isn't limited to a
    // designer.
    const designerOf = ({ filters = '' }: { filters?: string }) => filters.split('ID:')[1];
    const [first, last] = [requests[0]!, requests.at(-1)!];
    // Notes the first and last designer of a request and its page, as in "14-26 p0". It comes
    // before the check of isDown, so failed requests are noted too.
    if (designerOf(first)) asked.push(`${designerOf(first)}-${designerOf(last)} p${first.page}`);
    if (shop.isDown) return new Response('', { status: 500 });
    const results = requests.map((request) => {
      const id = Number(designerOf(request) ?? 0);
      const hit = { productID: id * 100, designerName: `Blue  Lotus & Co ${id}` };
      // The second hit has no productID and must be dropped, so each page adds one product to a
      // row.
      const hits = without.includes(id) ? [] : [hit, { designerName: 'No id' }];
      const facets_stats = { filterPrice: { min: 1, max: 9 } };
      return { hits, nbPages: pages, nbHits: 1, facets: { rts: { true: 3 } }, facets_stats };
    });
    return Response.json({ results });
  });
  return shop;
}

async function openRows(): Promise<DesignerRows> {
  const rows = new DesignerRows();
  await rows.load();
  return rows;
}

test('designers load in four steps of thirteen, and those without products get no row', async () => {
  const { asked } = shopOf(60, { without: [2] });
  const rows = await openRows();
  // Rows are numbered before the empty ones are removed, so designer 2 leaves a gap between 1 and
  // 3.
  expect(rows.items.map(({ rowNumber }) => rowNumber).slice(0, 3)).toEqual([1, 3, 4]);
  for (let time = 0; time < 5; time += 1) await rows.more();
  expect(asked).toEqual(['1-13 p0', '14-26 p0', '27-39 p0', '40-52 p0']);
  // 60 designers would make five batches, but four is the limit: 4 × 13 = 52, less the one without
  // products.
  expect(rows.items).toHaveLength(51);
});

test('if further designers can’t be loaded, those on the page stay', async () => {
  const shop = shopOf(30);
  const rows = await openRows();
  shop.isDown = true;
  await rows.more();
  expect([rows.items.length, rows.isStuck, rows.isEmpty]).toEqual([13, true, false]);
  shop.isDown = false;
  await rows.more({ atOnce: true });
  await rows.more();
  // 30 designers make batches of 13, 13 and 4. The first of these two calls repeats the batch that
  // failed, and the second brings the last 4.
  expect(rows.items).toHaveLength(30);
});

test('a designer’s row loads page after page, and stops after the last one', async () => {
  const { asked } = shopOf(2, { pages: 3 });
  const [, row] = (await openRows()).items;
  for (let time = 0; time < 4; time += 1) await row!.more();
  // Page 0 of both designers came with the batch, so the row itself asks only for pages 1 and 2,
  // and the last two calls send nothing.
  expect(asked).toEqual(['1-2 p0', '2-2 p1', '2-2 p2']);
  expect(row!.items.map(({ id, sourceTitle }) => `${id} ${sourceTitle}`)).toEqual(
    Array.from({ length: 3 }, () => '200 new_page_desg_logic'),
  );
});

test('VIEW ALL opens the designer’s products, the newest first', async () => {
  shopOf(1);
  const [row] = (await openRows()).items;
  row!.viewAllClicked({} as PageContext, 'View All Clicked');
  expect(vi.mocked(routePushTo).mock.lastCall![1].props).toEqual({
    name: 'Blue  Lotus & Co 1',
    url: '/designers/blue-lotus-%26-co-1/1?sort=new_arrivals',
  });
});

test.each([
  ['/new', 30, 'rows', 'products', 'rows'],
  ['/new', 0, 'products', 'products', 'products'],
  ['/new/women', 30, 'products', 'products', 'products'],
  ['/new?customizable=1', 30, 'products', 'products', 'products'],
  ['/new?utm_source=mail', 30, 'rows', 'products', 'rows'],
  ['/new?sort=price_asc', 30, 'products', 'products', 'products'],
])('%s of %i designers shows %s, with a chip %s, then %s', async (url, designers, ...expected) => {
  shopOf(designers);
  const listing = new PLPProvider('New', url);
  const shown = async () => {
    await vi.waitFor(() => {
      // Without designer rows the second half is undefined, which the check below turns into
      // false.
      const isWaiting = listing.isWaiting || listing.designerRows?.isWaiting;
      expect([isWaiting ?? false, !!listing.answer]).toEqual([false, true]);
    });
    return listing.designerRows ? 'rows' : 'products';
  };
  await listing.load();
  const seen = [await shown()];
  for (const _ of [1, 2]) {
    // The first turn selects the chip and the second takes it back, so the rows return only where
    // they were shown at first.
    listing.selectQuickFilters(listing.quickFilters[0]!);
    seen.push(await shown());
  }
  expect(seen).toEqual(expected);
});
