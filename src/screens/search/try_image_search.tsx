/*
 * Offers a search by photo as a way out of a text search, and leaves the search itself to `onTap`.
 */
import { Icon } from '@/core/widgets/icon';
import { stateImages } from '@/images/states';
import { deployment } from '@/platform/deployment';
import { track } from '@/shop/tracking/track';
import styles from './try_image_search.module.css';

export function TryImageSearch({ onTap }: { onTap: () => void }) {
  // Without a key for photo search in the deployment there is no button at all.
  if (!deployment.visualSearchPhotoKey) return null;
  const search = () => {
    track('Try Image Search Instead', 'Search Page', 'Image Search');
    onTap();
  };
  return (
    <button type="button" className={styles.button} onClick={search}>
      <Icon src={stateImages.cameraSearchIcon} height={20} tint="var(--accent)" />
      Try Image Search Instead
    </button>
  );
}
