import { usePageContext } from '@/core/navigation/navigator/page_context';
import { appModel } from '@/core/state/app_models';
import { Icon } from '@/core/widgets/icon';
import { photoSearchImages } from '@/images/photo_search';
import { stateImages } from '@/images/states';
import styles from './photo_search_tiles.module.css';

/** Above what the shop proposes. */
export function PhotoSearchTiles() {
  const context = usePageContext();
  const take = async (fromCamera: boolean) => {
    const { SearchByImageViewModel } = await import('./photo/search_by_image_view_model');
    await appModel(SearchByImageViewModel).getImage(context, fromCamera);
  };
  return (
    <section className={styles.tiles}>
      <h2>Photo Search</h2>
      <button type="button" onClick={() => void take(true)}>
        <Icon src={stateImages.cameraSearchIcon} height={20} />
        <b>Click Photo</b>
        with camera
      </button>
      <button type="button" onClick={() => void take(false)}>
        <Icon src={photoSearchImages.gallerySearchIcon} height={20} />
        <b>Select Photo</b>
        from screenshots
      </button>
    </section>
  );
}
