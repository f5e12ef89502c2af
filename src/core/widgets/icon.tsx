import styles from './icon.module.css';

interface IconProps {
  src: IconShapes;
  /** Without a height or a width, the icon keeps its shape. */
  height?: number | string;
  width?: number | string;
  /** What the icon says, if nothing beside it does. */
  label?: string;
  /** Draws the whole icon in this colour instead of its own ones. */
  tint?: string;
}

export function Icon({ src, height, width, label, tint }: IconProps) {
  return (
    <svg
      className={tint ? styles.tinted : styles.icon}
      style={tint ? { color: tint } : undefined}
      viewBox={src.viewBox}
      height={height}
      width={width}
      role={label && 'img'}
      aria-label={label}
      aria-hidden={!label}
      dangerouslySetInnerHTML={{ __html: src.shapes }}
    />
  );
}
