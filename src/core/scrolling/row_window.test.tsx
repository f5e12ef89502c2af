import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { RowWindow, type Row } from './row_window';

const rowsOf = (...heights: [key: string, height: number][]): Row[] =>
  heights.map(([key, height]) => ({ key, height }));

const draw = ({ key }: Row) => key;

test('what she looks at stays in its place when rows above it come or go', () => {
  const element = document.createElement('main');
  const scroller = { current: element };
  const listOf = (rows: Row[]) => <RowWindow rows={rows} scroller={scroller} draw={draw} />;
  const { rerender } = render(listOf(rowsOf(['a', 300], ['b', 300], ['c', 900])));
  element.scrollTop = 650;
  rerender(listOf(rowsOf(['banner', 120], ['a', 300], ['b', 300], ['c', 900])));
  expect(element.scrollTop).toBe(770);
  rerender(listOf(rowsOf(['b', 300], ['c', 900])));
  expect(element.scrollTop).toBe(350);
});
