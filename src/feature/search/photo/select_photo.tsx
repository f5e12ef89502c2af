import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { appModel } from '@/core/state/app_models';
import { Icon } from '@/core/widgets/icon';
import { SheetFrame } from '@/core/widgets/popups/sheet_frame';
import { photoSearchImages } from '@/images/photo_search';
import { stateImages } from '@/images/states';
import { SearchByImageViewModel } from './search_by_image_view_model';
import styles from './select_photo.module.css';

/** Asks where the photo comes from. It stays below what it opens, for the next photo. */
export function openBottomSheet(context: PageContext): void {
  context.navigator.showPopup(() => <SelectPhoto />, 'select photo');
}

function SelectPhoto() {
  const sheet = usePageContext();
  const take = (fromCamera: boolean) => () =>
    void appModel(SearchByImageViewModel).getImage(sheet, fromCamera);
  return (
    <SheetFrame label="Select photo" closeOutside closeByDrag>
      <div className={styles.sheet}>
        <h2>SELECT PHOTO</h2>
        <button type="button" onClick={take(true)}>
          <Icon src={stateImages.cameraSearchIcon} height={24} />
          <b>Camera</b>
          Take a picture
        </button>
        <button type="button" onClick={take(false)}>
          <Icon src={photoSearchImages.gallerySearchIcon} height={24} />
          <b>Gallery</b>
          Choose an existing photo
        </button>
      </div>
    </SheetFrame>
  );
}
