/*
 * Loads the shop's text about itself and lays it out as a description, a titled banner and a
 * numbered list of promises. StaticPageBody is given the load and calls the function inside it
 * with the loaded content. Each part is drawn only if the answer has it, so a partial answer gives
 * a shorter page.
 */
import type { SubHeading } from '@/shop/landing/static_page_models';
import { PageFrame } from '@/screens/frame/page_frame';
import { BottomNavBar } from '@/screens/frame/bottom_nav_bar';
import { StaticPageProvider } from '@/shop/landing/static_page_provider';
import { ScreenLoad } from '@/core/state/screen_load';
import { useOwnModel } from '@/core/state/use_model';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { StaticPageBody } from './static_page_body';
import styles from './about_us.module.css';

/** What the shop says about itself and what it promises. */
export default function AboutVemra({ title = 'About Vemra' }: { title?: string }) {
  // The hook gets a function that builds the load; a `new ScreenLoad` written straight into the
  // body would be built again at each draw.
  const load = useOwnModel(() => new ScreenLoad(() => StaticPageProvider.aboutVemra()));
  return (
    <PageFrame title={title} screenView="About Vemra">
      <StaticPageBody load={load}>
        {({ description, ourPromises }) => (
          <>
            {description && <p className={styles.description}>{description}</p>}
            {ourPromises?.title && <h2 className={styles.title}>{ourPromises.title}</h2>}
            {ourPromises?.bannerImage && (
              <VemraCustomImage url={ourPromises.bannerImage} height={450} />
            )}
            <ol className={styles.promises}>
              {ourPromises?.list.map((promise, index) => (
                <BuildOrderList key={index} number={index + 1} {...promise} />
              ))}
            </ol>
          </>
        )}
      </StaticPageBody>
      <BottomNavBar />
    </PageFrame>
  );
}

/**
 * The caller passes the index plus one, so the first promise shows 1. The figure is hidden from
 * screen readers because the `ol` already conveys the order.
 */
function BuildOrderList({ number, heading, description }: SubHeading & { number: number }) {
  return (
    <li className={styles.promise}>
      <span className={styles.number} aria-hidden="true">
        {number}
      </span>
      <h3 className={styles.heading}>{heading}</h3>
      <p className={styles.text}>{description}</p>
    </li>
  );
}
