/*
 * Checks when the review question is asked, with fake timers and a mock in place of the popup.
 * Each case stores flags and a time of the last answer, plans a check, and moves the clock past
 * it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { locator } from '@/core/state/registry';
import { localTimeText } from '@/core/utils/local_time';
import { Preferences } from '@/platform/preferences';
import {
  cancelReviewPopup,
  isOrderPageVisited,
  setOrderPageVisited,
  setThankYouVisited,
  showReviewPopup,
} from './review_prompt';

const askForReview = vi.hoisted(() => vi.fn());
vi.mock('./review_questions', () => ({ askForReview }));

const DAY = 86_400_000;
let preferences: Preferences;

beforeEach(() => {
  vi.useFakeTimers();
  askForReview.mockClear();
  // Fresh preferences for each test, so that flags stored by one case can't decide the next.
  preferences = locator.register(Preferences, new Preferences(undefined, new Map()));
});

afterEach(() => vi.useRealTimers());

/**
 * The extra second puts the time just past the whole day, so that 30 days can't come out as a
 * minute less.
 */
const daysAgo = (days: number) => localTimeText(new Date(Date.now() - days * DAY - 1000));

it.each([
  { case: 'no order yet', order: false, asks: false },
  { case: 'a first order', order: true, asks: true },
  { case: 'an order 29 days after the answer', order: true, last: 29, asks: false },
  { case: 'an order 30 days after the answer', order: true, last: 30, asks: true },
  { case: 'an order that was answered for', order: true, last: 40, answered: true, asks: false },
  { case: 'an unreadable answer', order: true, last: 'soon', asks: true },
])('after $case: asks for a review = $asks', async ({ order, last, answered = false, asks }) => {
  if (order) setOrderPageVisited();
  setThankYouVisited({ setFlag: answered });
  if (last) preferences.set('inAppReviewTime', typeof last === 'number' ? daysAgo(last) : last);
  showReviewPopup(5);
  // One millisecond short of the five seconds, to prove that the question doesn't come early.
  await vi.advanceTimersByTimeAsync(4999);
  expect(askForReview).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  // The check loads the questions with a dynamic import, which moving the fake clock alone doesn't
  // wait for.
  await vi.dynamicImportSettled();
  expect(askForReview).toHaveBeenCalledTimes(asks ? 1 : 0);
  expect(isOrderPageVisited()).toBe(order);
});

it('only the latest of two planned review questions can be cancelled', async () => {
  setOrderPageVisited();
  showReviewPopup(5);
  // Overwrites the handle of the first timer, so the cancel reaches this one and the first still
  // asks.
  showReviewPopup(6);
  cancelReviewPopup();
  await vi.advanceTimersByTimeAsync(10_000);
  await vi.dynamicImportSettled();
  expect(askForReview).toHaveBeenCalledTimes(1);
});
