/*
 * Draws a row of pictures with a name and a line of text below each. Tapping a picture reports the
 * tap and then opens the product page for the entry's `url`. The heading is fixed and drawn by
 * `SliderArea`, so the card's own title does not appear as the heading.
 */
import type { CardLayout } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { PDPPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { noPDPCrash } from '@/shop/product/no_pdp_crash';
import { CustomImage, screenWidth } from '@/screens/frame/custom_image';
import { trackTap } from '../../open_block';
import { AllButtonSection } from '../all_button_section';
import { Block, TapTarget, type BlockProps } from '../block';
import styles from './celeb_block.module.css';
import { SliderArea } from './slider_area';
import { Strip } from '../strip';

interface CelebBlockProps extends BlockProps {
  /**
   * Handed to `SliderArea` as `peach`, which also moves VIEW ALL beside the heading.
   */
  withBackground?: boolean;
}

/** What celebrities wore; each picture opens the product. */
export function CelebBlock({ card, withBackground, ...place }: CelebBlockProps) {
  const context = usePageContext();
  // The tap is reported before the address is checked, so taps on pictures without a product are
  // counted too. For those, `noPDPCrash` is called and no page opens.
  const open = ({ url, banner_title = '' }: CardLayout, column: number) => {
    trackTap(place, { column, label: banner_title, section: 'Celebrity Style', link: 'products' });
    if (url) void routePushTo(context, PDPPage({ url }));
    else noPDPCrash();
  };
  // Each picture takes 1/2.25 of the screen's width, so about two and a quarter fit, gaps aside.
  // The `alt` text names the tap target, because the visible name stands outside it.
  return (
    <Block>
      <SliderArea {...place} card={card} title="Celebrity Styles" peach={withBackground}>
        {card.list && (
          <Strip className={styles.strip}>
            {card.list.map((item, index) => (
              <div key={index} className={styles.item}>
                <TapTarget onTap={() => open(item, index)}>
                  <CustomImage
                    url={item.image}
                    width={screenWidth(1 / 2.25)}
                    height={259}
                    alt={item.section_heading}
                  />
                </TapTarget>
                <p className={styles.name}>{item.section_heading}</p>
                <p className={styles.line}>{item.section_sub_heading}</p>
              </div>
            ))}
          </Strip>
        )}
        <AllButtonSection {...place} card={card} alreadyViewAll />
      </SliderArea>
    </Block>
  );
}
