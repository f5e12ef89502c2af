/*
 * Creates a NotificationController over a faked inbox and checks which messages it shows, in what
 * words, and whether any is unread. `message` makes a message of a given age, and `inboxOf`
 * returns a controller whose first load is over. The ages are counted back from the current time,
 * so the cases keep clear of the exact limits.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import type { InboxMessage } from '@/platform/services/moengage';
import { recordedCalls } from '@/platform/services/recorder';
import { moEngageInbox } from '@/shop/tracking/engagement_service';
import { NotificationController } from './notification_controller';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/**
 * Messages count as clicked unless a test says otherwise. `more` comes last, so it can replace any
 * field.
 */
const message = (age: number, more: Partial<InboxMessage> = {}): InboxMessage => ({
  campaignId: `sent ${age}`,
  isClicked: true,
  receivedTime: new Date(Date.now() - age).toISOString(),
  payload: {},
  ...more,
});

async function inboxOf(...messages: InboxMessage[]) {
  // The fake must be in place before the controller is created, because the constructor already
  // starts to load.
  vi.spyOn(moEngageInbox, 'fetchAllMessages').mockResolvedValue({ messages });
  const controller = new NotificationController();
  await vi.waitFor(() => expect(controller.isWaiting).toBe(false));
  return controller;
}

beforeEach(setupLocator);

// Ages are cut off, not rounded: 119 minutes give 1 hour, and 7 days and 23 hours give 7 days,
// which is still shown. A negative age is a time in the future.
it.each([
  [-HOUR, 'Just now'],
  [14 * MINUTE, 'Just now'],
  [59 * MINUTE, 'A few Minutes ago'],
  [119 * MINUTE, '1 hours ago'],
  [(7 * 24 + 23) * HOUR, '7 days ago'],
])('a message that is %i ms old is dated "%s"', async (age, text) => {
  const { notifications } = await inboxOf(message(age));
  expect(notifications.map(({ ageText }) => ageText)).toEqual([text]);
});

it("the inbox leaves out old messages and those that can't be read", async () => {
  const controller = await inboxOf(
    message(8 * 24 * HOUR, { isClicked: false }),
    message(0, { receivedTime: 'soon', isClicked: false }),
    message(HOUR),
  );
  expect(controller.notifications).toHaveLength(1);
  // Both messages that were left out are unread, so this also shows that hidden messages don't
  // light the bell.
  expect(controller.hasUnread.value).toBe(false);
});

it('the inbox shows a message without its picture if that has no address', async () => {
  // An address that isn't a string costs the message its picture, not its place in the list.
  const { notifications } = await inboxOf(
    message(0, { media: { url: '/silk.jpg' } }),
    message(1, { media: { url: 5 } }),
  );
  expect(notifications.map(({ picture }) => picture)).toEqual(['/silk.jpg', undefined]);
});

// Each text falls back on its own: the first message has a formatted title but takes its subtitle
// from the plain texts, and has no body in either. The second has broken JSON, so its title is
// plain.
it("the inbox shows a message's formatted texts if it has any", async () => {
  const plain = { gcm_title: 'Sale', gcm_alert: 'Now', gcm_webUrl: '/sale' };
  const moeFeatures = JSON.stringify({ richPush: { title: '<strong>Sale</strong>' } });
  const { notifications, hasUnread } = await inboxOf(
    message(0, { payload: { ...plain, moeFeatures }, isClicked: false }),
    message(1, { payload: { ...plain, moeFeatures: '{' } }),
  );
  expect(notifications).toMatchObject([
    { title: '<strong>Sale</strong>', subtitle: 'Now', body: '', gcmWebUrl: '/sale' },
    { title: 'Sale' },
  ]);
  expect(hasUnread.value).toBe(true);
});

it('the inbox shows the answer to its latest request, even if an older one arrives later', async () => {
  const controller = await inboxOf(message(HOUR));
  // Keeping the resolver lets the test hold back the older answer until the newer one has been
  // handled.
  let answerFirst!: (answer: { messages: InboxMessage[] }) => void;
  vi.spyOn(moEngageInbox, 'fetchAllMessages')
    .mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)))
    .mockResolvedValueOnce({ messages: [] });
  const first = controller.getAllMessages();
  await controller.getAllMessages();
  answerFirst({ messages: [message(HOUR)] });
  await first;
  expect(controller.notifications).toEqual([]);
  // An answer that comes too late is dropped quietly, not reported as an error.
  expect(recordedCalls('Crashlytics')).toEqual([]);
});
