import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { SheetFrame } from '@/core/popups/sheet_frame';
import { PhotoWays } from './photo_ways';
import { SearchByImageViewModel } from './search_by_image_view_model';
import styles from './select_photo.module.css';

/**
 * Asks whether to take or choose a photo. The sheet stays open below the page with the result, for
 * the next photo.
 */
export function openBottomSheet(context: PageContext): void {
  context.navigator.showPopup(() => <SelectPhoto />, 'select photo');
}

function SelectPhoto() {
  const sheet = usePageContext();
  const take = (fromCamera: boolean) =>
    void appModel(SearchByImageViewModel).getImage(sheet, fromCamera);
  return (
    <SheetFrame label="Select photo" closeOutside closeByDrag>
      <div className={styles.sheet}>
        <h2>SELECT PHOTO</h2>
        <PhotoWays
          camera={['Camera', 'Take a picture']}
          gallery={['Gallery', 'Choose an existing photo']}
          onChoose={take}
        />
      </div>
    </SheetFrame>
  );
}
