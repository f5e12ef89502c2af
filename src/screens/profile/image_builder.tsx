import { CustomImage } from '@/screens/frame/custom_image';
import { checkoutImages } from '@/images/checkout';
import styles from './image_builder.module.css';

interface ImageBuilderProps {
  url?: string;
  categoryId?: number;
  isGiftCard?: boolean;
  width?: number;
  ratio?: number;
}

/** What lies in the middle of its picture; people are cut from below. */
const centred = [4, 5, 197];

/** Something of the shopper's, seen through a small window. */
export function ImageBuilder({
  url,
  categoryId = 0,
  isGiftCard = false,
  width = 120,
  ratio = 1,
}: ImageBuilderProps) {
  const alignment = centred.includes(categoryId) ? 'center' : 'top';
  return (
    <span className={styles.picture} style={{ aspectRatio: ratio }}>
      {isGiftCard ? (
        <img src={checkoutImages.giftCard} alt="" />
      ) : (
        <CustomImage url={url} width={width} ratio={ratio} alignment={alignment} />
      )}
    </span>
  );
}
