/*
 * Checks which addresses HoriProductsPLPProv requests for further pages and for chips, using a
 * fake backend. The answer set last holds for the requests that follow, so a test changes it just
 * before the step that needs it.
 */
import { expect, test, vi } from 'vitest';
import { testBackend } from '@/test_backend';
import { HoriProductsPLPProv } from './hori_products_plp_prov';

const { sent, answer } = testBackend();
/**
 * The path and query of the latest request, without the part of the address that all of them
 * share.
 */
const asked = () => String(sent.mock.lastCall![0]).split('/velquor/v1')[1];

const page = (name: string, page_links = ['p=1', 'p=2']) => ({
  message: 'Success',
  data: {
    list: [{ id: 1, name }],
    page_links,
    quick_filters: [
      { field: 'category', name: 'Women', nested: false },
      { field: 'category', name: 'Men & Boys', nested: false },
      { field: 'rts', name: 'Ready To Ship', nested: true },
    ],
  },
});

async function open(url: string, links?: string[]) {
  const listing = new HoriProductsPLPProv('Loved', url);
  answer(200, page('Gown', links));
  await listing.load();
  const names = () => listing.items.map(({ name }) => name);
  const tap = async (name: string) => {
    listing.selectQuickFilters(listing.quickFilters.find((chip) => chip.name === name)!);
    await vi.waitFor(() => expect(listing.isWaiting).toBe(false));
    return asked();
  };
  return { listing, names, tap };
}

// "p=2" is added to the listing's own address, while a link that starts with a slash replaces it.
// The last case has the second page as its only link, so the link must be found by its page number
// and not by its position.
test.each([
  { links: ['p=1', 'p=2'], second: '/popular-styles?rts=all&p=2' },
  { links: ['/loved', '/loved?p=2'], second: '/loved?p=2' },
  { links: ['/loved?p=2'], second: '/loved?p=2' },
])(
  'of the links $links the one to the second page is loaded, and again if it has failed',
  async ({ links, second }) => {
    const { listing, names } = await open('/popular-styles?rts=all', links);
    expect(asked()).toBe('/popular-styles?rts=all');
    answer(500, {});
    await listing.more();
    expect([names(), listing.hasMore]).toEqual([['Gown'], true]);
    answer(200, page('Saree'));
    await listing.more({ atOnce: true });
    expect(asked()).toBe(second);
    expect([names(), listing.hasMore]).toEqual([['Gown', 'Saree'], false]);
  },
);

test('all pages that the first one names are loaded, even if the others name none', async () => {
  const { listing, names } = await open('/popular-styles', ['p=2', 'p=3']);
  answer(200, page('Saree', []));
  // Two calls load pages 2 and 3, and the third finds nothing left to load.
  for (let turn = 0; turn < 3; turn += 1) await listing.more();
  expect(names()).toEqual(['Gown', 'Saree', 'Saree']);
});

test('chips narrow the listing, but can’t replace what its address asks for', async () => {
  const { listing, tap } = await open('/popular-styles?rts=all');
  expect(await tap('Men & Boys')).toBe('/popular-styles?category=Men+%26+Boys&rts=all');
  expect(await tap('Women')).toBe('/popular-styles?category=Women&rts=all');
  // The chip would set rts to its own name, but the address already has rts=all, which is written
  // later and wins.
  expect(await tap('Ready To Ship')).toBe('/popular-styles?category=Women&rts=all');
  // A second tap on a chip takes it back.
  expect(await tap('Women')).toBe('/popular-styles?rts=all');
  answer(404, { message: 'Not Found' });
  await tap('Men & Boys');
  // The shopper gets the general text, not the shop's "Not Found".
  expect(listing.error).toBe('Something Went Wrong. Please try after some time!');
});
