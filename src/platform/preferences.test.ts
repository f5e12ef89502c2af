import { expect, test } from 'vitest';
import { Preferences } from './preferences';

test('preferences are still there after a restart, and cleared ones are not', async () => {
  const first = await Preferences.open();
  first.set('trail', 'one');
  first.set('guest', true);
  first.clear();
  first.set('trail', 'two');
  first.set('searches', ['saree', 'kurta']);
  first.remove('guest');
  await first.flush();
  const sizes = ['S'];
  first.set('sizes', sizes);
  await first.flush();
  sizes.push('M');
  first.set('sizes', sizes);
  await first.flush();

  const next = await Preferences.open();
  expect(next.keys.toSorted()).toEqual(['searches', 'sizes', 'trail']);
  expect(next.getString('trail')).toBe('two');
  expect(next.getStringList('searches')).toEqual(['saree', 'kurta']);
  expect(next.getStringList('sizes')).toEqual(['S', 'M']);
});
