/*
 * Draws the foot of the size guide: a made-to-measure button for products that can be customized,
 * and two buttons that ask for help. The help buttons only pass on the product's url, whereas the
 * first one leads to a form whose result closes the size guide.
 */
import type { CustomizeSize } from '@/shop/product/sizes/size_guide_content';
import type { ProductData } from '@/shop/product/product_data';
import { usePageContext } from '@/core/navigation/page_context';
import { CustomizePage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { chatOnCustomization, mailOnCustomization } from '@/shop/product/sizes/ask_to_customize';
import { track } from '@/shop/tracking/track';
import { Icon } from '@/core/widgets/icon';
import { productImages } from '@/images/product';
import styles from './prefer_to_customize.module.css';

/** For shoppers who find no size on the chart: has the piece made to measure, or opens the help. */
export function PreferToCustomize({
  product,
  help,
}: {
  product: ProductData;
  help: CustomizeSize;
}) {
  const context = usePageContext();
  // `customizable` governs only the description and the button; the title and both help buttons
  // are drawn without it too.
  const { customizable, url } = product;
  // The tracking comes before the push, so it counts openings of the form and not finished ones.
  // The size guide closes only after the awaited push has given its result.
  const customize = async () => {
    track('Customize Size Opened', 'Size Guide', '');
    // The page that has opened the size guide gets the result of the made-to-measure form.
    context.close(await routePushTo(context, CustomizePage({ product })));
  };
  return (
    <section className={styles.box}>
      <h2>{help.title}</h2>
      {customizable && (
        <>
          <p>{help.desc}</p>
          <button type="button" className={styles.customize} onClick={() => void customize()}>
            CUSTOMIZE
            <Icon src={productImages.icArrowUp} height={20} />
          </button>
        </>
      )}
      <h3>{help.contactUs}</h3>
      <button type="button" onClick={() => mailOnCustomization(url)}>
        <Icon src={productImages.icMessage} height={20} tint="var(--accent)" />
        {help.whatsappEmail}
      </button>
      <button type="button" onClick={() => chatOnCustomization(url)}>
        <Icon src={productImages.icCall} height={20} tint="var(--accent)" />
        {help.whatsapp}
      </button>
    </section>
  );
}
