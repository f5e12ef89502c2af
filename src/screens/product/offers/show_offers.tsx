/*
 * Builds a column of coupon cards and opens it in a sheet titled OFFERS. The banner and the price
 * chips both call it with the coupons they show at that moment, so an open sheet doesn't follow a
 * later load.
 */
import type { PromoCollection } from '@/shop/product/product_side_records';
import type { PageContext } from '@/core/navigation/page_context';
import { openSheet } from '@/screens/sheets/open_sheet';
import { VemraOffersUI } from './offer_card';
import styles from './show_offers.module.css';

/** All coupons for the product, one below the other. */
export function showOffersBottomSheet(
  context: PageContext,
  coupons: readonly PromoCollection[],
): Promise<void> {
  const list = (
    <div className={styles.list}>
      {coupons.map(({ code, message }) => (
        <VemraOffersUI key={code} code={code} description={message} />
      ))}
    </div>
  );
  return openSheet(context, (sheets) =>
    sheets.vemraCommon(context, list, 'OFFERS', { isDismissable: true }),
  );
}
