/*
 * Opens the filter sheet over a page drawn by a navigator, ticks boxes by their labels, taps APPLY
 * and checks what the sheet's promise resolves to.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Filters } from '@/shop/designers/filters';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { getDesignerFilterBottomSheet } from './designer_filter';

const Designers = page('Designers', async () => ({ default: () => null }));
const filters = Filters.fromJson({
  list: [
    { name: 'Women', value: 1 },
    { name: 'Men', value: 2 },
    { name: 'Kids', value: 3, selected: true },
  ],
});

// Kids starts ticked, so tapping Women, Men, Women takes the values from 3 to 3,1 to 3,1,2 to 3,2.
// Unticking Kids leaves an empty string, whereas no tap at all gives undefined.
test.each([
  { taps: [], chosen: undefined },
  { taps: ['Women', 'Men', 'Women'], chosen: '3,2' },
  { taps: ['Kids'], chosen: '' },
])('ticking $taps filters the designers by "$chosen"', async ({ taps, chosen }) => {
  const navigator = new AppNavigator(Designers(), () => Designers());
  render(<NavigatorView navigator={navigator} />);
  let answer!: Promise<string | undefined>;
  await act(async () => {
    answer = getDesignerFilterBottomSheet(navigator.current, [filters]);
  });
  for (const name of taps) fireEvent.click(screen.getByLabelText(name));
  // The promise settles once this tap has closed the sheet, so it is awaited afterwards.
  await act(async () => fireEvent.click(screen.getByText('APPLY')));
  await expect(answer).resolves.toBe(chosen);
});
