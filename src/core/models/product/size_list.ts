import { asList, type Json } from '@/core/models/json_record';
import { ProductSize } from './product_size';

/** The sizes of a product card and the one that was chosen on the wishlist's size sheet. */
export interface SizeList {
  list?: ProductSize[];
  selectedIndex: number;
}

export const SizeList = {
  fromJson: (json: Json | undefined): SizeList => ({
    list:
      json === undefined || json === null
        ? undefined
        : asList(json, 'sizes').map((size) => ProductSize.fromJson(size)),
    selectedIndex: 0,
  }),
  toJson: ({ list }: SizeList): Json => list?.map((size) => ProductSize.toJson(size)) ?? null,
};

export const selectedSize = ({ list, selectedIndex }: SizeList): ProductSize | undefined =>
  list?.[selectedIndex];
