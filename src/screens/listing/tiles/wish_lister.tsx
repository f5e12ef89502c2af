import type { ModelList } from '@/shop/product/model_list';
import { FavIcoc } from './fav_icon';
import { useWish } from './use_wish';
import styles from './wish_lister.module.css';

interface WishListerProps {
  product: ModelList;
  /** Called when the shop has added the product to the wishlist, or removed it. */
  onChanged: (added: boolean) => void;
  height?: number;
}

/** The heart of a product: a tap puts it on the wishlist, another takes it off. */
export function WishLister({ product: { id, name }, onChanged, height = 21 }: WishListerProps) {
  const { isWished, tap } = useWish(id, onChanged);
  if (id === undefined) return null;
  return (
    <button
      type="button"
      className={styles.heart}
      aria-label={`Wishlist: ${name ?? 'this product'}`}
      aria-pressed={isWished}
      onClick={tap}
    >
      <FavIcoc isWished={isWished} height={height} />
    </button>
  );
}
