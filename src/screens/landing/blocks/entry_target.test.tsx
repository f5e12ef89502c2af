/*
 * Draws each layout by its name and checks where its taps lead. openBlock is replaced by a mock,
 * so no page opens and its arguments can be read afterwards. One table covers cards with entries,
 * the other covers cards that have only a button.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CardLayout } from '@/shop/landing/landing_model';
import { drawOnPage } from '@/test_page';
import { LayoutWidget } from '../layouts';
import { openBlock } from '../open_block';

// Vitest moves this call above the imports, so the blocks get the mock as well. The rest of the
// module stays real, because the blocks use other functions from it.
vi.mock('../open_block', async (original) => ({
  ...(await original<object>()),
  openBlock: vi.fn(),
}));

// Otherwise the first block would wait until the code of all blocks has loaded.
beforeAll(() => import('./block_chunk'));
// The mock is shared by the whole file, so without this reset the calls of one row would show up
// in the next.
beforeEach(() => vi.mocked(openBlock).mockReset());
afterEach(cleanup);

/**
 * Each field gets a different text, which lets a row tell whether a layout reports the title or
 * the heading of an entry.
 */
const entry = (_: unknown, index: number) => ({
  title: `Own ${index}`,
  section_heading: `Entry ${index}`,
  url: `/${index}`,
  url_tag: 'collection',
});

/**
 * Without a number the card gets no list at all, but a button named All that has no link.
 */
async function draw(layout: string, entries?: number) {
  const card = CardLayout.fromJson({
    layout,
    title: 'Edit',
    screen_title: 'Screen',
    ...(entries
      ? { list: Array.from({ length: entries }, entry) }
      : { view_all: { title: 'All' } }),
  });
  await act(async () => {
    drawOnPage(<LayoutWidget card={card} blockIndex={4} pageName="women" />);
  });
  // The heading appears once the block itself is drawn, so waiting for it keeps the taps from
  // coming too early.
  await screen.findByRole('heading', { name: 'Edit' });
}

/** Taps every button from top to bottom. Returns the column, label, section and link of each. */
function tapAll() {
  for (const button of screen.queryAllByRole('button')) fireEvent.click(button);
  return vi.mocked(openBlock).mock.calls.map(([, place, { url }, tap]) => {
    // The comparison is exact, so a block that lets another of its props slip into the place fails
    // here.
    expect(place).toEqual({ blockIndex: 4, pageName: 'women' });
    return [tap.column, tap.label, tap.section, url].join(', ');
  });
}

/**
 * This is the usual report: named(2) is "2, Entry 2, Edit, /2", with the heading as label and the
 * block's title as section.
 */
const named = (index: number) => `${index}, Entry ${index}, Edit, /${index}`;

// The number of taps may differ from the number of entries. five_blocks gives three for two
// entries, as its first entry has two targets, while 2_2x2_blocks gives three for five, as it
// leaves out an unfinished row.
test.each([
  ['2x_blocks', 3, [0, 1, 2].map(named)],
  ['2x_blocks_bar', 3, [0, 1, 2].map(named)],
  ['3x2_bullet_blocks', 2, [0, 1].map(named)],
  ['4x_squares', 1, ['0, Entry 0, Own 0, /0']],
  ['1xbanner_x2blocks', 1, ['0, Edit, Entry 0, /0', '0, Edit, Entry 0, /0']],
  ['1xbanner_x2blocks', 4, [0, 1, 2, 3].map((i) => `${i}, Edit, Entry ${i}, /${i}`)],
  ['2_2x2_blocks', 2, [named(0)]],
  ['2_2x2_blocks', 5, [0, 1, 2].map(named)],
  ['2_2x2_blocks', 7, [0, 1, 2, 3, 4, 5].map(named)],
  ['five_blocks', 2, [named(0), '1, Entry 0, Edit, /0', '2, Entry 1, Edit, /1']],
  ['two_blocks', 3, [0, 1].map(named)],
  ['block_slider', 2, [0, 1].map((i) => `${i}, Edit, Entry ${i}, /${i}`)],
  ['trends', 2, [0, 1].map(named)],
  ['entity_showcase', 2, [0, 1].map(named)],
  ['1fix_slider', 3, [named(0), '0, Entry 1, Edit, /1', '1, Entry 2, Edit, /2']],
  ['1fix_slider_autoData', 3, [0, 1, 2].map(named)],
  ['2x_slider_dot', 3, [0, 1, 2].map(named)],
  ['plain_image_centre', 2, [0, 1].map((i) => `${i}, Edit, , /${i}`)],
])('in %s with %i entries each tap opens its own link', async (layout, entries, taps) => {
  await draw(layout, entries);
  expect(tapAll()).toEqual(taps);
});

// Here the label is the block's title and the section is the button's. The last part is empty
// because the button has no link. 2_2x2_blocks reports Screen, since it hands its screen title to
// the buttons.
test.each([
  ['2x_blocks', ['0, Edit, All, ']],
  ['3x2_bullet_blocks', ['0, Edit, All, ']],
  ['4x_squares', ['0, Edit, All, ']],
  ['1xbanner_x2blocks', []],
  ['2_2x2_blocks', ['0, Screen, All, ']],
  ['five_blocks', ['0, Edit, All, ']],
  ['two_blocks', ['0, Edit, All, ']],
  ['block_slider', ['0, Edit, All, ']],
  ['trends', []],
  ['trends_bg', ['0, Edit, View All, ']],
  ['1fix_slider', ['0, Edit, All, ']],
  ['2x_slider_arrow', ['0, Edit, All, ']],
])('%s without entries draws its title and buttons', async (layout, taps) => {
  await draw(layout);
  expect(tapAll()).toEqual(taps);
  // No picture may be left over from an entry that does not exist.
  expect(screen.queryByRole('img')).toBeNull();
});
