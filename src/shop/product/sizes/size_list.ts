import { list, type Json } from '@/core/utils/json_record';
import { ProductSize } from './product_size';

const sizes = list('sizes', ProductSize);

/** The sizes of a product card and the one that was chosen on the wishlist's size sheet. */
export interface SizeList {
  list?: ProductSize[];
  selectedIndex: number;
}

export const SizeList = {
  fromJson: (json: Json | undefined): SizeList => ({
    list: sizes.read(json, {}),
    selectedIndex: 0,
  }),
  toJson: ({ list }: SizeList) => sizes.write(list),

  chosen: ({ list }: SizeList): ProductSize | undefined =>
    list?.findLast(({ isSelectedSize }) => isSelectedSize),

  /** Stores the choice with the product, so that other pages show it, too. */
  choose(sizes: SizeList, chosen: ProductSize): void {
    for (const size of sizes.list ?? []) size.isSelectedSize = size === chosen;
    sizes.selectedIndex = sizes.list?.indexOf(chosen) ?? 0;
  },
};
