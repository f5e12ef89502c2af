import styles from './fav_icon.module.css';

interface FavIcocProps {
  isWished: boolean;
  height: number;
}

/** Both hearts are in the page and one is hidden, so that a tap shows the other one at once. */
export function FavIcoc({ isWished, height }: FavIcocProps) {
  return (
    <i
      className={styles.hearts}
      data-wished={isWished || undefined}
      style={{ width: height, height }}
    />
  );
}
