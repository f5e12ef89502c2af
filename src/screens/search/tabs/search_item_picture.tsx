import { screenWidth, VemraCustomImage } from '@/screens/frame/custom_image';
import { Icon } from '@/core/widgets/icon';
import { shellImages } from '@/images/shell';
import type { SearchItem } from '../search_item';
import styles from './search_item_picture.module.css';

/**
 * The picture of an item, or else the shop's logo: small and round, or half as wide as the screen.
 */
export function SearchItemPicture({ item, isRound }: { item: SearchItem; isRound: boolean }) {
  const width = isRound ? 64 : screenWidth(0.5);
  const ratio = isRound ? 1 : width / (width - 50);
  return (
    <span className={isRound ? styles.round : styles.wide}>
      {item.image ? (
        <VemraCustomImage url={item.image} width={width} ratio={ratio} alignment="top" />
      ) : (
        <span className={styles.logo} style={{ aspectRatio: ratio }}>
          <Icon src={shellImages.splashVemraLogo} width="70%" />
        </span>
      )}
    </span>
  );
}
