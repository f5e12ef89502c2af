import { useLayoutEffect, useMemo, useRef, type ReactNode } from 'react';
import { deviceMetrics } from '@/core/state/device_metrics';
import type { MediaGallery } from '@/shop/product/media_gallery';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { PageIndicator } from '@/core/scrolling/page_indicator';
import { Pager, usePager } from '@/core/scrolling/pager';
import { arrangeMedia, isPicture, isVideo, LYING_CATEGORY } from './arrange_media';
import styles from './product_image.module.css';
import { VideoImage } from './video_image';

interface ProductImageProps {
  media: readonly MediaGallery[] | undefined;
  /** The picture by which the shopper has come here; it is seen until the first one is there. */
  thumbnail?: string;
  rootCategoryId: number;
  /** Off: the page is still on its way in, and shows only what it starts with. */
  isReady: boolean;
  /** Gets the place among the pictures alone, and what shows them all. */
  onPicture: (index: number, gallery: HTMLElement) => void;
  /** What lies over the pictures. */
  children?: ReactNode;
}

/** Whatever the screen: the large pictures of the listings have the same address. */
const PICTURE_WIDTH = 575;
const LYING_RATIO = 1.196969696969697;
/** What stays free of it on a small screen: the bars, and room for the name and the price. */
const BELOW = 64 + 52 + 112;

/** Width to height. */
function galleryRatio(rootCategoryId: number): number {
  if (rootCategoryId === LYING_CATEGORY) return LYING_RATIO;
  const { deviceHeadPad, deviceBottomPad } = deviceMetrics;
  const width = deviceMetrics.deviceWidth || 360;
  const height = deviceMetrics.deviceHeight || 740;
  return width / Math.min(height / 1.46, height - deviceHeadPad - deviceBottomPad - BELOW);
}

/** The pictures of a product to leaf through, and its video. */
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
      <Pager pager={pager} className={styles.pages}>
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
      {children}
    </section>
  );
}

/** Who has swiped on already stays with her picture when the product itself arrives. */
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
