/*
 * Draws the bag's wishlist row, a heart icon with its label, using the shared `BagRow`.
 */
import { commonImages } from '@/images/common';
import { BagRow } from './bag_row';

export function AddFromWishlist() {
  return (
    <BagRow
      icon={commonImages.heartStatic}
      label="Add items from Wishlist"
      onTap={() => undefined}
    />
  );
}
