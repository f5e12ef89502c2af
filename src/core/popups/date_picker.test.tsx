import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AppNavigator } from '@/core/navigation/navigator';
import { NavigatorView } from '@/core/navigation/navigator_view';
import { page } from '@/core/navigation/page_value';
import { today } from './calendar';
import { pickDate } from './date_picker';

const Bag = page('Bag', async () => ({ default: () => null }));

afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

async function open(initial: string) {
  const navigator = new AppNavigator(Bag(), () => Bag());
  render(<NavigatorView navigator={navigator} />);
  let picked!: Promise<string | undefined>;
  const days = { first: '2027-01-30', last: '2028-02-29', initial };
  await act(async () => void (picked = pickDate(navigator.current, days)));
  return { picked };
}
const tap = (name: string) =>
  act(async () => fireEvent.click(screen.getByRole('button', { name })));
const isOff = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name }).disabled;

test.each([
  ['a day that is allowed', '2027-06-02', '2027-06-02'],
  ['the first day instead of one before it', '2026-12-24', '2027-01-30'],
  ['the last day instead of one after it', '2031-01-01', '2028-02-29'],
])('the calendar opens on %s', async (_, initial, offered) => {
  const { picked } = await open(initial);
  await tap('Select');
  expect(await picked).toBe(offered);
});

test('the shopper can turn to every month with allowed days, and to no other', async () => {
  const { picked } = await open('2027-01-31');
  expect([isOff('Previous month'), isOff('Friday, January 29, 2027')]).toEqual([true, true]);
  await tap('Next month');
  expect(screen.getByRole('heading').textContent).toBe('February 2027');
  await tap('Sunday, February 28, 2027');
  await tap('Select');
  expect(await picked).toBe('2027-02-28');
});

test('today is the day where the shopper is, not the day in Greenwich', () => {
  vi.useFakeTimers({ now: new Date(2027, 1, 28, 0, 30) });
  expect([today(), today(1)]).toEqual(['2027-02-28', '2027-03-01']);
  vi.setSystemTime(new Date(2027, 1, 28, 23, 30));
  expect(today()).toBe('2027-02-28');
});
