/*
 * Plays the browser's part for CustomImage: the tests set a picture's size or state and fire its
 * load and error events by hand. They cover the room remembered for each place, the limit on
 * remembered places, and failures that depend on the connection.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ConnectivityProvider, ConnectivityStatus } from '@/core/state/connectivity';
import { prefs } from '@/core/state/preferences';
import { CustomImage } from './custom_image';

beforeEach(setupLocator);
afterEach(cleanup);

/** Shows a picture of this size and returns the aspect ratio that was reserved before it loaded. */
function roomFor(place: string, width: number, height: number): string {
  render(<CustomImage url={`/${width}.jpg`} place={place} alt="Banner" />);
  const picture = screen.getByAltText('Banner');
  // Read before the load event, which stores this picture's own ratio for the next one at the
  // place.
  const room = picture.style.aspectRatio;
  Object.defineProperties(picture, {
    naturalWidth: { value: width },
    naturalHeight: { value: height },
  });
  fireEvent.load(picture);
  cleanup();
  return room;
}

test('a place reserves the room that its last picture needed', () => {
  expect(roomFor('home 1', 300, 100)).toBe('');
  // This name begins with the other place's name, yet its ratio of 0.25 must not replace the 3
  // stored for `home 1`.
  expect(roomFor('home 1 1', 100, 400)).toBe('');
  expect(roomFor('home 1', 200, 100)).toBe('auto 3 / 1');
  expect(roomFor('home 1', 200, 100)).toBe('auto 2 / 1');
});

test('places that were not shown for a long time are forgotten', () => {
  for (let place = 0; place < 120; place += 1) roomFor(`page ${place}`, 300, 100);
  // Of the 120 places, number 10 is among the oldest and has to be gone, while number 110 is still
  // known.
  expect(roomFor('page 10', 300, 100)).toBe('');
  expect(roomFor('page 110', 300, 100)).toBe('auto 3 / 1');
  expect(JSON.stringify(prefs().getStringList('pictureRatios')).length).toBeLessThan(3000);
});

test('a picture that has loaded after all stays when the connection is lost again', () => {
  const { Offline, WiFi } = ConnectivityStatus;
  const status = new ValueNotifier(Offline);
  render(
    <ConnectivityProvider value={status}>
      <CustomImage url="/saree.jpg" alt="Saree" />
    </ConnectivityProvider>,
  );
  const picture = () => screen.getByAltText<HTMLImageElement>('Saree');
  // An error counts as a failure only for a complete picture; otherwise the picture would stay,
  // with the icon over it.
  Object.defineProperty(picture(), 'complete', { value: true });
  fireEvent.error(picture());
  expect(screen.queryByAltText('Saree')).toBeNull();
  act(() => void (status.value = WiFi));
  fireEvent.load(picture());
  // The address and connection are now the same as at the failure, so the picture stays only
  // because loading cleared that failure.
  act(() => void (status.value = Offline));
  expect(picture()).toBeDefined();
});
