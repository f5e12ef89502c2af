import { Icon } from '@/core/widgets/icon';
import { commonImages } from '@/images/common';
import styles from './fav_icon.module.css';

interface FavIcocProps {
  isWished: boolean;
  height: number;
}

/** Both hearts are there from the start, so that the other one shows within a frame. */
export function FavIcoc({ isWished, height }: FavIcocProps) {
  return (
    <span className={styles.hearts} data-wished={isWished || undefined}>
      <Icon src={commonImages.heartStatic} height={height} />
      <Icon src={commonImages.heartActive} height={height} />
    </span>
  );
}
