import styles from './vemra_banner_title.module.css';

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
  return <h2 className={styles.title}>{inCapitals.has(title) ? title.toUpperCase() : title}</h2>;
}
