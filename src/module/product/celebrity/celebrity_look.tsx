import type { CelebrityData } from '@/core/models/celebrity_list';
import { usePageContext } from '@/core/navigation/navigator/page_context';
import { PDPPage } from '@/core/navigation/pages';
import { routePushTo } from '@/core/navigation/router';
import { noPDPCrash } from '@/core/utils/no_pdp_crash';
import { CustomImage, screenWidth } from '@/core/widgets/custom_image';
import styles from './celebrity_look.module.css';

const RATIO = 317 / 476;

/** Who wore it, and whose work it is. */
export function CelebrityLook({ look }: { look: CelebrityData }) {
  const { name, designerName, productUrl, image } = look;
  const context = usePageContext();
  const open = () => {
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

/** While it is on its way. */
export const LookOutline = () => (
  <span className={styles.look}>
    <i style={{ aspectRatio: RATIO }} />
    <i />
    <i />
  </span>
);
