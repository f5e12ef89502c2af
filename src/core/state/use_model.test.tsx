import { act, cleanup, render } from '@testing-library/react';
import { StrictMode } from 'react';
import { afterEach, expect, test } from 'vitest';
import { ValueNotifier } from './change_notifier';
import { useModel } from './use_model';

afterEach(cleanup);

/** Draws whether a size is chosen, and counts how often. `pack` is called for each selected value. */
function drawSize(chosen: ValueNotifier<string>, pack: (isChosen: boolean) => unknown) {
  let drawn = 0;
  function Size({ name }: { name: string }) {
    drawn += 1;
    return JSON.stringify(useModel(chosen, ({ value }) => pack(value === name)));
  }
  const view = (name: string) => <Size name={name} />;
  const { container, rerender } = render(view('S'), { wrapper: StrictMode });
  return {
    show: (name: string) => rerender(view(name)),
    look: () => [container.textContent, drawn],
  };
}

test('a component shows what it selects for its newest props, before the model notifies', () => {
  const size = drawSize(new ValueNotifier('M'), (isChosen) => isChosen);
  expect(size.look()[0]).toBe('false');
  size.show('M');
  expect(size.look()[0]).toBe('true');
});

// Strict mode draws everything twice.
test.each([
  ['a new value', (isChosen: boolean) => isChosen, 2],
  ['a new object', (isChosen: boolean) => ({ isChosen }), 4],
])('a component is drawn again only for %s', (_, pack, drawn) => {
  const chosen = new ValueNotifier('M');
  const size = drawSize(chosen, pack);
  expect(size.look()).toEqual([JSON.stringify(pack(false)), 2]);
  act(() => void (chosen.value = 'L'));
  expect(size.look()).toEqual([JSON.stringify(pack(false)), drawn]);
  act(() => void (chosen.value = 'S'));
  expect(size.look()).toEqual([JSON.stringify(pack(true)), drawn + 2]);
});
