/*
 * Hands one `GiftCardProv` to the voucher, the form and the section of terms and questions, so
 * that all three work on the same card. Opening the page starts two independent loads, the
 * questions and the currencies, and their answers reach the sections through that model. A
 * finished form is emptied and the page stays open for another card.
 */
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { routeUntillHomeOrBackWillpop } from '@/shop/navigation/router';
import { useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { track } from '@/shop/tracking/track';
import { whenIdle } from '@/core/utils/idle';
import { useReturnOfConnection } from '@/screens/frame/screen_body';
import { loadSheets } from '@/screens/sheets/open_sheet';
import { GiftCardProv } from './gift_card_prov';
import styles from './gift_card_page.module.css';
import { GiftExpansionSection } from './gift_expansion_section';
import { GiftFormSection } from './gift_form_section';
import { GiftVoucher } from './gift_voucher';

/** The page on which a shopper writes a gift card and puts it into her bag. */
export default function GiftCardPage({ fromDeepLink = false }: { fromDeepLink?: boolean }) {
  const context = usePageContext();
  const gift = useOwnModel(() => new GiftCardProv());
  // Also given to the frame as `extraOnCartWish`, so it has to stay usable for more than the back
  // button.
  const back = () => routeUntillHomeOrBackWillpop(context, fromDeepLink);
  const load = () => {
    void gift.loadFaq();
    void gift.getCurrencyCodesList();
  };
  usePageLife(() => {
    track('Gift Card Page Viewed', 'Gift Card', '');
    load();
    // The sheets are fetched ahead only when the browser is idle, so that they don't compete with
    // the page's own loads.
    whenIdle(loadSheets);
  });
  // A missing least amount is the sign that the currencies haven't loaded. If it is there, a
  // regained connection loads nothing again.
  useReturnOfConnection(() => {
    if (gift.leastAmount === undefined) load();
  });

  return (
    <PageFrame
      title="Gift Card"
      screenView="Gift Card Page"
      onBack={back}
      showCart
      showNotication
      showWishlist
      extraOnCartWish={back}
      safeAreaReq
    >
      <main className={styles.page}>
        <article className={styles.card}>
          <GiftVoucher gift={gift} />
          <GiftFormSection gift={gift} onDone={() => gift.resetFields()} />
        </article>
        <GiftExpansionSection gift={gift} />
      </main>
    </PageFrame>
  );
}
