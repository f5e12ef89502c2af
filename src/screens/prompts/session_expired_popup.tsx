/*
 * Tells the shopper that the session has ended, and lets her close the popup or go to the sign-in
 * page. The popup closes itself through its own page context.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { SingInPage } from '@/shop/navigation/pages';
import { getRoutePushTo } from '@/shop/navigation/router';
import { ProfileButton } from '@/core/widgets/buttons';
import { DialogFrame } from '@/core/popups/dialog_frame';
import styles from './session_expired_popup.module.css';

/**
 * HTML folds a line break into a space, so the two lines depend on the `text` style keeping white
 * space.
 */
const TEXT = 'Your session has expired.\nPlease login again.';

export function SessionExpiredPopup() {
  const popup = usePageContext();
  return (
    <DialogFrame label="Session expired" closeOutside className={styles.popup}>
      <p className={styles.text}>{TEXT}</p>
      <div className={styles.buttons}>
        <ProfileButton label="Close" kind="dark" onTap={() => popup.close()} />
        <ProfileButton label="Sign in" onTap={() => getRoutePushTo(SingInPage())} />
      </div>
    </DialogFrame>
  );
}
