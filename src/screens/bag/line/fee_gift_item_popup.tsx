/*
 * Shows one free gift in a bottom sheet, with its pictures to page through and its message below.
 * One pager links the pictures with the dots, so the dots follow the page in view.
 */
import type { FreeGiftItem } from '@/shop/bag/free_gift_item';
import type { PageContext } from '@/core/navigation/page_context';
import { CartTracking } from '@/shop/bag/cart_tracking';
import { SafeHtml } from '@/core/utils/safe_html';
import { VemraCustomImage } from '@/screens/frame/custom_image';
import { PageIndicator } from '@/core/scrolling/page_indicator';
import { Pager, usePager } from '@/core/scrolling/pager';
import { VemradialogHeader, vemraCustomBottomSheet } from '@/screens/sheets/custom_bottom_sheet';
import styles from './fee_gift_item_popup.module.css';

export function showFreeGift(context: PageContext, gift: FreeGiftItem): Promise<void> {
  // Recorded here, so whoever opens the popup through this function needs no tracking of its own.
  CartTracking.freeGiftClicked(gift);
  return vemraCustomBottomSheet(context, <FeeGiftItemPopup gift={gift} />, 'SPECIAL GIFT');
}

/** The pictures and the message of a free gift. */
function FeeGiftItemPopup({ gift }: { gift: FreeGiftItem }) {
  // Shared by Pager, which moves it, and PageIndicator, which reads its currentPage; with two
  // separate pagers the dots would not follow.
  const pager = usePager();
  // The dots need at least two pictures: a gallery of 1 shows none, a gallery of 3 shows three.
  // The message is HTML, hence SafeHtml in place of plain text.
  const { mediaGallery, giftMessage } = gift;
  return (
    <>
      <VemradialogHeader title="SPECIAL GIFT" />
      <div className={styles.pictures}>
        <Pager pager={pager}>
          {mediaGallery.map(({ url }, index) => (
            <div key={index} className={styles.picture}>
              <VemraCustomImage url={url} ratio={1.25} />
            </div>
          ))}
        </Pager>
        {mediaGallery.length > 1 && (
          <div className={styles.dots}>
            <PageIndicator
              currentPage={pager.currentPage}
              totalPages={mediaGallery.length}
              selectedColor="var(--accent)"
              dotSize={6}
            />
          </div>
        )}
      </div>
      <SafeHtml className={styles.words} html={giftMessage} />
    </>
  );
}
