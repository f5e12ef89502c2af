/*
 * Draws a square icon; `data-wished` is absent, not "false", when the product isn't wished.
 */
import styles from './fav_icon.module.css';

interface FavIcocProps {
  isWished: boolean;
  height: number;
}

export function FavIcoc({ isWished, height }: FavIcocProps) {
  return (
    <i
      className={styles.hearts}
      data-wished={isWished || undefined}
      style={{ width: height, height }}
    />
  );
}
