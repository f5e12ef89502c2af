import styles from './loader.module.css';

const cells = [0, 1, 2, 1, 2, 3, 2, 3, 4];

/** The loading animation: a grid of squares that bounce one after the other. */
export function Loader() {
  return (
    <span className={styles.loader}>
      {cells.map((step, index) => (
        <i key={index} style={{ animationDelay: `${step * 100}ms` }} />
      ))}
    </span>
  );
}
