import styles from './icon.module.css';

interface IconProps {
  src: string;
  height: number;
  width?: number;
  /** Draws the picture's shape in this colour instead of its own colours. */
  tint?: string;
}

export function Icon({ src, height, width, tint }: IconProps) {
  if (!tint) {
    return <img className={styles.icon} src={src} alt="" height={height} width={width} />;
  }
  return (
    <span
      className={styles.mask}
      style={{ height, width: width ?? height, backgroundColor: tint, maskImage: `url("${src}")` }}
    />
  );
}
