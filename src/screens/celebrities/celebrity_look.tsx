/*
 * Draws one look as a button, and a matching outline for the time before it has loaded. Both use
 * the same picture ratio, so the layout keeps its shape when the real look takes the outline's
 * place.
 */
import type { CelebrityData } from '@/shop/designers/celebrity_list';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import styles from './celebrity_look.module.css';

/**
 * Width divided by height: a picture 200 wide is about 300 high.
 */
const RATIO = 317 / 476;

/** A picture with the celebrity's name and the designer's; a tap opens the product. */
export function CelebrityLook({ look }: { look: CelebrityData }) {
  const { name, designerName, productUrl, image } = look;
  const context = usePageContext();
  const open = () => {
    // An empty address counts as missing too, and then no navigation is started.
    if (productUrl) void routePushTo(context, PDPPage({ url: productUrl }));
    else noPDPCrash();
  };
  return (
    <button type="button" className={styles.look} onClick={open}>
      <CustomImage url={image} width={screenWidth(0.5)} ratio={RATIO} />
      <b>{name}</b>
      <span>{designerName}</span>
    </button>
  );
}

/** Shown while a look loads. */
export const LookOutline = () => (
  <span className={styles.look}>
    <i style={{ aspectRatio: RATIO }} />
    <i />
    <i />
  </span>
);
