import { BRAND } from '@/shop/config/brand';
import { toTitleCase } from '@/core/utils/texts';

const spaced = (slug: string) => toTitleCase(slug.replaceAll('-', ' '));

/** The title of a listing, made from its path. */
export function getTitle(path: string): string {
  if (path.includes('/color/')) return spaced(path.replaceAll('/color/', ''));
  if (path.includes('/occasion/')) return occasionTitle(path.replace('/occasion/', ''));
  if (path.includes('/price/')) return spaced(path.replace('/price/', ''));
  return BRAND;
}

/**
 * "women-wedding-guest-wear" begins with the people it is for, and becomes "Women's Wedding Guest
 * Wear".
 */
function occasionTitle(slug: string): string {
  const [who, ...rest] = slug.split('-');
  return rest.length === 3 ? `${toTitleCase(who!)}'s ${toTitleCase(rest.join(' '))}` : spaced(slug);
}
