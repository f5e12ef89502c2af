/*
 * Runs the calls of `LandingNetworkProvider` against a test backend and checks what the shopper
 * gets, what is stored and how often the server was asked. `answer` sets the response for the
 * calls that follow, and `sent` records their addresses and options. The tests of the caches
 * change stored entries by hand and then count the calls to see whether the stored answer was
 * used.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { FAILURE_TEXT, OFFLINE_TEXT } from '@/core/state/failure_texts';
import { remoteConfigGlobal } from '@/shop/config/remote_config_vemra';
import { localTimeText } from '@/core/utils/local_time';
import { connection } from '@/platform/connection';
import { recordedCalls } from '@/platform/services/recorder';
import { testBackend } from '@/test_backend';
import { LandingNetworkProvider } from './landing_provider';

const { sent, answer, toast } = testBackend();
/**
 * The smallest answer that reads as a landing page, recognisable by its title.
 */
const page = (title: string) => ({ message: 'Success', data: { screen_title: title, cards: [] } });
const asked = () => sent.mock.calls.map(([url]) => String(url));
/**
 * Written in the text form that the provider itself stores for the time of the reviews.
 */
const minutesAgo = (minutes: number) => localTimeText(new Date(Date.now() - minutes * 60_000));

// The provider looks for stored pages only while `landing_cache` is on.
beforeEach(() => remoteConfigGlobal.setDefaults({ landing_cache: true, landing_cache_by: 10 }));

test('a landing page is fetched once and then comes from the cache, also without a connection', async () => {
  answer(200, page('Countries'));
  await LandingNetworkProvider.getlandingPage('/countries');
  expect(asked()).toEqual([expect.stringMatching(/\/countries$/)]);
  // The path alone must not become a key of the preferences, where it could collide with the app's
  // own.
  expect(prefs().getString('countries')).toBeUndefined();

  // Without a connection the stored page still answers, and "countries" finds what "/countries"
  // stored. A page that was not stored gives the offline text without a request.
  vi.mocked(connection.current).mockResolvedValue('none');
  expect((await LandingNetworkProvider.getlandingPage('countries')).data?.screen_title).toBe(
    'Countries',
  );
  expect((await LandingNetworkProvider.getlandingPage('/in/sale')).error).toBe(OFFLINE_TEXT);
  expect(sent).toHaveBeenCalledTimes(1);
});

test('an unreadable landing page is neither taken from the cache nor stored there', async () => {
  answer(200, page('Home'));
  await LandingNetworkProvider.getlandingPage('/home');
  // Finds the stored page by the end of its key, so the prefix need not be known here.
  const key = prefs().keys.find((name) => name.endsWith('home'))!;
  // This is valid JSON but no valid page, so the provider has to drop it and ask the server again.
  prefs().set(key, '{"data": {"cards": 5}}');
  expect((await LandingNetworkProvider.getlandingPage('/home')).data?.screen_title).toBe('Home');

  answer(200, { message: 'Success', data: { cards: 5 } });
  // Switches the cache off, or the page just stored would answer and the unreadable one would not
  // be fetched.
  remoteConfigGlobal.setDefaults({});
  expect((await LandingNetworkProvider.getlandingPage('/home')).error).toBe(FAILURE_TEXT);
  expect(JSON.parse(prefs().getString(key)!)).toEqual(page('Home'));
});

// A page can be refused with status 200 too, and the shopper then reads a text from the answer.
// The "Not Found" of the 404 is replaced by the general text.
test.each([
  [200, { message: 'Blocker', data: { message: 'Members only' } }, 'Members only'],
  [200, { message: 'success', data: {} }, 'success'],
  [404, { message: 'Not Found' }, FAILURE_TEXT],
])('a landing page answered with %i %j tells the shopper "%s"', async (status, body, text) => {
  answer(status, body);
  expect((await LandingNetworkProvider.getlandingPage('/home')).error).toBe(text);
});

test('reviews are kept for half an hour', async () => {
  answer(200, { reviews: [{ stars: '4.5', title: 'Lovely' }] });
  expect((await LandingNetworkProvider.fetchReviews()).reviews?.[0]?.stars).toBe(4.5);
  // Exactly 30 minutes still counts as fresh, so the number of calls stays at one.
  prefs().set('trustReviewTime', minutesAgo(30));
  await LandingNetworkProvider.fetchReviews();
  expect(sent).toHaveBeenCalledTimes(1);

  // The time is still fresh, but the stored text is not JSON, which leads to the second call.
  prefs().set('trustReviewData', '<html>');
  expect((await LandingNetworkProvider.fetchReviews()).reviews).toHaveLength(1);
  // One minute later the reviews have expired. The third call fails, and the old reviews are not
  // used in their place.
  prefs().set('trustReviewTime', minutesAgo(31));
  answer(403, {});
  expect(await LandingNetworkProvider.fetchReviews()).toEqual({ error: FAILURE_TEXT });
  expect(sent).toHaveBeenCalledTimes(3);
  expect(sent.mock.lastCall?.[1]?.headers).toEqual({ ApiKey: expect.any(String) });
});

test('an enquiry is sent and reported, or the shopper reads why a field was refused', async () => {
  // Only the message, the address and the number go to the shop; the page, the block and the title
  // are for tracking.
  const send = () =>
    LandingNetworkProvider.submitWeddingOutfit('a@b.co', 'home', 'Hello', '9876543210', 4, 'Ask');
  answer(200, { message: 'Success' });
  expect(await send()).toBe(true);
  expect(JSON.parse(String(sent.mock.lastCall?.[1]?.body))).toEqual({
    message: 'Hello',
    email: 'a@b.co',
    mobile: '9876543210',
  });
  // The event is recorded some time after `send` has resolved, so the test waits for it.
  await vi.waitFor(() =>
    expect(recordedCalls('Segment', 'track').map((call) => call.args)).toContainEqual(
      expect.objectContaining({ event: 'Wedding Outfit in Mind Submitted' }),
    ),
  );

  // The reason given for the field is shown rather than the general "Bad".
  answer(400, { message: 'Bad', data: { invalid_fields: [{ message: 'Mobile is too short' }] } });
  expect(await send()).toBe(false);
  expect(await toast()).toBe('Mobile is too short');
});

test('a shopper who subscribes to the newsletter reads how it went', async () => {
  answer(200, { message: 'Success' });
  // The answer has no text in `data`, so the fixed thanks are used.
  const thanks = { message: '', success: 'Thanks for submitting' };
  expect(await LandingNetworkProvider.getSubscription('a@b.co')).toEqual(thanks);
  answer(400, { message: 'Bad', data: { message: 'Already subscribed' } });
  expect(await LandingNetworkProvider.getUnSubscription('a@b.co')).toEqual({
    message: 'Already subscribed',
  });
});
