import type { ProductData } from '@/core/models/product/product_data';
import type { PageContext } from '@/core/navigation/navigator/page_context';
import { isPicture, LYING_CATEGORY } from '../../data/arrange_media';

const UPRIGHT = { width: 317, height: 476 };
const LYING = { width: 316, height: 264 };

/** Lets the shopper look closely; the zoom grows out of the picture that she has tapped. */
export async function openZoomImage(
  context: PageContext,
  product: ProductData | undefined,
  index: number,
  gallery: HTMLElement,
): Promise<void> {
  const images = new Map(
    Array.from(gallery.querySelectorAll<HTMLImageElement>('[data-picture] img:last-child')).map(
      (image) => [image.closest<HTMLElement>('[data-picture]')!.dataset.picture, image],
    ),
  );
  const pictures = (product?.mediaGallery ?? [])
    .filter(isPicture)
    .map(({ url = '' }) => ({ url, element: images.get(url) }));
  if (pictures.length === 0) return;
  const size = product?.rootCategoryId === LYING_CATEGORY ? LYING : UPRIGHT;
  const { ProductZoom } = await import('../zoom/product_zoom');
  if (!context.mounted) return;
  context.navigator.showPopup(
    () => <ProductZoom pictures={pictures} index={index} {...size} />,
    'ProductZoom',
  );
}
