import { LYING_CATEGORY } from '../gallery/arrange_media';

/** How the shopper is asked for a size, by how far she has scrolled away from them. */
export function showPopupOrNOt(
  rootCategoryId: number | undefined,
  offset: number,
): 'scroll' | 'shake' | 'popup' {
  if (rootCategoryId === LYING_CATEGORY) return offset > 550 ? 'popup' : 'shake';
  if (offset === 0) return 'scroll';
  return offset < 840 ? 'shake' : 'popup';
}
