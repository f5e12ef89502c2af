import { screenWidth, VemraCustomImage } from '@/screens/frame/custom_image';
import type { SearchItem } from '../search_item';
import styles from './search_item_picture.module.css';

/** The picture of an item: small and round, or half as wide as the screen. */
export function SearchItemPicture({ item, isRound }: { item: SearchItem; isRound: boolean }) {
  const width = isRound ? 64 : screenWidth(0.5);
  return (
    <span className={isRound ? styles.round : styles.wide}>
      <VemraCustomImage
        url={item.image}
        width={width}
        ratio={isRound ? 1 : width / (width - 50)}
        alignment="top"
      />
    </span>
  );
}
