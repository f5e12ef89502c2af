/*
 * Loads the shopper's push messages, keeps the readable and recent ones, and tells listeners
 * whether any is unread. The base class runs readInbox and holds its answer, from which
 * `notifications` and then `hasUnread` are derived. A click or a deletion goes to the inbox first
 * and is followed by a new load, so the list is never edited in place.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { DynamicLink } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { ValueNotifier } from '@/core/state/change_notifier';
import { locator } from '@/core/state/registry';
import { ScreenLoad } from '@/core/state/screen_load';
import { track } from '@/shop/tracking/track';
import { readEach } from '@/core/utils/read_each';
import { moEngageInbox } from '@/shop/tracking/engagement_service';
import { NotificationModel } from './notification_model';

/** Older messages stay in the inbox but are no longer shown. */
const SHOWN_DAYS = 7;

interface Inbox {
  notifications: NotificationModel[];
  error?: string;
}

/** The shopper's push messages; one controller serves the inbox, the bell and the tab bar. */
export class NotificationController extends ScreenLoad<Inbox> {
  readonly hasUnread = new ValueNotifier(false);

  constructor() {
    super(readInbox);
    // Nobody waits for this first load, so `notifications` is empty until its answer is there.
    void this.getAllMessages();
  }

  get notifications(): NotificationModel[] {
    return this.answer?.notifications ?? [];
  }

  async getAllMessages(): Promise<void> {
    await this.load();
    // This must follow the load, since it looks at the new answer. Only messages that are shown
    // count.
    this.hasUnread.value = this.notifications.some(({ message }) => !message.isClicked);
  }

  setNotificationClicked(context: PageContext, { message, gcmWebUrl }: NotificationModel): void {
    moEngageInbox.trackMessageClicked(message);
    track('Notification Clicked', 'Notification Drawer', 'Profile');
    // The reload runs in the background, so the page opens without waiting for it.
    void this.getAllMessages();
    // A message without an address is only marked as clicked.
    if (gcmWebUrl) {
      void routePushTo(context, DynamicLink({ url: gcmWebUrl, openedFromInbox: true }));
    }
  }

  async deleteNotificationClicked({ message }: NotificationModel): Promise<void> {
    track('Notification Deleted', 'Notification Drawer', 'Profile');
    moEngageInbox.deleteMessage(message);
    await this.getAllMessages();
  }
}

/** The app's only inbox; undefined until the splash has registered it. */
export const globalNotificationController = (): NotificationController | undefined =>
  locator.has(NotificationController) ? locator.find(NotificationController) : undefined;

async function readInbox(): Promise<Inbox> {
  const { messages } = await moEngageInbox.fetchAllMessages();
  // fromJson throws if a time can't be read, and readEach then leaves out that one message instead
  // of losing the whole inbox. Ages are whole days, so a message disappears once it is 8 full days
  // old.
  const recent = readEach(messages, NotificationModel.fromJson).filter(
    ({ ageDays }) => ageDays <= SHOWN_DAYS,
  );
  return { notifications: recent };
}
