/*
 * Checks the one-line countdown and the sale box against a fake clock that starts at noon on 31
 * December 2026, local time. Time moves on only when a test advances it.
 */
import { act, cleanup, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CardLayout } from '@/shop/landing/landing_model';
import { CountDownTimer } from './count_down_timer';
import { LuxurySale } from './sale_boxes';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 11, 31, 12) }));
// Unmounting comes first, so that a countdown still clears its timer on the fake clock.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const countDown = (milliseconds: number) =>
  render(<CountDownTimer end={new Date(Date.now() + milliseconds)} ended="Over" />);
const shown = () => screen.getByRole('timer').textContent;
/**
 * Runs inside `act`, so the state set by a tick is drawn before the next check.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

test('a countdown stops at zero', async () => {
  countDown(125 * 3_600_000 + 1500);
  expect(shown()).toBe('125 Hrs : 00 Min : 01 Sec');
  await pass(1000);
  expect(shown()).toBe('125 Hrs : 00 Min : 00 Sec');
  // The phone slept for a while, so that no tick came in between.
  vi.setSystemTime(Date.now() + 125 * 3_600_000 - 58_000);
  // After the jump 58.5 seconds are left. The waiting tick comes 501 milliseconds later and reads
  // 57.999, which is rounded down to 57.
  await pass(1000);
  expect(shown()).toBe('00 Hrs : 00 Min : 57 Sec');
  await pass(60_000);
  expect(shown()).toBe('Over');
  // At zero no further tick is scheduled.
  expect(vi.getTimerCount()).toBe(0);
});

test.each([
  [String(new Date(2026, 11, 31, 13, 0, 5).getTime() / 1000), '1Hours0Minutes5Seconds'],
  [String(new Date(2026, 11, 30).getTime() / 1000), '0Hours0Minutes0Seconds'],
  ['soon', '0Hours0Minutes0Seconds'],
  // Milliseconds where seconds belong
  [String(new Date(2027, 0, 1).getTime()), '0Hours0Minutes0Seconds'],
])('the box of a sale that ends at %s reads %s', (end_timestamp, text) => {
  render(<LuxurySale card={CardLayout.fromJson({ end_timestamp })} />);
  expect(shown()).toBe(text);
});
