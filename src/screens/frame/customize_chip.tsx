import { useEffect } from 'react';
import type { ProductData } from '@/shop/product/product_data';
import { usePageContext } from '@/core/navigation/page_context';
import { CustomizePage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { whenIdle } from '@/core/utils/idle';
import styles from './size_chips.module.css';

interface CustomizeChipProps {
  product: ProductData;
  onTap?: () => void;
  /** Called with the size that the piece is to be made from. */
  onChosen: (sizeId: number, isInBag: boolean) => void;
}

/** A chip beside the sizes, for shoppers whom none of them fits: has the piece made to measure. */
export function CustomizeChip({ product, onTap, onChosen }: CustomizeChipProps) {
  const context = usePageContext();
  const { customizable } = product;
  useEffect(() => {
    if (customizable) whenIdle(() => CustomizePage.kind.preload());
  }, [customizable]);
  if (!customizable) return null;
  const open = async () => {
    onTap?.();
    const result = await routePushTo(context, CustomizePage({ product }));
    if (result?.sizeId) onChosen(result.sizeId, result.isInBag ?? false);
  };
  return (
    <button type="button" className={styles.chip} onClick={() => void open()}>
      <span className={styles.name}>CUSTOMIZE</span>
    </button>
  );
}
