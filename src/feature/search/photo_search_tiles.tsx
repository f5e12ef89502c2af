import { usePageContext } from '@/core/navigation/navigator/page_context';
import { PhotoSearchPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { Icon } from '@/core/widgets/icon';
import { photoSearchImages } from '@/images/photo_search';
import { stateImages } from '@/images/states';
import styles from './photo_search_tiles.module.css';

/** Above what the shop proposes. */
export function PhotoSearchTiles() {
  const context = usePageContext();
  const open = () => void routePushTo(context, PhotoSearchPage());
  return (
    <section className={styles.tiles}>
      <h2>Photo Search</h2>
      <button type="button" onClick={open}>
        <Icon src={stateImages.cameraSearchIcon} height={20} />
        <b>Click Photo</b>
        with camera
      </button>
      <button type="button" onClick={open}>
        <Icon src={photoSearchImages.gallerySearchIcon} height={20} />
        <b>Select Photo</b>
        from screenshots
      </button>
    </section>
  );
}
