import { isPicture } from '@/shop/product/media_gallery';
import type { ProductData } from '@/shop/product/product_data';
import type { PageContext } from '@/core/navigation/page_context';
import { LYING_CATEGORY } from './arrange_media';

export const UPRIGHT = { width: 317, height: 476 };
export const LYING = { width: 316, height: 264 };

/** Opens the product's pictures on the whole screen, beginning with the one that was tapped. */
export async function openZoomImage(
  context: PageContext,
  product: ProductData | undefined,
  index: number,
  gallery: HTMLElement,
): Promise<void> {
  const urls = (product?.mediaGallery ?? []).filter(isPicture).map(({ url = '' }) => url);
  const size = product?.rootCategoryId === LYING_CATEGORY ? LYING : UPRIGHT;
  await openZoom(context, urls, index, gallery, size);
}

/**
 * Opens pictures on the whole screen. The zoom grows out of the tapped picture in `gallery`, which
 * is found by its address.
 */
export async function openZoom(
  context: PageContext,
  urls: readonly string[],
  index: number,
  gallery: HTMLElement,
  size: { width: number; height: number },
): Promise<void> {
  const images = new Map(
    Array.from(gallery.querySelectorAll<HTMLImageElement>('[data-picture] img:last-child')).map(
      (image) => [image.closest<HTMLElement>('[data-picture]')!.dataset.picture, image],
    ),
  );
  const pictures = urls.map((url) => ({ url, element: images.get(url) }));
  if (pictures.length === 0) return;
  const { ProductZoom } = await import('./product_zoom');
  if (!context.mounted) return;
  context.navigator.showPopup(
    () => <ProductZoom pictures={pictures} index={index} {...size} />,
    'ProductZoom',
  );
}
