/*
 * Lists the shop's promises on shipping and returns, followed by the prompts passed in. A prompt
 * that carries `info` gets a button, which opens a sheet with that text as bullet points. From the
 * sheet, a further button leads to the loyalty terms.
 */
import { globalData } from '@/core/global/global_data';
import type { PromoPrompt } from '@/core/models/bag/shop_ship_page_model';
import { usePageContext, type PageContext } from '@/core/navigation/navigator/page_context';
import { routePushTo } from '@/core/navigation/router';
import { currentShopper } from '@/core/services/current_shopper';
import { CartTracking } from '@/core/tracking/cart_tracking';
import { loyaltyTerms } from '@/core/web/site_pages';
import { Icon } from '@/core/widgets/icon';
import { openSheet } from '@/core/widgets/popups/open_sheet';
import { BulletPoints } from '@/core/widgets/small_controls';
import { checkoutImages } from '@/images/checkout';
import styles from './ship_return_loyalty.module.css';

const INDIA = 99;

/** What the shop promises, and what the order earns. */
export function ShipReturnLoyalty({ prompts = [] }: { prompts?: PromoPrompt[] }) {
  const context = usePageContext();
  // Any other country id, and one not yet set, gives the wording with the $199 threshold.
  const isIndia = globalData.globalIpCountryId === INDIA;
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

function showLoyalty(context: PageContext, info: string): Promise<void> {
  // The view is tracked inside the callback, so a tap that never gets as far as a sheet is not
  // counted. The guest check is made there too, and reflects the shopper at that moment.
  return openSheet(context, (sheets) => {
    const shopper = currentShopper.isGuest ? 'Guest User' : 'User Logged In';
    new CartTracking().commonCartTrack('Loyalty Points Know More Viewed', shopper);
    const body = <LoyaltyPoints info={info} />;
    return sheets.vemraCommon(context, body, 'Loyalty Points', { isDismissable: true });
  });
}

function LoyaltyPoints({ info }: { info: string }) {
  // The body is drawn inside the sheet, so this is the sheet's context, and the terms page is
  // pushed from there.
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
