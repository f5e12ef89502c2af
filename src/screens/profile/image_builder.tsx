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

/** Categories whose products lie in the middle of a picture. People are cut off at the bottom. */
const centred = [4, 5, 197];

/** A small picture of a product that the shopper has ordered, wished for or viewed. */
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
