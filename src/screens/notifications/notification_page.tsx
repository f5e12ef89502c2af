/*
 * Shows the notifications that a shared controller holds, between a page frame's title and the
 * bottom navigation. The page finds or registers that controller and asks it for the messages,
 * while the list reads the same object through useModel. Taps and finished swipes go back to the
 * controller, so the list keeps no state of its own.
 */
import { useState } from 'react';
import {
  globalNotificationController,
  NotificationController,
} from '@/shop/links/notification_controller';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { usePageContext } from '@/core/navigation/page_context';
import { locator } from '@/core/state/registry';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { ErrorPage } from '@/screens/frame/error_page';
import { Loader } from '@/core/widgets/loader';
import styles from './notification_page.module.css';
import { NotificationTile } from './notification_tile';
import { SwipeToDelete } from './swipe_to_delete';

export default function NotificationPage() {
  // The function itself is passed, not its result, so that React calls it for the initial state
  // and later renders don't look up or register a controller again.
  const [controller] = useState(appController);
  usePageLife(() => void controller.getAllMessages());
  return (
    <PageFrame title="Notifications" showCart showWhatsapp={false}>
      <Messages controller={controller} />
      <BottomNavBar />
    </PageFrame>
  );
}

/** The controller that the bell and the tab bar also use; made here if there is none yet. */
const appController = (): NotificationController =>
  globalNotificationController() ??
  locator.register(NotificationController, new NotificationController());

function Messages({ controller }: { controller: NotificationController }) {
  const context = usePageContext();
  const { notifications, isWaiting } = useModel(controller);
  // The list and the loader don't exclude each other: with three notifications and isWaiting true,
  // both are drawn. The empty page needs a finished wait and no notifications, otherwise it would
  // flash up before the first answer.
  return (
    <main className={styles.body}>
      {notifications.length > 0 && (
        <ul className={styles.list}>
          {notifications.map((notification) => (
            <SwipeToDelete
              key={notification.message.campaignId}
              onDeleted={() => void controller.deleteNotificationClicked(notification)}
            >
              <NotificationTile
                notification={notification}
                onTap={() => controller.setNotificationClicked(context, notification)}
              />
            </SwipeToDelete>
          ))}
        </ul>
      )}
      {isWaiting && (
        <div className={styles.loading}>
          <Loader />
        </div>
      )}
      {!isWaiting && notifications.length === 0 && <ErrorPage state="noNotifications" />}
    </main>
  );
}
