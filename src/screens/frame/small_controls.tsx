import type { ModelList } from '@/shop/product/model_list';
import { settings } from '@/platform/settings';
import { screenWidth, VemraCustomImage } from './custom_image';
import styles from './small_controls.module.css';

/** The word "or" between signing in with Google and signing in by e-mail. */
export function OrWidgetCommon() {
  return settings.googleClientId && <div className={styles.or}>or</div>;
}

export function BulletPoints({ text, showBullet = true }: { text: string; showBullet?: boolean }) {
  return (
    <div className={styles.bullet}>
      {showBullet && <span aria-hidden="true">•</span>}
      <p>{text}</p>
    </div>
  );
}

interface BannerTitleProps {
  title?: string;
  /** Any colour but white selects the serif style. The text is never drawn in this colour. */
  color?: string;
  bottomSpace?: number;
}

const WHITE = 'white';
const USUAL_SPACE = 16;

/** The title above a landing block. */
export function BannerTitle({ title, color = WHITE, bottomSpace = USUAL_SPACE }: BannerTitleProps) {
  if (!title) return null;
  const plain = color === WHITE;
  const space = plain || bottomSpace !== USUAL_SPACE ? bottomSpace : 0;
  return (
    <h2 className={plain ? styles.title : styles.serifTitle} style={{ paddingBottom: space }}>
      {title}
    </h2>
  );
}

const inCapitals = new Set([
  'Recently Viewed',
  'Similar Products',
  'Curated By Vemra',
  'Faster Delivery Styles',
  'Customer Also Viewed',
]);

/** The title above a rail of the product page. */
export function VemraBannerTitle({ title }: { title: string }) {
  if (!title) return null;
  return (
    <h2 className={styles.railTitle}>{inCapitals.has(title) ? title.toUpperCase() : title}</h2>
  );
}

/** A product's picture in a grid with two columns. */
export function IOSImagePopStyle({ product }: { product?: ModelList }) {
  return (
    <VemraCustomImage
      url={product?.image}
      width={screenWidth(0.5) - 2.5}
      ratio={2 / 3}
      showNotFound
      eager
    />
  );
}
