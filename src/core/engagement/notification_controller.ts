import type { PageContext } from '@/core/navigation/navigator/page_context';
import { DynamicLink } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { track } from '@/core/tracking/track';
import { crashlytics } from '@/platform/services/crashlytics';
import type { InboxMessage } from '@/platform/services/moengage';
import { moEngageInbox } from './engagement_service';
import { NotificationModel } from './notification_model';

/** Older messages stay in the inbox but are no longer shown. */
const SHOWN_DAYS = 7;

/** The shopper's push messages; one controller serves the inbox, the bell and the tab bar. */
export class NotificationController extends ChangeNotifier {
  notifications: NotificationModel[] = [];
  readonly isLoading = new ValueNotifier(false);
  readonly hasUnread = new ValueNotifier(false);
  private latestLoad = 0;

  constructor() {
    super();
    void this.getAllMessages();
  }

  async getAllMessages(): Promise<void> {
    const load = (this.latestLoad += 1);
    this.isLoading.value = true;
    try {
      const { messages } = await moEngageInbox.fetchAllMessages();
      if (load !== this.latestLoad) return;
      this.notifications = messages
        .flatMap(readable)
        .filter(({ ageDays }) => ageDays <= SHOWN_DAYS);
      this.hasUnread.value = this.notifications.some(({ message }) => !message.isClicked);
    } catch (error) {
      crashlytics.recordError(error);
    }
    if (load !== this.latestLoad) return;
    this.isLoading.value = false;
    this.notifyListeners();
  }

  setNotificationClicked(context: PageContext, { message, gcmWebUrl }: NotificationModel): void {
    moEngageInbox.trackMessageClicked(message);
    track('Notification Clicked', 'Notification Drawer', 'Profile');
    void this.getAllMessages();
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

/** A message that can't be read must not take the others with it. */
function readable(message: InboxMessage): NotificationModel[] {
  try {
    return [NotificationModel.fromJson(message)];
  } catch (error) {
    crashlytics.recordError(error);
    return [];
  }
}
