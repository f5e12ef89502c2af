import { VemraCustomImage } from '@/screens/frame/custom_image';
import styles from './five_blocktems.module.css';

interface FiveBlocktemsProps {
  imageUrl?: string;
  headline?: string;
  subline?: string;
  /** Width to height. */
  ratio: number;
  /** In CSS pixels. */
  width: number;
}

/** A picture with a pale strip of words over its foot. */
export function FiveBlocktems({ imageUrl, headline, subline, ...size }: FiveBlocktemsProps) {
  return (
    <>
      <VemraCustomImage url={imageUrl} {...size} />
      <span className={styles.strip} data-alone={!subline}>
        <span className={styles.headline}>{headline}</span>
        {subline && <span className={styles.subline}>{subline}</span>}
      </span>
    </>
  );
}
