/*
 * Brings together the chart, the latest prices and the chosen size, and hands the choice back when
 * the page closes. `SizeGuideView` holds the choice and gets the chart, either from its props or
 * through `ChartOnItsWay`, which loads it first. `Guide` then merges the latest sizes into the
 * product and derives the rows, the unit and the buttons from that. Its children report taps
 * upwards and keep no choice of their own.
 */
import { useMemo, useState, type ReactNode } from 'react';
import type { ProductData } from '@/shop/product/product_data';
import type { SizeGuideData } from '@/shop/product/sizes/size_guide';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import type { SizeGuideProps, SizeGuideResult } from '@/shop/navigation/pages';
import { DataState } from '@/core/state/data_state';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { useScreenView } from '@/screens/frame/use_screen_view';
import { QuickPrices } from '@/shop/product/sizes/quick_prices';
import { isSoldOut } from '@/shop/product/sizes/sizes';
import { ErrorPage } from '@/screens/frame/error_page';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { Loader } from '@/core/widgets/loader';
import { CartWishListButtons } from './cart_wish_list_buttons';
import { CustomSwitchWidget } from './custom_switch_widget';
import { PreferToCustomize } from './prefer_to_customize';
import { compareSizes, hasUnitSwitch, SizeChart, useUnit } from './size_chart';
import { SizeGuideImageSlider } from './size_guide_image_slider';
import { SizeGuideProductDetail } from './size_guide_product_detail';
import { SizeGuideTable } from './size_guide_table';
import styles from './size_guide_view.module.css';

/** Compares the sizes of a product, and lets the shopper buy it in one of them. */
export default function SizeGuideView({ product, prices, chart, sizeId }: SizeGuideProps) {
  const context = usePageContext();
  // Hooks can't be called conditionally, so this model is made even if `prices` is passed; it is
  // used only where the opener has none to share.
  const ownPrices = useOwnModel(() => new QuickPrices(product.id));
  // The choice lives here and not in `Guide`, because going back must return it too. `sizeId` is
  // only its first value; a later change of the prop has no effect.
  const [chosen, choose] = useState(sizeId);
  // Going back returns the chosen size with `isInBag` false; a purchase returns it with true.
  const close = (isInBag = false) => {
    const result: SizeGuideResult = { sizeId: chosen, isInBag };
    context.close(result);
  };
  useScreenView('Size Guide', { id: String(product.id ?? ''), title: product.url });
  // A function, so that a passed chart and a loaded one are drawn in the same way.
  const guide = (data: SizeGuideData) => (
    <Guide
      product={product}
      prices={prices ?? ownPrices}
      chart={data}
      chosen={chosen}
      onChoose={choose}
      onBought={() => close(true)}
    />
  );
  return (
    <PageFrame title="Size Guide" onBack={() => close()} showWhatsapp={false} safeAreaReq>
      {chart ? guide(chart) : <ChartOnItsWay product={product}>{guide}</ChartOnItsWay>}
    </PageFrame>
  );
}

interface ChartOnItsWayProps {
  product: ProductData;
  children: (chart: SizeGuideData) => ReactNode;
}

function ChartOnItsWay({ product, children }: ChartOnItsWayProps) {
  const context = usePageContext();
  const load = useOwnModel(() => new SizeChart(() => product));
  const { answer, state, errorState } = useScreenLoad(load);
  // The answer is checked before the state, so a chart that is there is shown whatever state the
  // load is in.
  if (answer?.data) return children(answer.data);
  // States other than an error count as waiting, including the one before the load has begun.
  if (state !== DataState.error) {
    return (
      <main className={styles.waiting}>
        <Loader />
      </main>
    );
  }
  return (
    <main className={styles.waiting}>
      {errorState === 'offline' ? (
        <ErrorPage state="offline" />
      ) : (
        <div className={styles.missing}>
          <p>Size chart not available for this product</p>
          <button type="button" onClick={() => context.close()}>
            Go Back
          </button>
        </div>
      )}
    </main>
  );
}

interface GuideProps {
  product: ProductData;
  prices: QuickPrices;
  chart: SizeGuideData;
  chosen: number | undefined;
  onChoose: (sizeId: number) => void;
  onBought: () => void;
}

function Guide({ product: opened, prices, chart, chosen, onChoose, onBought }: GuideProps) {
  const newest = useModel(prices, ({ answer }) => answer?.data);
  // Only sizes and stock come from the latest answer; the name, pictures and the rest stay those
  // of the opened product. The defaults fill in for undefined alone: an answer with sizes but no
  // `inStock` changes just the sizes. The memo keeps the object the same between renders, on which
  // the one for `compareSizes` relies.
  const product = useMemo(() => {
    const { sizes = opened.sizes, inStock = opened.inStock } = newest ?? {};
    return { ...opened, sizes, inStock };
  }, [opened, newest]);
  const unit = useUnit(chart);
  const sizes = useMemo(() => compareSizes(chart, product), [chart, product]);
  const isGone = isSoldOut(product);
  // Looked up again by id, as the latest answer may have dropped the size. `chosen` then still
  // holds its id, but price, table and buttons get undefined, as if nothing were chosen.
  const size = product.sizes?.find(({ id }) => id === chosen);
  const help = product.sizeGuideContent?.customizeSize;
  // This asks for entries in the chart, not for rows in the table. If none of the entries fits the
  // product, it can still be bought, but the delivery line is left out.
  const canBuy = chart.list.length > 0 && !isGone;
  return (
    <>
      <main className={styles.guide}>
        <SizeGuideProductDetail
          product={product}
          size={size}
          tellsDelivery={canBuy && sizes.rows.length > 0}
        />
        {hasUnitSwitch(chart) && (
          <div className={styles.unit}>
            <b>{chart.sizeChartMeasurementMessage}</b>
            <CustomSwitchWidget unit={unit} />
          </div>
        )}
        <SizeGuideTable
          sizes={sizes}
          unit={unit}
          chosen={size?.id}
          onChoose={isGone ? undefined : onChoose}
        />
        {chart.sizeChartNote && <p className={styles.note}>{chart.sizeChartNote}</p>}
        <SizeGuideImageSlider images={chart.images} />
        {help && <PreferToCustomize product={product} help={help} />}
      </main>
      <CartWishListButtons
        product={product}
        prices={prices}
        size={size}
        canBuy={canBuy}
        onBought={onBought}
      />
    </>
  );
}
