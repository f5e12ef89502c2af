/*
 * Draws a rail of collections, each a button with three picture frames and a name. A click is
 * reported with the product of the page and then opens the listing of the collection. The rail
 * comes in ready loaded; the product is read from the page's models at the moment of the click.
 */
import { BRAND } from '@/shop/config/brand';
import type { CuratePdpSingle } from '@/shop/product/rails/curates_pdp_model';
import { usePageContext } from '@/core/navigation/page_context';
import { PLPDesignView } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { VemraBannerTitle } from './vemra_banner_title';
import type { CuratesRail } from './pdp_rails';
import { usePdp } from '../pdp_models';
import styles from './vemra_curates.module.css';

/** The width and height of the three pictures of a collection, in pixels. */
const pictures = [
  [145, 221],
  [72.49, 109.5],
  [72.49, 109.5],
] as const;

/** Collections by the shop's stylists, with three pictures each. */
export function VemraCurates3in1({ rail: { title, curates } }: { rail: CuratesRail }) {
  const context = usePageContext();
  const { provider } = usePdp();
  // `place` counts from 0. A collection with an undefined name is reported, and its listing
  // titled, with the brand instead.
  const clickOnCurates = ({ curateName: name = BRAND, url }: CuratePdpSingle, place: number) => {
    PdpTracking.curatesViewedClicked(provider.productDetail, place, name);
    // A collection without an address still reports the click but leads nowhere.
    if (url) void routePushTo(context, PLPDesignView({ name, url }));
  };
  // The frames come from `pictures`, not from the images, so their number and sizes are fixed:
  // with two images the third frame stays empty at 72.49 by 109.5, and a fourth image is not
  // shown.
  return (
    <section className={styles.rail} aria-label={title}>
      <VemraBannerTitle title={title} />
      <div className={styles.list}>
        {curates.map((curate, place) => (
          <button
            key={curate.curateId ?? place}
            type="button"
            className={styles.curate}
            onClick={() => clickOnCurates(curate, place)}
          >
            <span className={styles.pictures}>
              {pictures.map(([width, height], index) => (
                <span key={index} className={styles.picture} style={{ width, height }}>
                  {curate.images[index] && (
                    <VemraCustomImage
                      url={curate.images[index]}
                      width={width}
                      height={height}
                      alignment="top"
                    />
                  )}
                </span>
              ))}
            </span>
            <span className={styles.name}>{curate.curateName}</span>
          </button>
        ))}
      </div>
    </section>
  );
}
