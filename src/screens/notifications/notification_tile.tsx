/*
 * Draws a notification as one large button with its texts on the left of the markup and a picture
 * after them. The texts go through SafeHtml, limited to inline markup because a button may not
 * contain block elements. An empty or absent picture gives way to the logo.
 */
import type { NotificationModel } from '@/shop/links/notification_model';
import { SafeHtml } from '@/core/utils/safe_html';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { commonImages } from '@/images/common';
import styles from './notification_tile.module.css';

interface TileProps {
  notification: NotificationModel;
  onTap: () => void;
}

export function NotificationTile({ notification, onTap }: TileProps) {
  const { title, subtitle, body, ageText, picture, message } = notification;
  // For a clicked message data-unread becomes undefined, which makes React omit the attribute; a
  // plain false would be written out as "false" and still match a selector that tests for its
  // presence.
  return (
    <button
      type="button"
      className={styles.tile}
      data-unread={!message.isClicked || undefined}
      onClick={onTap}
    >
      <span className={styles.texts}>
        <SafeHtml className={styles.title} html={title} allow="inline" />
        <SafeHtml className={styles.subtitle} html={subtitle} allow="inline" />
        <SafeHtml className={styles.body} html={body} allow="inline" />
        <span className={styles.age}>{ageText}</span>
      </span>
      <span className={styles.picture}>
        {picture ? (
          <VemraCustomImage url={picture} width={60} height={60} />
        ) : (
          <img src={commonImages.vemralogo} alt="" width={60} height={60} />
        )}
      </span>
    </button>
  );
}
