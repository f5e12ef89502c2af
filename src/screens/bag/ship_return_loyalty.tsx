/*
 * Renders the list of promises under the bag and, for prompts that carry `info`, a button that
 * opens a sheet with the details. The tap goes through `showLoyalty`, which records the view and
 * puts `LoyaltyPoints` into a common sheet; from there a second button leads to the terms.
 */
import { currentPlace } from '@/shop/shopper/current_place';
import { INDIA_ID } from '@/shop/country/country';
import type { PromoPrompt } from '@/shop/bag/shop_ship_page_model';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { loyaltyTerms } from '@/shop/navigation/site_pages';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/screens/sheets/open_sheet';
import { BulletPoints } from '@/screens/frame/bullet_points';
import { checkoutImages } from '@/images/checkout';
import styles from './ship_return_loyalty.module.css';

/** Notes on shipping and returns, and the points that the order earns. */
export function ShipReturnLoyalty({ prompts = [] }: { prompts?: PromoPrompt[] }) {
  const context = usePageContext();
  // Decides the shipping line below: any country id other than India's, a missing one included,
  // gets the text with the $199 threshold.
  const isIndia = currentPlace.globalIpCountryId === INDIA_ID;
  return (
    <ul className={styles.promises}>
      <li>
        <Icon src={checkoutImages.freeShipping} height={16} />
        {isIndia ? 'Free Shipping' : 'Free Shipping above $199'}
      </li>
      <li>
        <Icon src={checkoutImages.returncart} height={16} />
        Hassle free return
      </li>
      {prompts.map(({ text = '', info }, index) => (
        <li key={index}>
          <span>
            {text}{' '}
            {info !== undefined && (
              <button type="button" onClick={() => void showLoyalty(context, info)}>
                Know more
              </button>
            )}
          </span>
        </li>
      ))}
    </ul>
  );
}

/**
 * Takes the page context as an argument because it runs from a tap, where hooks can't be called.
 */
function showLoyalty(context: PageContext, info: string): Promise<void> {
  return openSheet(context, (sheets) => {
    // Read when the sheet is built, so a shopper who has signed in since the page was drawn counts
    // as logged in.
    const shopper = currentShopper.isGuest ? 'Guest User' : 'User Logged In';
    CartTracking.commonCartTrack('Loyalty Points Know More Viewed', shopper);
    const body = <LoyaltyPoints info={info} />;
    return sheets.vemraCommon(context, body, 'Loyalty Points', { isDismissable: true });
  });
}

function LoyaltyPoints({ info }: { info: string }) {
  // Rendered inside the sheet, so this is the sheet's own context, and the terms open from the
  // sheet, not from the bag page.
  const sheet = usePageContext();
  const openTerms = () => void routePushTo(sheet, loyaltyTerms('Loyalty & Referral T&C'));
  return (
    <div className={styles.loyalty}>
      <BulletPoints text={info} />
      <button type="button" onClick={openTerms}>
        <BulletPoints text="T&C*" />
      </button>
    </div>
  );
}
