/*
 * Draws the sheet that offers an app update and reports the shopper's choice through two
 * callbacks. `mayWait` decides whether she can put it off.
 */
import type { PageContext } from '@/core/navigation/page_context';
import { commonImages } from '@/images/common';
import { stay } from '@/core/popups/popup_frame';
import { SheetFrame } from '@/core/popups/sheet_frame';
import styles from './update_sheet.module.css';

/** Offers the update from the store. The caller has to close the sheet. */
export function showUpdateDialog(
  context: PageContext,
  mayWait: boolean,
  onLater: () => void,
  onUpdate: () => void,
): PageContext {
  // Returns the popup's context at once, without waiting for an answer; the caller needs it to
  // close the sheet and to await its end. When the update can't wait, there is no "Later" button
  // and `stay` handles the back button. Otherwise going back calls `onLater`, but without the
  // tracking that would tell it from a tap only if the caller does that itself.
  return context.navigator.showPopup(
    () => (
      <SheetFrame label="App update" limit="screen" onBack={mayWait ? onLater : stay}>
        <div className={styles.update}>
          <div className={styles.offer}>
            <img src={commonImages.vemralogo} alt="" width={60} height={60} />
            <div>
              <h2>Get more with the new update</h2>
              <p>
                We’ve enhanced the app, and added some <br />
                new and exciting features!
              </p>
            </div>
          </div>
          <div className={styles.actions}>
            {mayWait && (
              <button type="button" className={styles.later} onClick={onLater}>
                Later
              </button>
            )}
            <button type="button" className={styles.now} onClick={onUpdate}>
              Update
            </button>
          </div>
        </div>
      </SheetFrame>
    ),
    'app update',
  );
}
