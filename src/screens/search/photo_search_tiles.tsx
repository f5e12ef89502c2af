/*
 * Offers the camera and the gallery for a photo search if the deployment has a key for it, and
 * passes the choice to the view model, which is imported on tap.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { deployment } from '@/platform/deployment';
import { PhotoWays } from './photo/photo_ways';
import styles from './photo_search_tiles.module.css';

/** The buttons to search by photo, above the shop's suggestions. */
export function PhotoSearchTiles() {
  const context = usePageContext();
  const take = async (fromCamera: boolean) => {
    const { SearchByImageViewModel } = await import('./photo/search_by_image_view_model');
    await appModel(SearchByImageViewModel).getImage(context, fromCamera);
  };
  // Stands below the hook, because React needs the same hooks on each render.
  if (!deployment.visualSearchPhotoKey) return null;
  return (
    <section className={styles.tiles}>
      <h2>Photo Search</h2>
      <PhotoWays onChoose={(fromCamera) => void take(fromCamera)} />
    </section>
  );
}
