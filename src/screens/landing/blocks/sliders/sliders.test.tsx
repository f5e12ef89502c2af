/*
 * Draws the celebrity row and the shortcut menu, taps their entries, and compares the pages opened
 * and the events recorded with what is expected. Tracking arrives with a delay, so events are read
 * through `clicks`, which waits for them.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { CardLayout } from '@/shop/landing/landing_model';
import { recordedCalls } from '@/platform/services/recorder';
import { drawOnPage } from '@/test_page';
import { BulletListMenu } from './bullet_list_menu';
import { CelebBlock } from './celeb_block';

// The exact counts below hold only if the recorder keeps no calls from an earlier test.
beforeEach(setupLocator);
afterEach(cleanup);

/**
 * Waits until exactly `count` events are recorded, so a surplus event fails the test as well as a
 * missing one.
 */
const clicks = async (count: number) => {
  const events = () => recordedCalls('Segment', 'track').map(({ args }) => args);
  await vi.waitFor(() => expect(events()).toHaveLength(count));
  return events();
};

test("a celebrity's picture opens the product; a picture without a product is reported", async () => {
  const look = { section_heading: 'Mira', banner_title: 'Mira in Ilaira' };
  // The first entry has no address and therefore no product to open.
  const list = [{ section_heading: 'Leena' }, { ...look, url: '/ilaira/saree/100214' }];
  const card = CardLayout.fromJson({ title: 'Never shown', list });
  const { opened } = drawOnPage(<CelebBlock card={card} blockIndex={2} pageName="home" />);
  // `getByRole` fails if there are several headings, so this also shows that the card's title is
  // not drawn as one.
  expect(screen.getByRole('heading').textContent).toBe('Celebrity Styles');

  fireEvent.click(screen.getByRole('button', { name: 'Leena' }));
  expect(opened()).toBeUndefined();
  expect(recordedCalls('Crashlytics', 'recordError')).toHaveLength(1);
  fireEvent.click(screen.getByRole('button', { name: 'Mira' }));
  expect(opened()).toEqual({ name: '/PDPPage', url: '/ilaira/saree/100214' });
  // Block index 2 is reported as row 3, and the second picture as column 2. The tap on the first
  // picture was counted too, hence two events.
  const properties = { event_label: 'Mira in Ilaira', row_number: 3, column_number: 2 };
  expect((await clicks(2))[1]).toMatchObject({ event: 'Product Clicked', properties });
});

// The first case has a tag that would match another event, and the last has one that almost does.
test.each([
  ['/new', 'collection', 'New Page Clicked'],
  ['/sarees', 'collection', 'Product Category Clicked'],
  ['/ilaira', 'designer', 'Designer Clicked'],
  ['/designers', 'designers', 'Landing Page Clicked'],
])('a shortcut to %s of the kind %s is reported as "%s"', async (url, url_tag, event) => {
  // The empty entry shows that a shortcut without any data can be drawn, and moves the tested one
  // to column 2.
  drawOnPage(<BulletListMenu menu={[{}, { title: 'Go', url, url_tag }]} />);
  fireEvent.click(screen.getByRole('button', { name: 'Go' }));
  const properties = { event_label: 'Go', column_number: 2, section_name: 'Bullet Menu' };
  expect(await clicks(1)).toEqual([
    expect.objectContaining({ event, properties: expect.objectContaining(properties) }),
  ]);
});
