/*
 * Draws the whole size guide on a test page and checks it through its table, radio buttons and
 * texts. Most tests pass a ready chart to `open`; the last one leaves it out, so that the view has
 * to load it from the test backend. The chosen unit and the bag count outlive a drawn page, so
 * they are reset after each test.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import type { JsonObject } from '@/core/utils/json_record';
import { ProductData } from '@/shop/product/product_data';
import { SizeGuideData } from '@/shop/product/sizes/size_guide';
import type { SizeGuideProps } from '@/shop/navigation/pages';
import { BagCount } from '@/shop/shopper/bag_count';
import { recordedCalls } from '@/platform/services/recorder';
import { testBackend } from '@/test_backend';
import { drawOnPage } from '@/test_page';
import { MeasurementUnitValueNotifier } from './size_chart';
import SizeGuideView from './size_guide_view';

const { sent, answer, toast } = testBackend();

afterEach(() => {
  cleanup();
  BagCount.reset();
  // The notifier belongs to the module, so a unit tapped in one test would otherwise decide the
  // columns of the next.
  MeasurementUnitValueNotifier.currentUnit.value = undefined;
});

const cell = (id: number, name: string, inches: string, cm?: string): JsonObject => ({
  parameter_id: id,
  parameter_name: name,
  value_inches: inches,
  value_cm: cm,
});
const row = (id: number, name: string, ...measurement: JsonObject[]): JsonObject => ({
  size_id: id,
  size_name: name,
  measurement,
});
const rows = [
  row(1, 'XS', cell(1, 'Bust', '32', '81'), cell(9, 'Inseam', '29', '74')),
  row(2, 'S', cell(1, 'Bust', '34', '86')),
  row(3, 'M', cell(1, 'Bust', '36', '91'), cell(2, 'Waist', '30')),
];
/**
 * `changes` comes last in the spread, so it can also replace a default with null.
 */
const chartOf = (changes: JsonObject = {}): JsonObject => ({
  measurement_note: {},
  images: [],
  list: rows,
  ...changes,
});
const metric = { measurements_unit: 'cm' };
/**
 * `hasUnitSwitch` needs both the toggle and the message; with one of them the switch stays away.
 */
const switched = { conversion_toggle: true, size_chart_measurement_message: 'Of the body' };

/**
 * There is no XS, although the chart has one, and S has no discount while M has. This lets one
 * product serve the tests for rows, columns and prices.
 */
const saree = ProductData.fromJson({
  id: 9,
  name: 'Saree',
  parent_designer_id: 7,
  root_category_id: 1,
  category_id: 3,
  sizes: [
    { id: 2, name: 'S', inr_mrp: '20000', inr_you_pay: '20000' },
    { id: 3, name: 'M', inr_mrp: '24000', inr_you_pay: '18000', discount_percentage: 25.2 },
  ],
});

function open(changes?: JsonObject, props: Partial<SizeGuideProps> = {}): void {
  const chart = SizeGuideData.fromJson(chartOf(changes));
  drawOnPage(<SizeGuideView product={saree} chart={chart} {...props} />);
}
/**
 * The text of each row without separators: M with bust 36 and waist 30 reads 'M3630'. The first
 * entry is the header.
 */
const table = () => screen.getAllByRole('row').map(({ textContent }) => textContent);
const tap = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }));

test('the chart shows only the sizes of the product, and only measurements that they have', () => {
  open();
  // XS is not offered, so its row goes, and Inseam with it, as no other size has that measurement.
  // S has no waist and gets a dash.
  expect(table()).toEqual(['BustWaist', 'S34-', 'M3630']);
});

test('the chosen unit applies to the table, and to the next size chart', () => {
  // A function, because each `open` after a `cleanup` draws new buttons.
  const isMetric = () => screen.getByRole('radio', { name: 'cm' }).getAttribute('aria-checked');
  open({ ...metric, ...switched });
  expect([isMetric(), table()[1]]).toEqual(['true', 'S86-']);
  tap('radio', 'in');
  expect([isMetric(), table()[1]]).toEqual(['false', 'S34-']);
  cleanup();
  // Without a switch the chart keeps its own unit, so S is back at 86 although inches were chosen
  // before.
  open(metric);
  expect(table()[1]).toBe('S86-');
  cleanup();
  open({ ...metric, ...switched });
  // The choice was kept all along: a chart with a switch uses it again, before its own
  // centimetres.
  expect([isMetric(), table()[1]]).toEqual(['false', 'S34-']);
});

test('the price changes with the size, and shows the old one only if there is a discount', () => {
  open();
  tap('radio', 'S');
  expect(screen.getByText('₹ 20,000')).toBeTruthy();
  tap('radio', 'M');
  // `getByText` compares only the text nodes directly in an element, so it finds the paragraph by
  // the new price alone; `textContent` then includes the old price and the discount.
  expect(screen.getByText('₹ 18,000').textContent).toBe('₹ 18,000 ₹ 24,000 (25% OFF)');
});

test('size 0 counts as no size; one that has just been sold isn’t reported, and leaves the chart', async () => {
  // No size has the id 0, so the lookup finds nothing and the tap on the bag button ends in a
  // message, with no request sent.
  open({}, { sizeId: 0 });
  tap('button', 'ADD TO BAG');
  expect(await toast()).toBe('Please select a Size');
  expect(sent).not.toHaveBeenCalled();

  answer(200, { message: 'Success', data: { id: 9, sizes: [{ id: 3, name: 'M' }] } });
  const refusal = { message: 'Blocker', data: { code: 1, message: 'No more of these' } };
  // This refusal is used up by the first request. Later ones get the product set above, which has
  // only M left, and so the row of S disappears.
  sent.mockResolvedValueOnce(Response.json(refusal, { status: 202 }));
  tap('radio', 'S');
  tap('button', 'ADD TO BAG');
  await act(() => vi.advanceTimersByTimeAsync(200));
  const events = recordedCalls('Segment', 'track').map(({ args }) => args as { event: string });
  expect(events.filter(({ event }) => event === 'Product Added')).toEqual([]);
  expect(table()).toEqual(['BustWaist', 'M3630']);
});

// A missing note does no harm to a chart. A chart without a list and a refused one end in the same
// text, though the table draws the first and the loading part the second.
test.each([
  [{ message: 'SUCCESS', data: chartOf({ measurement_note: null }) }, 'S34-'],
  [{ message: 'success', data: chartOf({ list: null }) }, undefined],
  [{ message: 'Blocker', data: { message: 'None' } }, undefined],
])('a size guide that is opened without a chart loads one: %j', async (body, first) => {
  answer(200, body);
  drawOnPage(<SizeGuideView product={saree} />);
  await act(() => vi.advanceTimersByTimeAsync(100));
  // The 7, 1 and 3 are the designer, root category and category of `saree`.
  expect(String(sent.mock.lastCall![0])).toMatch(/\/products\/size-chart\/7\/1\/3\/0$/);
  if (first) expect(table()[1]).toBe(first);
  else expect(screen.getByText('Size chart not available for this product')).toBeTruthy();
});
