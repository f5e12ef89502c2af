/*
 * Draws the gift section of the bag: a rail of gift tiles and a sentence that tells the gift's
 * worth, either of which can appear without the other. A tap on a tile opens the popup with the
 * gift's full gallery.
 */
import type { FreeGiftItem } from '@/shop/bag/free_gift_item';
import { money } from '@/shop/country/money';
import { usePageContext, type PageContext } from '@/core/navigation/page_context';
import { SafeHtml } from '@/core/utils/safe_html';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { openSheet } from '@/screens/sheets/open_sheet';
import styles from './free_gift.module.css';

interface FreeGiftProps {
  /** The gift's price if it were bought. */
  worth?: string;
  /**
   * A tile shows just the first picture of its gift, and the optional access there lets a gift
   * with an empty gallery still be drawn.
   */
  gifts?: FreeGiftItem[];
}

/** The free gifts that come with the order. */
export function FreeGift({ worth, gifts = [] }: FreeGiftProps) {
  // Has to stay above the early return, as React needs the same hooks to run on every draw.
  const context = usePageContext();
  // An empty worth counts as none. With no worth and one gift the rail appears without the
  // sentence.
  if (!worth && gifts.length === 0) return null;
  return (
    <section className={styles.gift}>
      <h2>SPECIAL GIFT</h2>
      {gifts.length > 0 && (
        <div className={styles.rail}>
          {gifts.map((gift, index) => (
            <button
              key={gift.id ?? index}
              type="button"
              className={styles.tile}
              onClick={() => void openGift(context, gift)}
            >
              <VemraCustomImage url={gift.mediaGallery[0]?.url} width={200} height={170} />
              <SafeHtml className={styles.words} html={gift.giftMessage} />
            </button>
          ))}
        </div>
      )}
      {worth && (
        <p className={styles.message}>
          <b>Congratulations!</b>
          You get a gorgeous free gift worth <b>{money(worth)}</b>
        </p>
      )}
    </section>
  );
}

/**
 * The import sits inside the function, so the popup's code is asked for on a tap and not with the
 * bag page.
 */
const openGift = (context: PageContext, gift: FreeGiftItem): Promise<void> =>
  openSheet(
    context,
    ({ showFreeGift }) => showFreeGift(context, gift),
    import('./fee_gift_item_popup'),
  );
