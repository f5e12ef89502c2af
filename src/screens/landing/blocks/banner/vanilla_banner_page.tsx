/*
 * Draws a banner that is a picture with an optional sale overlay, either alone or once for each
 * entry of a card. A tap opens the link while the sale has not ended, and otherwise shows a toast,
 * but it is reported in both cases.
 */
import type { BannerTimer } from '@/shop/landing/landing_model';
import { usePageContext } from '@/core/navigation/page_context';
import { customSnackBar } from '@/core/popups/toast';
import { CustomImage } from '@/screens/frame/custom_image';
import { openBlock, trackTap } from '../../open_block';
import { Block, TapTarget, type BlockProps } from '../block';
import { CountDownTimer } from '../timer/count_down_timer';
import { hasEnded, SALE_ENDED, saleState } from './sale';
import styles from './vanilla_banner_page.module.css';

interface VanillaBannerProps extends BlockProps {
  columnIndex: number;
}

/** A banner whose picture contains its words; the countdown of a sale is drawn over it. */
export function VanillaBannerPage(props: VanillaBannerProps) {
  // Taking fromListing out here keeps it away from place, which is handed on to openBlock and
  // trackTap.
  const { card, columnIndex, fromListing = false, ...place } = props;
  const context = usePageContext();
  const { image, url, url_tag, screen_title: title, banner_timer: sale } = card;
  // This return stands below the hook because React needs the same hooks to run on each draw.
  if (!image) return null;

  const tap = () => {
    const name = title ?? '';
    const about = { column: columnIndex, label: name, section: name, link: url ?? '' };
    // openBlock is skipped after the end of the sale, so the tap has to be reported here by
    // itself.
    if (hasEnded(sale)) {
      trackTap(place, about);
      customSnackBar(SALE_ENDED);
    } else openBlock(context, place, { url_tag, url, title }, about);
  };
  return (
    <Block space={fromListing ? 5 : 24}>
      <TapTarget onTap={tap}>
        <CustomImage
          url={image}
          fit="fill"
          alt={title}
          place={`${place.pageName} ${place.blockIndex} ${columnIndex}`}
          eager={!place.blockIndex}
        />
        <SaleOverlay sale={sale} />
      </TapTarget>
    </Block>
  );
}

function SaleOverlay({ sale }: { sale?: BannerTimer }) {
  const state = saleState(sale);
  // A sale that has not begun, lacks a date or ends absurdly late gets no overlay. The test of
  // sale itself also lets the lines below read its position and colour.
  if (!sale || state === 'none') return null;
  return (
    <span className={styles.overlay} data-position={sale.position} data-color={sale.color}>
      {state === 'ended' ? (
        'Sale Ended'
      ) : (
        <CountDownTimer end={sale.end_date!} ended="Sale Ended" />
      )}
    </span>
  );
}

/** A banner for each entry of the card. */
export function MultiVanillaBanner({ card, ...place }: BlockProps) {
  // A card without a list draws nothing. An entry without a picture is skipped but keeps its
  // number, so if the second of three has none, the third still reports column 2.
  return card.list?.map((child, index) => (
    <VanillaBannerPage
      key={index}
      {...place}
      fromListing={false}
      card={child}
      columnIndex={index}
    />
  ));
}
