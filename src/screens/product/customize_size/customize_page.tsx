/*
 * Puts the form and its foot on one page, around a single view model that both of them share.
 * `ScreenBody` loads that model and then draws the two parts. The page is left through `close`,
 * which reports the size and whether the piece is in the bag; the way back first passes `leave`,
 * which asks before typed answers are lost. `CustomizeForm` also listens for failed checks and
 * scrolls to the first problem.
 */
import { useEffect, useRef } from 'react';
import type { CustomizeSizeData } from '@/shop/product/sizes/customize_size';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import type { CustomizeProps, SizeGuideResult } from '@/shop/navigation/pages';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { ScreenBody } from '@/screens/frame/screen_body';
import { openSheet } from '@/screens/sheets/open_sheet';
import { hideKeyBoard } from '@/platform/keyboard';
import { BottomStickyWidget } from './bottom_sticky_widget';
import { ColorChange } from './color_change';
import styles from './customize_page.module.css';
import { CustomizeViewModel } from './customize_view_model';
import { MeasurementNotKnownView } from './measurement_not_known_view';
import { MeasurementKnownView } from './measurement_known_view';
import { SizeChoice } from './size_choice';
import { YesNo } from './yes_no';

const LEAVE = 'Are you sure you want to leave this form? \nAll details filled will be cleared.';

/** Orders a made-to-measure product, or changes the measurements of a line in the bag. */
export default function CustomizePage(opened: CustomizeProps) {
  const context = usePageContext();
  const model = useOwnModel(() => new CustomizeViewModel(opened));
  // The foot passes true after a successful submission; the way back uses the default. The
  // selected size is reported in both cases, and is undefined if none was chosen.
  const close = (isInBag = false) => {
    const result: SizeGuideResult = { sizeId: model.selectedSize?.id, isInBag };
    context.close(result);
  };
  const leave = () => {
    // Choosing a size isn't enough to be asked: the model must hold typed answers, for this size
    // or for another one.
    if (!model.isHalfFilled) return close();
    hideKeyBoard();
    void openSheet(context, async (sheets) => {
      // `close` doesn't save the answers, so a yes here gives them up. Without a yes the form
      // stays open.
      if (await sheets.saveChanges(context, LEAVE)) close();
    });
  };
  return (
    <PageFrame title="Customize Size" onBack={leave} showWhatsapp={false} safeAreaReq>
      <ScreenBody load={model}>
        {({ data }) => (
          <>
            <CustomizeForm opened={opened} model={model} data={data!} />
            <BottomStickyWidget opened={opened} model={model} onDone={() => close(true)} />
          </>
        )}
      </ScreenBody>
    </PageFrame>
  );
}

interface CustomizeFormProps {
  opened: CustomizeProps;
  model: CustomizeViewModel;
  data: CustomizeSizeData;
}

/**
 * The answer of the shop decides which sections appear, and `measurementKnown` swaps the questions
 * for the ways to get help.
 */
function CustomizeForm({ opened: { product }, model, data }: CustomizeFormProps) {
  const form = useRef<HTMLElement>(null);
  const { complaints, measurementKnown } = useModel(model);
  // Runs after the render that follows a failed check, when the alert is already in the page. The
  // dependency is a counter, so a second failure with the same problem scrolls again, which a mere
  // flag would not do.
  useEffect(() => {
    if (complaints === 0) return;
    // Takes the first alert in page order, so a missing size comes ahead of problems further down.
    const first = form.current?.querySelector('[role=alert]');
    first?.scrollIntoView({ behavior: 'smooth', block: 'center' });
  }, [complaints]);
  return (
    <main ref={form} className={styles.form}>
      <SizeChoice product={product} model={model} data={data} />
      <p className={styles.note}>
        Customized orders can take minimum {data.extraDeliveryDays} extra working days along with
        customization charges (if applicable). Our team may contact you to assist with your order.
      </p>
      {data.customizableSize && (
        <section>
          <YesNo isYes={measurementKnown} onTap={() => model.onMeasurementKnownChanged()}>
            Do you want to customize size?
          </YesNo>
          {measurementKnown ? (
            <MeasurementKnownView model={model} />
          ) : (
            <MeasurementNotKnownView url={product.url ?? data.url} />
          )}
        </section>
      )}
      {data.customizableColor && <ColorChange model={model} shadeCards={data.neelamShadeCards} />}
      <p className={styles.note}>
        Note: Additional delivery time &amp; customization charges may apply post confirmation with
        the designer.
      </p>
    </main>
  );
}
