/*
 * Draws the product page in stages and passes its scrolling on to scrollState, which drives the
 * app bar. The gallery, names, price and sizes come at once and can use what the tapped card
 * knows; the rest waits until the page has arrived and the product has loaded. A failed load
 * without an earlier answer replaces all of it.
 */
import { lazy, Suspense, useDeferredValue } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { DataState } from '@/core/state/data_state';
import { useModel } from '@/core/state/use_model';
import { ErrorPage } from '@/screens/frame/error_page';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { Loader } from '@/core/widgets/loader';
import { GONE } from './pdp_provider';
import { AboutExpandableWidget } from './about/about_product_detail';
import { ShippingExpandableWidget } from './about/shipping_widget';
import { PdpGallery } from './gallery/pdp_gallery';
import { PdpContactUsUI } from './help/contact_us';
import { MoreFromTypes } from './help/more_from_types';
import { ContactPDPDetails } from './help/need_help';
import { OfferBanner } from './offers/offer_banner';
import styles from './pdp_body.module.css';
import { usePdp } from './pdp_models';
import { ProductNamingWidget } from './price/product_naming';
import { ProductPricingData } from './price/product_pricing';
import { BottomProductSection } from './rails/bottom_product_section';
import { FastDeliveryStyles } from './sizes/fast_delivery_styles';
import { SizeSection } from './sizes/size_section';

/**
 * Fetched only when a deleted product has to be shown, which is why Failure wraps it in Suspense.
 */
const SoftDeleteWidget = lazy(() => import('./soft_delete_widget'));

/** The content of the product page, from the pictures to the rails at its end. */
export function PdpBody() {
  const { provider, sizeSelection, scrollState, body } = usePdp();
  const { answer, state } = useScreenLoad(provider);
  // The result is left aside: if only the sizes fail to load, the page stays, since the failure
  // below depends on the provider alone.
  useScreenLoad(sizeSelection);
  // The parts below the screen's edge are only drawn once the page has slid in, so that it slides
  // smoothly.
  const context = usePageContext();
  const hasArrived = useModel(context.navigator, () => context.arrived);
  // The initial false holds for the first render even if the page has already arrived. The switch
  // to true is then drawn in a deferred render, which React can interrupt for more urgent work.
  const isReady = useDeferredValue(hasArrived, false);

  // An answer from an earlier load keeps the page in place when a later load fails.
  if (!answer && state === DataState.error) return <Failure />;
  return (
    <main
      ref={body}
      className={styles.body}
      onScroll={({ currentTarget }) => scrollState.listenToScroll(currentTarget.scrollTop)}
    >
      <PdpGallery isReady={isReady} />
      <ProductNamingWidget />
      <ProductPricingData />
      <SizeSection />
      {isReady && (answer ? <Details /> : <Waiting />)}
    </main>
  );
}

/**
 * Drawn only once there is an answer, so the product here is the loaded one and not the tapped
 * card's. It reads the provider without subscribing and relies on PdpBody to draw it again.
 */
function Details() {
  const { productDetail } = usePdp().provider;
  return (
    <>
      <FastDeliveryStyles />
      <OfferBanner />
      <AboutExpandableWidget />
      <ShippingExpandableWidget />
      <PdpContactUsUI product={productDetail} />
      <MoreFromTypes />
      <BottomProductSection />
    </>
  );
}

/**
 * Offers the contacts while the product loads; Details then takes its place and brings contact
 * buttons of its own.
 */
const Waiting = () => (
  <>
    <ContactPDPDetails />
    <div className={styles.waiting}>
      <Loader />
    </div>
  </>
);

/**
 * Tells three cases apart: a deleted product gets its own widget, the code GONE an error page
 * without a retry, and other failures an error page with one. The deleted case is checked first,
 * so it wins over the code.
 */
function Failure() {
  const { provider, sizeSelection } = usePdp();
  const { error, errorState, failure } = provider;
  const retry = () => {
    void provider.load();
    // The sizes load separately, so they are requested again only if they failed too; sizes that
    // have arrived are kept.
    if (sizeSelection.state === DataState.error) void sizeSelection.load();
  };
  return (
    <main className={styles.failure}>
      {failure?.data?.isDeleted ? (
        <Suspense
          fallback={
            <div className={styles.waiting}>
              <Loader />
            </div>
          }
        >
          <SoftDeleteWidget />
        </Suspense>
      ) : (
        <ErrorPage
          state={errorState}
          message={error}
          onRetry={failure?.code === GONE ? undefined : retry}
        />
      )}
    </main>
  );
}
