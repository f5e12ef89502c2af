/*
 * Draws a sale banner as a single button. A tap is tracked with its page first, then handed to the
 * caller's `onTap`.
 */
import { CustomImage } from '@/screens/frame/custom_image';
import { track } from '@/shop/tracking/track';
import styles from './sale_plp_banner.module.css';

interface SalePLPbannerProps {
  image: string;
  title: string;
  onTap: () => void;
  pageName: string;
  pageNumber: number;
}

/**
 * A width of 360 gives a height of 180. Keep this in step with the `ratio` of 2 given to the
 * picture below.
 */
export const saleBannerHeight = (width: number): number => width / 2;

/** A banner between the products of a listing, which opens the sale. */
export function SalePLPbanner({ image, title, onTap, pageName, pageNumber }: SalePLPbannerProps) {
  const tap = () => {
    const about = { section_name: pageName };
    track('Warehouse By Vemra Clicked', 'Product Category Page', `Page ${pageNumber}`, about);
    onTap();
  };
  return (
    <button type="button" className={styles.banner} aria-label={title} onClick={tap}>
      <CustomImage url={image} ratio={2} eager />
    </button>
  );
}
