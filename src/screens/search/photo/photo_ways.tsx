import { Icon } from '@/core/widgets/icon';
import { photoSearchImages } from '@/images/photo_search';
import { stateImages } from '@/images/states';
import styles from './photo_ways.module.css';

interface PhotoWaysProps {
  onChoose: (fromCamera: boolean) => void;
  /** Two texts for the button: its label, and an explanation. */
  camera?: [string, string];
  gallery?: [string, string];
}

/** The buttons to take or choose a photo. The element around them sets their size and frame. */
export function PhotoWays({
  onChoose,
  camera = ['Click Photo', 'with camera'],
  gallery = ['Select Photo', 'from screenshots'],
}: PhotoWaysProps) {
  return (
    <>
      <button type="button" className={styles.way} onClick={() => onChoose(true)}>
        <Icon src={stateImages.cameraSearchIcon} height={22} />
        <b>{camera[0]}</b>
        {camera[1]}
      </button>
      <button type="button" className={styles.way} onClick={() => onChoose(false)}>
        <Icon src={photoSearchImages.gallerySearchIcon} height={22} />
        <b>{gallery[0]}</b>
        {gallery[1]}
      </button>
    </>
  );
}
