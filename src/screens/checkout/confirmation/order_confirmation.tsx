/*
 * Confirms a placed order and clears up after the checkout. The order arrives complete in `model`,
 * so nothing is fetched for display; on opening, the page updates the review prompt, the saved
 * measurements and the shared bag. What it then shows depends on how the order was paid:
 * `isOnline` picks the list of items, and `isCod` picks between a note about a call and one about
 * a mail.
 */
import { addressLine, type AddressModel } from '@/shop/account/address_model';
import type { OrderConfData } from '@/shop/checkout/order_conf_model';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { OrderPage, type OrderConfirmationProps } from '@/shop/navigation/pages';
import { savedCustomizations } from '@/shop/product/sizes/saved_customizations';
import { appModel } from '@/core/state/app_models';
import { usePageLife } from '@/core/state/use_page_life';
import { whenIdle } from '@/core/utils/idle';
import { joined } from '@/core/utils/texts';
import { VemraButtons } from '@/core/widgets/buttons';
import { Icon } from '@/core/widgets/icon';
import {
  setOrderPageVisited,
  setThankYouVisited,
  showReviewPopup,
} from '@/screens/prompts/review_prompt';
import { commonImages } from '@/images/common';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { GiftCardItem } from '@/screens/bag/line/gift_card_item';
import { ProductItem } from '@/screens/bag/line/product_item';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';
import { Congratulations } from './congratulations';
import styles from './order_confirmation.module.css';
import {
  goHome,
  myOrdersRoute,
  orderDetailRoute,
  orderedProductRoute,
  shopMoreRoute,
} from './thank_you_routes';

/** In seconds. The shopper first gets time to read the confirmation. */
const ASK_FOR_REVIEW_AFTER = 5;

/** Shown when the order has been placed. */
export default function OrderConfirmation({ model, isOnline, isCod }: OrderConfirmationProps) {
  const context = usePageContext();
  // May be missing. The page then still shows the congratulations, "PAYMENT MODE: NA" and the
  // buttons, but no address, items or mail note.
  const { data } = model;
  const leave = () => goHome(context);
  // These steps change state outside the page, so they belong here and not in the render, which
  // can run many times.
  usePageLife(() => {
    setOrderPageVisited();
    setThankYouVisited({ setFlag: false });
    showReviewPopup(ASK_FOR_REVIEW_AFTER);
    // The measurements typed for made-to-measure pieces are no longer needed.
    savedCustomizations.forgetEverything();
    appModel(ShoppingBagProv).ordered();
    // Left for an idle moment, so that loading the orders page ahead doesn't compete with drawing
    // this one.
    whenIdle(() => OrderPage.kind.preload());
  });
  // The `!!` before the order id matters, as React would print a bare 0. The mail note is left out
  // for `isCod`, where the congratulations announce a call instead.
  return (
    <PageFrame
      title="Order Confirmed"
      screenView="Order Confirmed"
      onBack={leave}
      showWhatsapp={false}
      safeAreaReq
    >
      <main className={styles.body}>
        <Congratulations isCod={isCod} />
        <button
          type="button"
          className={styles.order}
          onClick={() => orderDetailRoute(context, model)}
        >
          <span>
            {!!data?.orderId && <b>ORDER ID: {data.orderId}</b>}
            PAYMENT MODE: {data?.paymentDetails?.mode ?? 'NA'}
          </span>
          <Icon src={commonImages.arrowLeft} height={20} tint="var(--text-quiet)" />
        </button>
        {data?.shippingAddress && <ShippingAddress address={data.shippingAddress} />}
        {data && <OrderedItems data={data} isOnline={isOnline} />}
        {data?.orderStatus && !isCod && (
          <p className={styles.note}>
            Your order has been placed - you will receive an order confirmation mail shortly with
            expected ship date of your items.
          </p>
        )}
      </main>
      <footer className={styles.bar} data-foot>
        <VemraButtons
          label="SHOP MORE"
          kind="outlined"
          size="low"
          onTap={() => shopMoreRoute(context)}
        />
        <VemraButtons
          label="MY ORDERS"
          kind="outlined"
          size="low"
          onTap={() => myOrdersRoute(context)}
        />
      </footer>
    </PageFrame>
  );
}

function ShippingAddress({ address }: { address: AddressModel }) {
  // The inner join ties the mobile code to the number with a hyphen; the outer one puts the email
  // after a comma.
  return (
    <ShoppingContainer>
      <section className={styles.address}>
        <h2>SHIPPING ADDRESS:</h2>
        <p>{addressLine(address)}</p>
        <p>{joined(', ', joined('-', address.mobileCode, address.mobile), address.email)}</p>
      </section>
    </ShoppingContainer>
  );
}

/** The id of a service that the shop lists among the products; it has no product page. */
const NO_PRODUCT = 330575;

/**
 * Lists the products first and then the gift cards, all in the order's currency. The gift cards'
 * keys carry a prefix, so they can't be confused with the line numbers used as keys for products.
 */
function OrderedItems({ data, isOnline }: { data: OrderConfData; isOnline: boolean }) {
  const context = usePageContext();
  const currencySign = data.currency?.title;
  // An online payment reads `extraItems`, any other order `items`; a missing list counts as empty.
  const lines = (isOnline ? data.extraItems : data.items) ?? [];
  // Gift cards count only when the flag is exactly 1. Otherwise, or when the list is missing, the
  // `||` turns the false or undefined result into an empty list, so that `length` and `map` work
  // below.
  const giftCards = (data.isGiftOrder === 1 && data.giftCardItems) || [];
  // Leaves out the whole section, so that no heading stands above nothing.
  if (lines.length + giftCards.length === 0) return null;
  return (
    <section className={styles.items}>
      <h2>ITEMS YOU ORDERED</h2>
      <ul>
        {lines
          .filter(({ id }) => id !== NO_PRODUCT)
          .map((line, index) => (
            <li key={index}>
              <ProductItem
                currencySign={currencySign}
                line={line}
                compact
                thankyouPage
                onImageTap={() => orderedProductRoute(context, line)}
              />
            </li>
          ))}
        {giftCards.map((card, index) => (
          <li key={`gift card ${index}`}>
            <GiftCardItem currencySign={currencySign} card={card} compact />
          </li>
        ))}
      </ul>
    </section>
  );
}
