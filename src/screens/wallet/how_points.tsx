import styles from './how_points.module.css';

interface HowPointsProps {
  step: number;
  title: string;
  text: string;
}

/** One step of the explanation of loyalty points. */
export function HowPoints({ step, title, text }: HowPointsProps) {
  return (
    <div className={styles.step}>
      <span className={styles.number}>{step}</span>
      <h3>{title}</h3>
      <p>{text}</p>
    </div>
  );
}
