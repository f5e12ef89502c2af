/*
 * Opens the sheets that explain the loyalty points and the price match. Both handlers report the
 * tap, build their points with a link to the terms and leave the opening to openNotes. PriceChips
 * imports this module on demand; a static import there would load it along with the chips.
 */
import type { ProductItemDetailModel } from '@/shop/product/product_item_detail_model';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { loyaltyTerms } from '@/shop/navigation/site_pages';
import { vemraCommon } from '@/screens/sheets/custom_bottom_sheet';
import { BulletPoints } from '@/screens/frame/bullet_points';
import styles from './price_notes.module.css';

/**
 * The texts also serve as React keys in Notes, so no two of them may be equal.
 */
const matching = [
  'If you find this product, for less, send us the screenshot, we’ll match it.',
  'This will not include customizations, & pricing-errors where prices are uploaded wrongly by mistake on other platforms.',
];

export function loyaltyClicked(context: PageContext, product?: ProductItemDetailModel): void {
  PdpTracking.commonProductCall(product, 'Earn Loyalty Points Clicked');
  // The points come with the product. If they are missing, the sheet still opens, with only the
  // link to the terms. Notes takes strings, so each entry is converted.
  const points = product?.data?.loyaltyPointsInfo?.list ?? [];
  // This title belongs to the page with the terms; the sheet itself is titled 'Loyalty Points'.
  const terms = { link: 'T&C*', title: 'Loyalty & Referral T&C' };
  openNotes(context, 'Loyalty Points', <Notes points={points.map(String)} {...terms} />);
}

export function priceMatchClicked(context: PageContext, product?: ProductItemDetailModel): void {
  PdpTracking.commonProductCall(product, 'Price Match Guarantee Clicked');
  const terms = { link: 'T&C Apply', title: 'Price Match T&C' };
  openNotes(context, 'Match Price', <Notes points={matching} {...terms} />);
}

/**
 * The promise is dropped on purpose, as nothing here waits for the sheet to close.
 */
function openNotes(context: PageContext, title: string, notes: React.ReactNode): void {
  void vemraCommon(context, notes, title, { isDismissable: true });
}

interface NotesProps {
  points: readonly string[];
  link: string;
  /** The title of the page with the terms. */
  title: string;
}

/**
 * Takes the page context from where it is drawn instead of from the handler that opened the sheet;
 * the link to the terms navigates with that one.
 */
function Notes({ points, link, title }: NotesProps) {
  const context = usePageContext();
  return (
    <div className={styles.notes}>
      {points.map((point) => (
        <BulletPoints key={point} text={point} />
      ))}
      <button type="button" onClick={() => void routePushTo(context, loyaltyTerms(title))}>
        {link}
      </button>
    </div>
  );
}
