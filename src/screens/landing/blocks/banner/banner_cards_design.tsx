/*
 * Draws one banner and decides what a tap on it does. A tap opens the link and passes on the
 * banner's place for reporting, unless the sale is over, in which case only a toast appears. The
 * words over the picture include a sale line that shows a countdown, a closing text or nothing,
 * depending on the state of the sale.
 */
import type { BannerTimer, CardLayout } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { customSnackBar } from '@/core/popups/toast';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { openBlock, type Place } from '../../open_block';
import { TapTarget } from '../block';
import { CountDownTimer } from '../timer/count_down_timer';
import styles from './banner_cards_design.module.css';
import { hasEnded, SALE_ENDED, saleState } from './sale';

interface BannerCardsDesignProps extends Place {
  item: CardLayout;
  itemIndex: number;
  /** The title of the block that the card belongs to. */
  sectionTitle?: string;
  /** Width to height. */
  ratio: number;
  hideText?: boolean;
}

/** One banner: a picture with words over its lower part, and a link. */
export function BannerCardsDesign(props: BannerCardsDesignProps) {
  const { item, itemIndex, sectionTitle = 'NA', ratio, hideText, ...place } = props;
  const context = usePageContext();
  const { url_tag, url, section_heading: title } = item;
  const open = () => {
    // The end is checked at the tap and not when drawing, so a sale that ends while the banner is
    // on the screen no longer opens its link. Such a tap is not reported.
    if (hasEnded(item.banner_timer)) customSnackBar(SALE_ENDED);
    else {
      openBlock(
        context,
        place,
        { url_tag, url, title },
        { column: itemIndex, label: title ?? 'NA', section: sectionTitle, link: url ?? '' },
      );
    }
  };
  // When the title is drawn as words, the picture gets an empty alt, so that a screen reader does
  // not say the title twice. With hideText the alt is the button's only name, taken from the title
  // or else from banner_title.
  const saysTitle = title && !hideText;
  return (
    <TapTarget onTap={open}>
      <VemraCustomImage
        url={item.image}
        ratio={ratio}
        eager={!place.blockIndex}
        alt={saysTitle ? '' : title || item.banner_title}
      />
      {!hideText && <Words item={item} />}
    </TapTarget>
  );
}

function Words({ item }: { item: CardLayout }) {
  const { section_heading, section_sub_heading, action_text, banner_timer } = item;
  // A countdown alone does not count as words here, so it leaves the shading off.
  const shaded = !!(section_heading || section_sub_heading || action_text);
  return (
    <span className={styles.words} data-shaded={shaded}>
      {section_heading && <span className={styles.heading}>{section_heading}</span>}
      {section_sub_heading && <span className={styles.line}>{section_sub_heading}</span>}
      <SaleLine sale={banner_timer} />
      {action_text && <span className={styles.action}>{action_text}</span>}
    </span>
  );
}

function SaleLine({ sale }: { sale?: BannerTimer }) {
  const state = saleState(sale);
  // One element serves both cases: a sale that is already over, and a countdown that runs out
  // while it is shown.
  const ended = <span className={styles.ended}>{SALE_ENDED}</span>;
  if (state === 'ended') return ended;
  if (state === 'none') return null;
  // The assertions hold because saleState answers 'running' only when the sale has both dates.
  return <CountDownTimer className={styles.countdown} end={sale!.end_date!} ended={ended} />;
}
