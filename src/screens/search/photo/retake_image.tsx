/*
 * Opens a small menu over the results page to take or choose another photo, and passes the choice
 * to the view model that the page shows.
 */
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { Icon } from '@/core/widgets/icon';
import { DialogFrame } from '@/core/popups/dialog_frame';
import { photoSearchImages } from '@/images/photo_search';
import { PhotoWays } from './photo_ways';
import styles from './retake_image.module.css';
import { SearchByImageViewModel } from './search_by_image_view_model';

/** A button to search by another photo. */
export function RetakeImage() {
  const context = usePageContext();
  // The menu gets the context of the page, because its own ends when it closes, before the photo
  // is chosen.
  const open = () =>
    void context.navigator.showPopup(() => <PopupMenuButton page={context} />, 'retake photo');
  return (
    <button type="button" className={styles.retake} onClick={open}>
      <Icon src={photoSearchImages.retakeIcon} height={20} />
      Retake Photo
    </button>
  );
}

function PopupMenuButton({ page }: { page: PageContext }) {
  const menu = usePageContext();
  const choose = (fromCamera: boolean) => {
    // Closed first, so that the menu doesn't lie over the permission help or the new results.
    menu.close();
    // With `retake` the new results replace the old ones on this page, and no second page is
    // pushed.
    void appModel(SearchByImageViewModel).getImage(page, fromCamera, { retake: true });
  };
  return (
    <DialogFrame label="Retake Photo" closeOutside className={styles.menu}>
      <PhotoWays onChoose={choose} />
    </DialogFrame>
  );
}
