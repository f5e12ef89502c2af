/*
 * Runs the timer on fake time; the mocked onChange hands its listener to tell, through which the
 * test plays the phone's pauses and returns.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { lifecycle, type LifecycleState } from '@/platform/lifecycle';
import { startEngagementTimer } from './engagement_timer';

let tell: (state: LifecycleState) => void;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(lifecycle, 'onChange').mockImplementation((listener) => {
    tell = listener;
    return () => undefined;
  });
  // Vitest runs a function returned from beforeEach after the test.
  return () => void vi.useRealTimers();
});

it('reports a shopper who has used the app for 20 seconds without a break, once', () => {
  const report = vi.fn();
  startEngagementTimer(report);
  vi.advanceTimersByTime(15_000);
  tell('paused');
  vi.advanceTimersByTime(15_000);
  tell('resumed');
  vi.advanceTimersByTime(15_000);
  expect(report).not.toHaveBeenCalled();
  // 15 seconds have run since the return; a repeated "resumed" must not restart them, so 5 more
  // suffice.
  tell('resumed');
  vi.advanceTimersByTime(5000);
  expect(report).toHaveBeenCalledOnce();
  tell('paused');
  tell('resumed');
  vi.advanceTimersByTime(60_000);
  expect(report).toHaveBeenCalledOnce();
});
