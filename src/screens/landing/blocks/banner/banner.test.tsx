/*
 * Checks what banners show and do before, during and after a sale, and how the buttons under a
 * block behave. The locator is set up anew before each test and the page is removed after it. The
 * sale tests share one helper, which taps the banner and compares its text, the opened page, the
 * toast and the number of reported clicks in one go.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { CardLayout } from '@/shop/landing/landing_model';
import { customSnackBar, toastOnScreen } from '@/core/popups/toast';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { BannerCards } from './banner_cards';
import { VanillaBannerPage } from './vanilla_banner_page';

beforeEach(setupLocator);
afterEach(cleanup);

/**
 * Dates are relative to now, in days of 86,400,000 milliseconds, so day(-1) is this time yesterday
 * and the tests do not age.
 */
const day = (offset: number) => new Date(Date.now() + offset * 86_400_000).toISOString();
const sale = (start: number, end: number) => ({ start_date: day(start), end_date: day(end) });

const link = { url: '/sale', url_tag: 'landing', image: '/x.jpg' };
const place = { blockIndex: 0, pageName: 'home' };

/** Taps the only banner, and waits for its toast, the page that opens and the reported clicks. */
async function expectTap(banner: React.ReactNode, outcome: object): Promise<void> {
  // The toast outlives a single test, so the one left by an earlier tap is cleared first.
  customSnackBar(undefined);
  const { opened } = drawOnPage(banner);
  // The text is read before the tap, so it is what the shopper saw when tapping.
  const text = screen.getByRole('button').textContent;
  fireEvent.click(screen.getByRole('button'));
  // The page opens and the click is reported asynchronously, so the comparison is repeated until
  // it holds. toEqual treats an undefined toast like a missing one, so rows without a toast expect
  // none.
  await vi.waitFor(() =>
    expect({
      text,
      opened: opened()?.name === '/HomePage',
      toast: toastOnScreen.value?.message,
      clicks: recordedCalls('Segment', 'track').length,
    }).toEqual(outcome),
  );
}

const ended = '🥳 Sale Ended 🥳';

// The running sale ends 24 hours after the table is built, and a moment has passed when it is
// drawn, so 23 or 24 hours are accepted. The endless one ends in over 270 years, which counts as
// no countdown.
test.each([
  ['running', sale(-1, 1), { text: expect.stringMatching(/^2[34] Hrs/), opened: true, clicks: 1 }],
  ['to come', sale(1, 2), { text: '', opened: true, clicks: 1 }],
  ['endless', sale(-1, 99_999), { text: '', opened: true, clicks: 1 }],
  ['over', sale(-2, -1), { text: ended, opened: false, clicks: 0, toast: ended }],
])('a tap on a banner whose sale is %s', async (_, banner_timer, outcome) => {
  const card = CardLayout.fromJson({ list: [{ ...link, banner_timer }] });
  await expectTap(<BannerCards card={card} {...place} />, outcome);
});

// This differs from the cards above, where a tap after the end is not reported.
test('a tap on a vanilla banner is reported even after its sale has ended', async () => {
  const card = CardLayout.fromJson({ ...link, banner_timer: sale(-2, -1) });
  const banner = <VanillaBannerPage card={card} {...place} columnIndex={1} />;
  await expectTap(banner, { text: 'Sale Ended', opened: false, clicks: 1, toast: ended });
});

test('a banner card without entries still shows its title and buttons', () => {
  // The empty button title is deliberate input: it must fall back to VIEW ALL.
  const card = CardLayout.fromJson({ title: 'Sale', view_all: { title: '' } });
  drawOnPage(<BannerCards card={card} {...place} />);
  expect(screen.getByRole('heading').textContent).toBe('Sale');
  expect(screen.getByRole('button').textContent).toBe('VIEW ALL');
});

test('a "View all" button opens a page with the name of its block', () => {
  const view_all = { title: 'View all', url: '/sale', url_tag: 'landing' };
  const card = CardLayout.fromJson({ title: 'Last Pieces', view_all });
  const { opened } = drawOnPage(<BannerCards card={card} {...place} />);
  fireEvent.click(screen.getByRole('button'));
  expect(opened()).toMatchObject({ pageName: 'Last Pieces', pagePath: '/sale' });
});
