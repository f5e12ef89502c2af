/*
 * Shows a dialog about a missing permission, with a film and a button that opens the app's
 * settings. The dialog is a popup of the navigator and closes through its own page context. The
 * film appears in it once the browser reports that it can play.
 */
import { useState } from 'react';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { ProfileButton } from '@/core/widgets/buttons';
import { openAppSettings } from '@/platform/app_settings';
import { deployment } from '@/platform/deployment';
import { DialogFrame } from '@/core/popups/dialog_frame';
import styles from './permission_help.module.css';

/** Explains that the app has no permission for photos, and leads to the phone's settings. */
export function noPermissionGallery(context: PageContext): void {
  context.navigator.showPopup(() => <VideoPop />, 'dialog');
}

/**
 * Okay closes the dialog, while Settings opens the settings without closing it.
 */
function VideoPop() {
  const popup = usePageContext();
  return (
    <DialogFrame label="Permission needed" closeOutside className={styles.dialog}>
      <p>
        You need to give permission to access camera &amp; media (photos, videos &amp; audio) to use
        this feature
      </p>
      <HelpVideo />
      <div className={styles.buttons}>
        <ProfileButton label="Okay" kind="dark" onTap={() => popup.close()} />
        <ProfileButton label="Settings" onTap={() => void openAppSettings()} />
      </div>
    </DialogFrame>
  );
}

/** The film takes no room on the page until it can be played. */
function HelpVideo() {
  // The video is rendered even while hidden, because its own event is what reveals it; a film that
  // can't be loaded stays hidden.
  const [canPlay, setCanPlay] = useState(false);
  return (
    <video
      className={styles.video}
      hidden={!canPlay}
      src={deployment.permissionFilm}
      autoPlay
      loop
      muted
      playsInline
      disablePictureInPicture
      onCanPlay={() => setCanPlay(true)}
    />
  );
}
