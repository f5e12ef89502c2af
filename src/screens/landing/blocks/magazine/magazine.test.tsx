/*
 * Renders the magazine blocks and checks what they show, open and report. Taps are judged by two
 * results: the page that was opened and the tracking calls kept by the recorder. The services are
 * set up before each test. Paging relies on mocked sizes and a mocked scrollTo that fires the
 * scroll event itself.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { CardLayout } from '@/shop/landing/landing_model';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { BlogLayout } from './blog_layout';
import { FeedScrollLayout } from './feed_scroll_layout';
import { MagzineWidget } from './magzine_widget';

/**
 * The block index counts from 0, so the reports below carry row_number 5.
 */
const place = { blockIndex: 4, pageName: 'home' };

beforeEach(setupLocator);
afterEach(cleanup);

test('a tap on a blog card is reported with its position, even if the card has no link', async () => {
  const article = { section_heading: 'Silk', section_sub_heading: 'How to fold it' };
  // The second entry is empty on purpose: it has no link and no texts, so its report has to fall
  // back on 'NA'.
  const list = [{ ...article, url: '/magazine/silk', url_tag: 'web_view' }, {}];
  const card = CardLayout.fromJson({ title: 'Our Blog', list });
  const { opened } = drawOnPage(<BlogLayout card={card} {...place} />);
  const [first, second] = screen.getAllByRole('button');

  // The card without a link goes first, while nothing has been opened yet; after the other tap,
  // opened() could no longer show that this one opens nothing.
  fireEvent.click(second!);
  expect(opened()).toBeUndefined();
  fireEvent.click(first!);
  expect(opened()).toMatchObject({ name: '/WebViewContainer', title: 'Silk' });

  // The reports arrive some time after the clicks, so the test waits for both. They are then read
  // in the order of the taps.
  await vi.waitFor(() => expect(recordedCalls('Segment', 'track')).toHaveLength(2));
  const [nowhere, silk] = recordedCalls('Segment', 'track').map(({ args }) => JSON.stringify(args));
  expect(nowhere).toContain('"row_number":5,"column_number":2');
  expect(nowhere).toContain('"section_name":"NA"');
  expect(silk).toContain('"event_label":"Our Blog","row_number":5,"column_number":1');
});

test('the feed shows its page count, and continues at the other end', () => {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(300);
  vi.spyOn(HTMLElement.prototype, 'scrollTo').mockImplementation(function (this: Element, to) {
    this.scrollLeft = (to as ScrollToOptions).left!;
    fireEvent.scroll(this);
  });
  const list = Array.from({ length: 12 }, (_, index) => ({ section_heading: `Text ${index}` }));
  drawOnPage(<FeedScrollLayout card={CardLayout.fromJson({ list })} {...place} />);
  // The text joins both numbers without a separator, so 0112 reads as page 01 of 12.
  const counter = () => screen.getByLabelText('Next').parentElement!.textContent;
  const after = (label: string) => {
    fireEvent.click(screen.getByLabelText(label));
    return counter();
  };

  expect(counter()).toBe('0112');
  expect(after('Next')).toBe('0212');
  expect(after('Page 10')).toBe('1012');
  expect(after('Page 1')).toBe('0112');
  // Previous on the first page wraps to the last, and the Next after it wraps back.
  expect(after('Previous')).toBe('1212');
  expect(after('Next')).toBe('0112');
});

test('magazine blocks without entries still show their title', () => {
  const card = CardLayout.fromJson({ title: 'Stories' });
  drawOnPage(<MagzineWidget card={card} {...place} />);
  drawOnPage(<BlogLayout card={card} {...place} />);
  drawOnPage(<FeedScrollLayout card={card} {...place} />);
  // MagzineWidget has a fixed title, BlogLayout takes the card's, and FeedScrollLayout reads its
  // heading from the first entry, which is absent here.
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual([
    'Magazine',
    'Stories',
    '',
  ]);
  // With no entries the page is still 0, shown as 01, and the total is 00.
  expect(screen.getByLabelText('Next').parentElement!.textContent).toBe('0100');
});
