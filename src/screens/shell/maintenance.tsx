/*
 * Draws a fixed page with a logo bar, a picture and a short notice, and offers nothing but
 * leaving.
 */
import { useBackHandler } from '@/core/navigation/page_context';
import { PageTitle } from '@/core/navigation/page_title';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { BackArrow } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import { shellImages } from '@/images/shell';
import { stateImages } from '@/images/states';
import { lifecycle } from '@/platform/lifecycle';
import styles from './maintenance.module.css';

/** Shown instead of the app while the shop is closed for maintenance. Back closes the app. */
export default function Maintenance() {
  // The same function serves the arrow in the bar, so both ways back end the app alike. A change
  // to one should be made to the other as well.
  useBackHandler(lifecycle.exit);
  // Reports the page under this name in the analytics.
  useScreenView('Maintenance');
  return (
    <>
      <header className={styles.bar}>
        <button type="button" aria-label="Close the app" onClick={lifecycle.exit}>
          <BackArrow />
        </button>
        <Icon src={shellImages.splashVemraLogo} label="Vemra" width={60} height={60} />
      </header>
      <main className={styles.body}>
        <img src={stateImages.underMaintenance} alt="" />
        <PageTitle>Under maintenance</PageTitle>
        <p>We are currently undergoing maintenance</p>
        <p>This won&apos;t take long</p>
      </main>
    </>
  );
}
