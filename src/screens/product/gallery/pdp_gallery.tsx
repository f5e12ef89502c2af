/*
 * Joins the gallery's pictures to the product page's models and to the actions that start from
 * them. Product data flows down into ProductImage; a tap on a picture comes back as an index and
 * the gallery element and opens the zoom. The overlay buttons wait until the provider has an
 * answer, and until then a thumbnail can fill the gallery.
 */
import { useState } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { useModel } from '@/core/state/use_model';
import { PdpTracking } from '@/shop/product/pdp_tracking';
import { FAILURE_TEXT } from '@/core/state/failure_texts';
import { customSnackBar } from '@/core/popups/toast';
import { openSheet } from '@/screens/sheets/open_sheet';
import { productImages } from '@/images/product';
import { copyText } from '@/platform/clipboard';
import { deployment } from '@/platform/deployment';
import { share } from '@/platform/share';
import { usePdp, type PdpModels } from '../pdp_models';
import { openZoomImage } from './open_zoom_image';
import { OverlayButton } from './overlay_button';
import styles from './pdp_gallery.module.css';
import { ProductImage } from './product_image';

/** The product's pictures, with the buttons that lie over them. */
export function PdpGallery({ isReady }: { isReady: boolean }) {
  const context = usePageContext();
  const models = usePdp();
  const { provider, page } = models;
  const product = useModel(provider, ({ productDetail }) => productDetail?.data);
  const [isOpening, setOpening] = useState(false);
  const zoom = async (index: number, gallery: HTMLElement) => {
    // openZoomImage loads the viewer's code before it shows the popup, so more taps can arrive in
    // between; they are dropped while this is true.
    if (isOpening) return;
    setOpening(true);
    // The index leaves out the video, and openZoomImage filters its list the same way. With a
    // video at position 1, the picture at position 2 arrives here as 1.
    await openZoomImage(context, product, index, gallery);
    setOpening(false);
  };
  const openRail = (rail: 'similarbuttonClicked' | 'shopTheLookBottomSheet') =>
    void openSheet(
      context,
      (sheets) => sheets[rail](context, models),
      import('../rails/rail_sheets'),
    );
  return (
    <ProductImage
      media={product?.mediaGallery}
      thumbnail={page.imageUrl ?? product?.thumbnailImage}
      rootCategoryId={product?.rootCategoryId ?? 0}
      isReady={isReady}
      onPicture={(index, gallery) => void zoom(index, gallery)}
    >
      {provider.answer && (
        <div className={styles.actions}>
          <OverlayButton
            icon={productImages.pdpViewSimilar}
            caption="View Similar"
            onTap={() => openRail('similarbuttonClicked')}
          />
          {models.rails.products.getSubcatVisenze && (
            <OverlayButton
              icon={productImages.pdpShopTheLook}
              caption="Shop the look"
              onTap={() => openRail('shopTheLookBottomSheet')}
            />
          )}
          <OverlayButton
            icon={productImages.pdpShare}
            caption="Share"
            onTap={() => void shareProduct(models)}
          />
        </div>
      )}
    </ProductImage>
  );
}

async function shareProduct({ provider, page }: PdpModels): Promise<void> {
  const { productDetail } = provider;
  const url = productDetail?.data?.url ?? page.url;
  const text = deployment.siteOrigin + url;
  // If sharing returns false, the link is copied instead. When copying fails too, the function
  // ends with the failure message, so the event below is reported only after a share or a copy.
  if (!(await share({ subject: url, text }))) {
    if (!(await copyText(text))) return customSnackBar(FAILURE_TEXT);
    customSnackBar('Link copied');
  }
  PdpTracking.commonProductCall(productDetail, 'Product Shared', 'android');
}
