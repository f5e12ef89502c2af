import { LYING_CATEGORY } from '../gallery/arrange_media';

/** How to ask for a size, by how far the shopper has scrolled away from the sizes on the page. */
export function showPopupOrNOt(
  rootCategoryId: number | undefined,
  offset: number,
): 'scroll' | 'shake' | 'popup' {
  if (rootCategoryId === LYING_CATEGORY) return offset > 550 ? 'popup' : 'shake';
  if (offset === 0) return 'scroll';
  return offset < 840 ? 'shake' : 'popup';
}
