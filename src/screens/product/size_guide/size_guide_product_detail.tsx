/*
 * Draws the head of the size guide from the product and the chosen size. The size, if there is
 * one, takes the place of the product as the source of the price, and it also decides what the
 * delivery line says. A product with its price on request shows no price, whatever the size.
 */
import { spacedPriceTag } from '@/shop/country/money';
import { firstPicture } from '@/shop/product/media_gallery';
import type { ProductData } from '@/shop/product/product_data';
import type { ProductSize } from '@/shop/product/sizes/product_size';
import { Icon } from '@/core/widgets/icon';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { shellImages } from '@/images/shell';
import { ShippingLine } from '../sizes/delivery_estimate';
import styles from './size_guide_product_detail.module.css';

interface SizeGuideProductDetailProps {
  product: ProductData;
  /**
   * Undefined until a size is chosen: the delivery line then asks for one. A chosen size without
   * an estimate gets no line at all.
   */
  size: ProductSize | undefined;
  /** False if there is no size to choose; the shipping time is then left out. */
  tellsDelivery: boolean;
}

/** The product, with the price and the shipping time of the chosen size. */
export function SizeGuideProductDetail(props: SizeGuideProductDetailProps) {
  const { product, size, tellsDelivery } = props;
  const { designerName, name, mediaGallery, thumbnailImage, priceOnRequest } = product;
  // The gallery comes first, then the thumbnail; with neither, the logo fills the frame.
  const picture = firstPicture(mediaGallery) ?? thumbnailImage;
  return (
    <section className={styles.product}>
      <span className={styles.picture}>
        {picture ? (
          <VemraCustomImage url={picture} width={94} height={145} alignment="top" eager />
        ) : (
          <Icon src={shellImages.splashVemraLogo} width={70} />
        )}
      </span>
      <div>
        <h2>{designerName}</h2>
        <p className={styles.name}>{name}</p>
        {!priceOnRequest && <Price offer={size ?? product} />}
        {tellsDelivery && (!size || size.estimatedDelivery) && (
          <p className={styles.delivery}>
            <ShippingLine size={size} />
          </p>
        )}
      </div>
    </section>
  );
}

/**
 * The price fields that a product and a size have in common, so that `Price` can take either.
 */
type Offer = Pick<ProductData, 'displayMrp' | 'displayYouPay' | 'discountPercentage'>;

function Price({ offer: { displayMrp, displayYouPay, discountPercentage } }: { offer: Offer }) {
  // A discount of 0 counts as none, and one price is shown, with `displayYouPay` used only if
  // there is no `displayMrp`.
  if (!discountPercentage) {
    return <p className={styles.price}>{spacedPriceTag(displayMrp ?? displayYouPay ?? '')}</p>;
  }
  return (
    <p className={styles.price}>
      {spacedPriceTag(displayYouPay)} <s>{spacedPriceTag(displayMrp)}</s>{' '}
      <em>{`(${discountPercentage}% OFF)`}</em>
    </p>
  );
}
