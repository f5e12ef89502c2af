/*
 * Shows the photos of a return as a strip of tiles, with one more tile for adding as long as there
 * is room. The list itself belongs to ReturnPhotos: taps call its methods, and its notifications
 * bring the new list back here. A guideline with the rules for photos opens in a sheet.
 */
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { openSheet } from '@/screens/sheets/open_sheet';
import { BulletPoints } from '@/screens/frame/bullet_points';
import { RequestSection } from '../request/request_section';
import type { ReturnPhotos } from './return_photos';
import styles from './upload_image.module.css';

interface UploadImageProps {
  /**
   * Owned by the return's controller, which also disposes of it, so this component must not.
   */
  photos: ReturnPhotos;
  /** For this reason the shop only takes a piece back with photos. */
  isNeeded: boolean;
}

/** Photos of what is wrong with the piece. */
export function UploadImage({ photos, isNeeded }: UploadImageProps) {
  const context = usePageContext();
  // Subscribes to the photos, so the strip follows each photo that is added or removed.
  const { images, hasRoom } = useModel(photos);
  const guide = () =>
    openSheet(context, (sheets) =>
      sheets.vemraCommon(context, <Guideline />, 'Guideline', { isDismissable: true }),
    );
  // The `|| undefined` drops data-wide altogether once there is a photo, since React would write a
  // false as the text "false". The object URL serves as key because it stays with its photo, while
  // the index shifts: after photo 1 is removed, the former photo 2 is labelled "Your photo 1".
  return (
    <RequestSection
      section="photos"
      title={`Upload product images ${isNeeded ? '*' : ''}`}
      note="Capture photos of the item with visible issue/defects. Wait for photos to upload."
    >
      <button type="button" className={styles.guideline} onClick={() => void guide()}>
        Guideline
      </button>
      <ul className={styles.strip}>
        {hasRoom && (
          <li className={styles.tile} data-wide={images.length === 0 || undefined}>
            <button
              type="button"
              aria-label="Add Images"
              onClick={() => void photos.selectImages(context)}
            >
              {images.length === 0 ? <AddTextImage /> : <b className={styles.plus}>+</b>}
            </button>
          </li>
        )}
        {images.map((image, index) => (
          <li key={image.url} className={styles.photo}>
            <img src={image.url} alt={`Your photo ${index + 1}`} />
            <button
              type="button"
              aria-label={`Remove photo ${index + 1}`}
              onClick={() => photos.removeImage(image)}
            >
              <span>Remove</span>
            </button>
          </li>
        ))}
      </ul>
    </RequestSection>
  );
}

function AddTextImage() {
  return (
    <>
      <b className={styles.add}>Add Images</b>
      <small>Accepts .jp, .jpeg and .png formats only</small>
    </>
  );
}

/**
 * The limit of 3 repeats MOST_PHOTOS in ReturnPhotos, so the two have to change together. Each
 * text is also its own React key and must stay unique.
 */
const guidelines = [
  'Upload at least 1 and up to 3 photos for the item.',
  'Total size of photos should not exceed 20MB',
  'Upload .jp, .jpeg and .png formats only',
  'Ensure the full item and any damage or defect is clearly visible',
];

function Guideline() {
  return (
    <div className={styles.guidelines}>
      {guidelines.map((text) => (
        <BulletPoints key={text} text={text} />
      ))}
    </div>
  );
}
