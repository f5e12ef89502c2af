/*
 * Lays out the menu tab: the country button, the main tiles, three foldable groups of links and
 * the footer. The navigation tree is read once when the page is mounted, and the parts receive
 * their entries from it. Taps on tiles, links and footer buttons go to MenuProvider, while the
 * country button opens its popup from here.
 */
import { useState } from 'react';
import { BRAND } from '@/shop/config/brand';
import { showInAppMessages } from '@/shop/tracking/engagement_service';
import { ownSign } from '@/shop/country/money';
import { currentPlace } from '@/shop/shopper/current_place';
import { deviceMetrics } from '@/core/state/device_metrics';
import type { ListItem } from '@/shop/shopper/side_navigation_model';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { Chevron } from '@/core/widgets/chevron';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { footerButtons } from './footer_buttons';
import { LinkGroup } from './link_group';
import styles from './menu.module.css';
import { MenuProvider, readSideNavigation } from './menu_provider';

/** The Menu tab: the shop's navigation tree. */
export default function MenuPage() {
  // The function is passed without calling it, so React runs it for the first draw only. That
  // matters because it parses stored text and may save the built-in menu. A menu stored later
  // shows once the page is mounted anew.
  const [{ main, vemra, buyingGuide, policies }] = useState(readSideNavigation);
  usePageLife(() => showInAppMessages('menu_page', 'common_page'));

  return (
    <>
      <div className={styles.options}>
        <Location />
        {main.list && (
          <ul className={styles.tiles}>
            {main.list.map((entry, index) => (
              <Tile key={`${index} ${entry.title}`} entry={entry} />
            ))}
          </ul>
        )}
        <div className={styles.groups}>
          {[vemra, buyingGuide, policies].map((section, index) => (
            <LinkGroup key={index} section={section} />
          ))}
        </div>
      </div>
      <Footer />
    </>
  );
}

function Location() {
  const context = usePageContext();
  // Subscribing to the place redraws the button when the country changes while the menu is open.
  const place = useModel(currentPlace);
  const country = place.globalCountryName ?? '₹';
  const currency = `${place.globalCurrencyCode ?? 'INR'} - ${ownSign()}`;
  return (
    <button
      type="button"
      className={styles.location}
      aria-label={`Country and currency: ${country}, ${currency}`}
      onClick={() => void chooseCountry(context)}
    >
      <span className={styles.country}>{country}</span>
      {currency}
      <Chevron />
    </button>
  );
}

/**
 * The popup's code is loaded at the first tap, which keeps it out of the menu's own bundle.
 */
async function chooseCountry(context: PageContext): Promise<void> {
  const { SelectLocationPage } = await import('./location_selection_page');
  const { navigator } = context;
  // The shopper may have moved to another page while the code was loading; without this check the
  // popup would open over that page.
  if (navigator.current === context) navigator.showPopup(() => <SelectLocationPage />, 'country');
}

function Tile({ entry }: { entry: ListItem }) {
  const context = usePageContext();
  // Three tiles share the screen's width less 48 pixels. At a width of 390, a tile is (390 - 48) /
  // 3 = 114 wide and its picture's ratio is 112 / 150, about 0.75.
  const width = (deviceMetrics.deviceWidth - 48) / 3;
  return (
    <li>
      <button
        type="button"
        className={styles.tile}
        onClick={() => void MenuProvider.onClickMain(context, entry)}
      >
        <VemraCustomImage url={entry.boxImage} width={width} ratio={(width - 2) / (width + 36)} />
        <span className={styles.label}>{entry.title ?? BRAND}</span>
      </button>
    </li>
  );
}

/**
 * A button's name is its key, its label and its event label, so the names in footerButtons have to
 * be unique.
 */
function Footer() {
  const context = usePageContext();
  return (
    <div className={styles.footer}>
      {footerButtons.map((button) => (
        <button
          key={button.name}
          type="button"
          onClick={() => void MenuProvider.onClickFooter(context, button)}
        >
          {button.name}
        </button>
      ))}
    </div>
  );
}
