import styles from './swatch.module.css';

/** A text that isn't a colour code leaves the swatch white. */
const colourOf = (code: string): string | undefined =>
  /^#?[\da-f]{6}$/i.test(code) ? `#${code.replace('#', '')}` : undefined;

export const Swatch = ({ code = '', isRound }: { code?: string; isRound?: boolean }) => (
  <i
    className={styles.swatch}
    data-round={isRound || undefined}
    style={{ background: colourOf(code) }}
  />
);
