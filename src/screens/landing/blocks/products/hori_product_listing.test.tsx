/*
 * Checks the product row together with its chips, its VIEW ALL link and its reports. The call for
 * a chip's products is replaced where a chip is tapped, so a test controls when and with what it
 * answers. Opened pages are read from the test page, and reports and errors from the recorder.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { CardLayout } from '@/shop/landing/landing_model';
import { ModelList } from '@/shop/product/model_list';
import { ListingProvider } from '@/shop/listing/listing_provider';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { forgetRecordedCalls, recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { HoriProductListing } from './hori_product_listing';

const women = { id: 1, name: 'Women', url: '/collection/women', urlTag: 'collection' };
const men = { id: 2, name: 'Men', url: '/collection/men', urlTag: 'collection' };
const all = { id: 0, name: 'All', url: '/popular-styles', urlTag: 'collection' };

const gown = { id: 7, name: 'Gown', url: '/asha/gown/7', image: '/g.jpg', inr_you_pay: 12500 };
const viewAll = { title: 'VIEW ALL', url: '/popular-styles', url_tag: 'collection' };
const json = { layout: 'products_slider', title: 'Loved', list: [gown], view_all: viewAll };

/**
 * The model takes its chips when it is created, so the config has to be set before drawing. Fields
 * in card replace those of the default block.
 */
function draw(look: object, { chips = [all, women, men], card = {} } = {}) {
  remoteConfigGlobal.setDefaults({ popular_styles_chips: JSON.stringify({ list: chips }) });
  const block = CardLayout.fromJson({ ...json, ...card });
  const place = { blockIndex: 4, pageName: 'home' };
  return drawOnPage(<HoriProductListing {...place} {...look} card={block} />);
}

const tap = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Looks for product names alone, so chips and titles on the page don't count.
 */
const shown = () => screen.queryAllByText(/^(Gown|Saree|Kurta)$/).map((found) => found.textContent);

beforeEach(setupLocator);
afterEach(cleanup);

test('the chip that was tapped last decides which products show, even if its answer comes first', async () => {
  // Keeps the resolver of each call under its chip id, which lets the test answer the calls in an
  // order of its choice.
  const answers = new Map<unknown, (products: ModelList[]) => void>();
  const ask = vi.spyOn(ListingProvider, 'homePagePopularStylesApiCall');
  ask.mockImplementation((id) => new Promise((resolve) => answers.set(id, resolve)));
  const answer = (id: number, name: string) =>
    act(async () => answers.get(id)!([new ModelList({ name })]));

  draw({ withChips: true });
  tap('Women');
  // While the answer is awaited, placeholders stand in for the row, the block's own Gown included.
  expect(shown()).toEqual([]);
  tap('Men');
  // The model imports the listing code before it calls, so neither resolver exists right after the
  // taps.
  await vi.waitFor(() => expect(answers.size).toBe(2));
  await answer(2, 'Kurta');
  // Women was tapped before Men, so this late answer belongs to a chip that is no longer selected,
  // and Kurta has to stay.
  await answer(1, 'Saree');
  expect(shown()).toEqual(['Kurta']);
  tap('Women');
  // Going back to All needs no call: the row returns to the products of its block, and an answer
  // for Women must not replace them.
  tap('All');
  await answer(1, 'Saree');
  expect(shown()).toEqual(['Gown']);
});

const reported = (event: object) =>
  vi.waitFor(() => {
    // Compares the latest event, since a chip tap reports one of its own before VIEW ALL does.
    const events = recordedCalls('Firebase Analytics', 'logEvent').map(({ args }) => args);
    expect(events.at(-1)).toMatchObject(event);
  });

const sarees = { title: 'Sarees', url: '/collection/sarees', url_tag: 'collection' };

test.each([
  [
    'popular styles in a list of their own',
    undefined,
    {},
    { title: 'Loved', url: '/popular-styles' },
  ],
  ['the link of the block', undefined, { view_all: sarees }, { name: 'Sarees', url: sarees.url }],
  ['the link of the chosen chip', 'Men', {}, { name: 'Men', url: '/collection/men' }],
])('VIEW ALL opens %s', async (_, chip, card, page) => {
  // The products don't matter for the link, so an empty answer is enough for the case that taps a
  // chip.
  vi.spyOn(ListingProvider, 'homePagePopularStylesApiCall').mockResolvedValue([]);
  const { opened } = draw({ headerWithViewAll: true, withChips: true }, { card });
  if (chip) tap(chip);
  tap('VIEW ALL');
  expect(opened()).toMatchObject(page);
  // Block index 4 is reported as row 5 and column 0 as column 1.
  const about = { event_label: 'View All', section_name: 'Loved', row_number: 5, column_number: 1 };
  await reported({ parameters: about });
});

test('a tap on a product opens it with its picture and is reported', async () => {
  // No look is set, so neither the configured chip nor the block's VIEW ALL may appear.
  const { opened } = draw({}, { chips: [women] });
  expect(screen.queryByRole('button', { name: /Women|VIEW ALL/ })).toBeNull();
  tap(/Gown.*₹ 12,500/);
  expect(opened()).toEqual({ name: '/PDPPage', url: '/asha/gown/7', imageUrl: '/g.jpg' });
  await reported({
    name: 'select_item',
    parameters: { event_label: 'Gown', items: [{ item_id: '7' }] },
  });
});

test('a product without an address is reported, and a chip that can’t be read is left out', () => {
  const { opened } = draw(
    { withChips: true },
    { chips: ['New' as never, women], card: { list: [{ name: 'Gown' }] } },
  );
  // The list has no chip with id 0, so nothing is selected at the start.
  expect(screen.getByRole('button', { name: 'Women' }).getAttribute('aria-pressed')).toBe('false');
  // Clears what was recorded while drawing, so that the count below covers the tap alone.
  forgetRecordedCalls();
  tap(/Gown/);
  expect(opened()).toBeUndefined();
  expect(recordedCalls('Crashlytics', 'recordError')).toHaveLength(1);
});
