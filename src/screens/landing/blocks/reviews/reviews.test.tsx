/*
 * Checks how ratings are rounded and coloured, the block that pages through reviews, and the page
 * that lists them. The network fetch is mocked to yield the same two reviews, and the browser's
 * intersection observer is replaced by a stub, so a test decides when the block counts as near.
 * The usual order is to draw, call `comeNear`, then wait for a review's title.
 */
import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { TrustReview } from '@/shop/landing/trust_review';
import { LandingNetworkProvider } from '@/shop/landing/landing_provider';
import { openCustomTab } from '@/platform/browser';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import TrustPilotListPage from './trustpilot_list_page';
import { shownRating } from './trustpilot_rating';
import { TrustpilotReviewWidget } from './trustpilot_review';

/**
 * The second review is awkward on purpose: its id has characters that must be escaped in an
 * address, and its date cannot be parsed.
 */
const { reviews } = TrustReview.fromJson({
  reviews: [
    { id: 'a1', stars: 5, title: 'Lovely', createdAt: '2024-01-05T10:15:00Z' },
    { id: '../x?y', stars: 2, title: 'Late', createdAt: 'soon' },
  ],
});

vi.mock('@/platform/browser', () => ({ openCustomTab: vi.fn() }));
const opened = vi.mocked(openCustomTab);

/** Makes the page believe that the block is close to the screen. */
let comeNear = () => {};

/**
 * Constructing an observer replaces `comeNear`, so `act(comeNear)` has to follow the drawing, and
 * it reaches the latest observer.
 */
class Observer {
  constructor(seen: (entries: { isIntersecting: boolean }[]) => void) {
    comeNear = () => seen([{ isIntersecting: true }]);
  }
  observe() {}
  disconnect() {}
}

beforeEach(async () => {
  await setupLocator();
  // The mock is created once for the module, so calls from an earlier test would otherwise still
  // be counted.
  opened.mockClear();
  vi.spyOn(LandingNetworkProvider, 'fetchReviews').mockResolvedValue({ reviews });
  vi.stubGlobal('IntersectionObserver', Observer);
});
afterEach(cleanup);

// 2.2 is 0.2 from 2 and still rounds; 4.75 is 0.25 from 5 and stays grey; 0.9 is near 1 but below
// the lowest rating.
test.each([
  [1.2, 1, '#ff3722'],
  [2.2, 2, '#ff8622'],
  [2.5, 2.5, '#ff8622'],
  [3.7, 3.5, '#ffce00'],
  [4.2, 4, '#73cf11'],
  [4.3, 4.5, '#00b67a'],
  [5, 5, '#00b67a'],
  [4.75, 4.75, '#9e9e9e'],
  [0.9, 0.9, '#9e9e9e'],
])('a rating of %d is shown as %d stars', (rating, stars, colour) => {
  expect(shownRating(rating)).toEqual({ stars, colour });
});

test('reviews load once their block is near, open with a tap, and show on the page with all reviews', async () => {
  const page = drawOnPage(<TrustpilotReviewWidget rowNumber={2} />);
  expect(LandingNetworkProvider.fetchReviews).not.toHaveBeenCalled();
  act(comeNear);
  fireEvent.click(await screen.findByText('Late'));
  expect(screen.getByText('January 5, 2024')).toBeTruthy();
  expect(opened.mock.calls).toEqual([[expect.stringMatching(/\/reviews\/\.\.%2Fx%3Fy$/)]]);
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(1));
  // Events count from 1: row 2 becomes 3, and the second review, at index 1, becomes column 2.
  expect(JSON.stringify(recordedCalls('Segment', 'track')[0])).toContain(
    '"row_number":3,"column_number":2,"section_name":"Reviews and Ratings"',
  );

  fireEvent.click(screen.getByText('VIEW ALL'));
  expect(page.opened()).toEqual({ name: '/TrustPilotListPage', reviews, tapsDisabled: false });
  // The list page was handed the loaded reviews, so the count stays at one.
  expect(LandingNetworkProvider.fetchReviews).toHaveBeenCalledTimes(1);
});

test('a review whose taps are disabled opens nothing', async () => {
  drawOnPage(<TrustpilotReviewWidget rowNumber={0} tapsDisabled />);
  act(comeNear);
  fireEvent.click(await screen.findByText('Late'));
  expect(opened).not.toHaveBeenCalled();
});

test('the page with all reviews loads them if it was given none, and again on request', async () => {
  // The error answers the first call alone; the retry gets the two reviews from `beforeEach`.
  vi.mocked(LandingNetworkProvider.fetchReviews).mockResolvedValueOnce({
    error: 'Try later',
  });
  drawOnPage(<TrustPilotListPage />);
  fireEvent.click(await screen.findByText(/retry/i));
  expect(await screen.findByText('Lovely')).toBeTruthy();
  expect(LandingNetworkProvider.fetchReviews).toHaveBeenCalledTimes(2);
});
