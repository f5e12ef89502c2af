import PhotoSwipe, { type PhotoSwipeOptions, type SlideData } from 'photoswipe';
import { wholeUrl } from '@/screens/frame/custom_image';

export interface ZoomPicture {
  url: string;
  /** The picture on the page, out of which the zoom grows and back into which it shrinks. */
  element?: HTMLImageElement;
}

/**
 * The real size of a picture isn't known before it loads. Only its shape matters, because zoom
 * levels depend on the screen.
 */
const HEIGHT = 3000;
const USUAL_RATIO = 2 / 3;

const sizeOf = (image?: HTMLImageElement | null) => {
  const ratio = image?.naturalWidth ? image.naturalWidth / image.naturalHeight : USUAL_RATIO;
  return { width: Math.round(ratio * HEIGHT), height: HEIGHT };
};

/** What she sees on the page: until the large picture has loaded, the small one that stands for it. */
const seenOf = (picture?: HTMLImageElement) =>
  picture?.naturalWidth ? picture : (picture?.previousElementSibling as HTMLImageElement | null);

function slideOf({ url, element }: ZoomPicture): SlideData {
  const seen = seenOf(element);
  return {
    src: wholeUrl(url),
    msrc: seen?.naturalWidth ? seen.currentSrc : undefined,
    ...sizeOf(seen),
    element,
    thumbCropped: true,
  };
}

const options: PhotoSwipeOptions = {
  bgOpacity: 1,
  loop: false,
  showHideAnimationType: 'zoom',
  secondaryZoomLevel: ({ fit, fill }) => Math.max(fill, 2 * fit),
  maxZoomLevel: ({ fit, fill }) => Math.max(2 * fill, 3 * fit),
  tapAction: () => undefined,
  thumbSelector: 'img',
  // The app's navigator holds the focus, and the app draws its own buttons.
  trapFocus: false,
  returnFocus: false,
  arrowPrev: false,
  arrowNext: false,
  close: false,
  zoom: false,
  counter: false,
};

/** Shows the pictures in `layer`, where they can be zoomed and swiped. */
export function openViewer(
  layer: HTMLElement,
  pictures: readonly ZoomPicture[],
  index: number,
): PhotoSwipe {
  const dataSource = pictures.map(slideOf);
  const viewer = new PhotoSwipe({ ...options, dataSource, index, appendToEl: layer });
  viewer.on('loadComplete', ({ slide, content }) => {
    if (!(content.element instanceof HTMLImageElement)) return;
    const size = sizeOf(content.element);
    if (Math.abs(size.width - content.width) < 2) return;
    Object.assign(content, size);
    Object.assign(content.data, size);
    if (slide) Object.assign(slide, size).resize();
  });
  viewer.addFilter('thumbBounds', (bounds, _, shown) => {
    // Only the picture that was tapped can shrink back to its place on the page.
    if (shown !== index || !bounds?.innerRect) return undefined as never;
    const { y, innerRect } = bounds;
    // The page cuts off its pictures only at the bottom.
    return { ...bounds, y: y - innerRect.y, innerRect: { ...innerRect, y: 0 } };
  });
  viewer.init();
  // `layer` already is a dialog with a name for screen readers.
  viewer.element!.removeAttribute('role');
  return viewer;
}
