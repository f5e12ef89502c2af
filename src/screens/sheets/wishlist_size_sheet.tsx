import { useState } from 'react';
import { priceTag } from '@/shop/country/money';
import { ModelList } from '@/shop/product/model_list';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { SizeList } from '@/shop/product/sizes/size_list';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { BagCount } from '@/shop/shopper/bag_count';
import { useModel } from '@/core/state/use_model';
import { canCompare } from '@/shop/product/sizes/sizes';
import { customSnackBar } from '@/core/popups/toast';
import { CustomizeChip } from '@/screens/frame/customize_chip';
import { Icon } from '@/core/widgets/icon';
import { SizeChip, SizeChips } from '@/screens/frame/size_chips';
import { SizeGuideLink } from '@/screens/frame/size_guide_link';
import { shellImages } from '@/images/shell';
import { vemraCommon } from './custom_bottom_sheet';
import styles from './wishlist_size_sheet.module.css';

/**
 * Asks for the size in which a product of the wishlist is moved to the bag. The sheet is closed
 * before `moveToBag` is called with the product in that size, as a line of the bag.
 */
export function vemraWishlistSizeBottomSheet(
  context: PageContext,
  product: ModelList,
  moveToBag: MoveToBag,
): Promise<void> {
  const body = <WishlistSizeSheet product={product} moveToBag={moveToBag} />;
  return vemraCommon(context, body, 'SELECT SIZE');
}

interface WishlistSizeSheetProps {
  product: ModelList;
  moveToBag: MoveToBag;
}

/** `isInBag` is true if another page has already put the product into the bag. */
export type MoveToBag = (line: ModelList, isInBag?: boolean) => void;

/** Sizes that are already in the bag can be chosen too, and are marked. */
export function WishlistSizeSheet({ product, moveToBag }: WishlistSizeSheetProps) {
  const sheet = usePageContext();
  const [sizes] = useState(() => product.sizes ?? { selectedIndex: 0 });
  const [chosen, setChosen] = useState(() => SizeList.chosen(sizes));
  const [isShaking, setShaking] = useState(false);
  useModel(BagCount.cartBagItems);
  const isInBag = ({ id }: ProductSize) => BagCount.checkInBagProdSize(product.id, id);

  const choose = (size: ProductSize) => {
    SizeList.choose(sizes, size);
    setChosen(size);
  };
  const add = () => {
    if (!chosen) setShaking(true);
    else if (isInBag(chosen)) customSnackBar('Item Already Exist in your Bag');
    else {
      sheet.close();
      moveToBag(bagLine(product, chosen));
    }
  };

  const comeBack = (sizeId: number, wasBought: boolean) => {
    const size = sizes.list?.find(({ id }) => id === sizeId);
    if (size) choose(size);
    if (!wasBought) return;
    sheet.close();
    moveToBag(product, true);
  };
  const data = { ...product.toProductDetailModel().data!, url: product.url };
  const guide = () => ({ product: data, sizeId: chosen?.id });

  // A size shows its price only if it differs from the one that is selected.
  const expected = (chosen ?? sizes.list?.[0])?.displayYouPay;
  return (
    <>
      {canCompare(sizes.list) && (
        <div className={styles.guide}>
          <SizeGuideLink guide={guide} onChosen={comeBack} />
        </div>
      )}
      <SizeChips isShaking={isShaking} onRest={() => setShaking(false)}>
        {sizes.list?.map((size) => (
          <SizeChip
            key={size.id}
            size={size}
            isSelected={size === chosen}
            isInBag={isInBag(size)}
            price={size.displayYouPay === expected ? undefined : priceTag(size.displayYouPay)}
            onTap={() => choose(size)}
          />
        ))}
        <CustomizeChip product={data} onChosen={comeBack} />
      </SizeChips>
      <button type="button" className={styles.add} onClick={add}>
        <Icon src={shellImages.bag} height={18} tint="var(--white)" />
        ADD TO BAG
      </button>
    </>
  );
}

const bagLine = (product: ModelList, { id, name }: ProductSize): ModelList =>
  new ModelList({ ...product, sizeId: id, sizeName: name, quantity: 1, parentId: 0 });
