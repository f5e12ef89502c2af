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

/** Who finds no size on the chart can have the piece made to measure, or ask. */
export function PreferToCustomize({
  product,
  help,
}: {
  product: ProductData;
  help: CustomizeSize;
}) {
  const context = usePageContext();
  const { customizable, url } = product;
  const customize = async () => {
    track('Customize Size Opened', 'Size Guide', '');
    // Whoever opened the guide wants to know what was made to measure.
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
