import { useLayoutEffect, useMemo, useRef, type ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import { isPicture, isVideo, type MediaGallery } from '@/shop/product/media_gallery';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { PageIndicator } from '@/core/scrolling/page_indicator';
import { Pager, usePager } from '@/core/scrolling/pager';
import { arrangeMedia, LYING_CATEGORY } from './arrange_media';
import styles from './product_image.module.css';
import { VideoImage } from './video_image';

interface ProductImageProps {
  media: readonly MediaGallery[] | undefined;
  /** The picture of the tapped product card, shown until the first large one has loaded. */
  thumbnail?: string;
  rootCategoryId: number;
  /** False while the page is still sliding in; it then only shows the first picture. */
  isReady: boolean;
  /** Called with the picture's index, not counting the video, and the element with all pictures. */
  onPicture: (index: number, gallery: HTMLElement) => void;
  /** Drawn over the pictures. */
  children?: ReactNode;
}

/**
 * The same on every screen, so that a picture has the same address as in the listings and is
 * already on the phone.
 */
const PICTURE_WIDTH = 575;
const LYING_RATIO = 1.196969696969697;
/** In pixels: the room below the gallery on a small screen, for bars, name and price. */
const BELOW = 64 + 52 + 112;
/** In pixels: lower than this, the gallery would have no room for its buttons. */
const LOWEST = 300;

/** The gallery's width divided by its height. */
function galleryRatio(rootCategoryId: number): number {
  if (rootCategoryId === LYING_CATEGORY) return LYING_RATIO;
  const { deviceHeadPad, deviceBottomPad } = deviceMetrics;
  const width = deviceMetrics.deviceWidth || 360;
  const height = deviceMetrics.deviceHeight || 740;
  const room = height - deviceHeadPad - deviceBottomPad - BELOW;
  return width / Math.max(LOWEST, Math.min(height / 1.46, room));
}

/** The product's pictures and its video, to swipe through. */
export function ProductImage(props: ProductImageProps) {
  const { media, thumbnail, rootCategoryId, isReady, onPicture, children } = props;
  const pager = usePager();
  const items = useMemo(() => arrangeMedia(media), [media]);
  useSameItem(pager, items);
  const ratio = galleryRatio(rootCategoryId);
  const pictures = items.filter(isPicture);
  const video = items.findIndex(isVideo);
  const known: MediaGallery[] = thumbnail ? [{ url: thumbnail, mediaType: 'image' }] : [];
  const shown = items.length > 0 ? items : known;
  return (
    <section className={styles.gallery} aria-label="Pictures" style={{ aspectRatio: ratio }}>
      <Pager pager={pager} className={styles.pages} over={children}>
        {shown.slice(0, isReady ? shown.length : 1).map((item, index) => {
          const standIn = index === 0 ? thumbnail : undefined;
          return isVideo(item) && isReady ? (
            <div key={item.url}>
              <VideoImage
                item={item}
                index={index}
                currentPage={pager.currentPage}
                picture={standIn}
                ratio={ratio}
              />
            </div>
          ) : (
            <button
              key={index === 0 ? 'first' : item.url}
              type="button"
              aria-label={`Picture ${index + 1}`}
              data-picture={item.url}
              onClick={() => onPicture(Math.max(0, pictures.indexOf(item)), pager.view.current!)}
            >
              <VemraCustomImage
                url={isVideo(item) ? (standIn ?? item.videoThumbnail) : item.url}
                placeholderUrl={standIn}
                width={PICTURE_WIDTH}
                density={2}
                ratio={ratio}
                alignment="top"
                eager={index < 2}
              />
            </button>
          );
        })}
      </Pager>
      {items.length > 1 && (
        <div className={styles.dots}>
          <PageIndicator
            currentPage={pager.currentPage}
            totalPages={items.length}
            selectedColor="var(--accent)"
            dotSize={6}
            videoIndex={video < 0 ? undefined : video}
          />
        </div>
      )}
    </section>
  );
}

/** Keeps the picture that the shopper has swiped to when the full list of pictures arrives. */
function useSameItem(pager: ReturnType<typeof usePager>, items: readonly MediaGallery[]): void {
  const before = useRef(items);
  useLayoutEffect(() => {
    const page = pager.currentPage.value;
    const url = before.current[page]?.url;
    before.current = items;
    const now = items.findIndex((item) => item.url === url);
    if (page > 0 && now >= 0 && now !== page) pager.jumpTo(now);
  }, [pager, items]);
}
