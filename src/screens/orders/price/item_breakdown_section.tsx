/*
 * Draws the lower part of an order's details page for one line: what it cost, where it and the
 * bill go, and what else was ordered. All of it comes from one `details` object, which holds two
 * orders. The price is read from `currentOrderData` and the current line, the addresses and the
 * other lines from `fullOrderData`. An address that is missing is left out with its caption.
 */
import { useState } from 'react';
import type { MyOrderAddress } from '@/shop/orders/my_order_model';
import { joined, known } from '@/core/utils/texts';
import { OrderItem } from '../order_item';
import styles from './item_breakdown_section.module.css';
import type { OrderDetails } from '../details/order_details_controller';
import { PriceBreakdown } from './price_breakdown';

/** The price of the line, the addresses, and the other lines of the order. */
export function ItemBreakdownSection({ details }: { details: OrderDetails }) {
  // Keep the two orders apart: `order` supplies the rows and the header's saving, while the total
  // and the last row's saving belong to the line itself.
  const { currentOrderData: order, currentOrderLineItem: line, fullOrderData } = details;
  const { shippingAddress, billingAddress } = fullOrderData;
  return (
    <section className={styles.card}>
      {line.isFreeGift ? (
        <p className={styles.gift}>Free Gift</p>
      ) : (
        <PriceBreakdown
          order={order}
          isItem
          total={line.itemTotalAmount}
          saved={order.saveAmount}
          savings={line.itemSaveAmount}
          rows={order.priceBreakup}
          pgDiscountCode={line.pgDiscountCode}
        />
      )}
      {shippingAddress && <AddressSection caption="DELIVERING TO:" address={shippingAddress} />}
      {billingAddress && <AddressSection caption="BILLING TO:" address={billingAddress} />}
      <OtherItemOrder details={details} />
    </section>
  );
}

/**
 * The inner `joined` calls tie closely related parts together before the outer ones add commas:
 * city "Pune", code "411001", state "Maharashtra" and country "India" give "Pune - 411001,
 * Maharashtra, India."
 */
function AddressSection({ caption, address }: { caption: string; address: MyOrderAddress }) {
  const { name = '', landmark, locality, city, postalcode, state, country } = address;
  const { mobileCode, phone, email } = address;
  return (
    <div className={styles.address}>
      <h2>{caption}</h2>
      <b>{name}</b>
      <p>{joined(', ', address.address, joined(' ', locality, landmark))}</p>
      <p>{joined(', ', joined(' - ', city, postalcode), state, country)}.</p>
      <p className={styles.reach}>
        {known(phone) && <span>{joined(' ', mobileCode, phone)}</span>}
        {known(email) && <span>{email}</span>}
      </p>
    </div>
  );
}

/** How many other lines show before the shopper asks for all. */
const AT_FIRST = 2;

function OtherItemOrder({ details }: { details: OrderDetails }) {
  const { fullOrderData: order, currentOrderLineItem } = details;
  // Nothing sets this back to false, so the list stays open as long as the section is mounted. The
  // hook must stay above the early return below, to run on each render.
  const [isOpen, setOpen] = useState(false);
  // The current line is recognised by its id, not by being the same object. If it is the order's
  // only line, the whole block disappears, heading included.
  const others = (order.orderLineItems ?? []).filter(
    ({ orderDetailId }) => orderDetailId !== currentOrderLineItem.orderDetailId,
  );
  if (others.length === 0) return null;
  // With five other lines, two show and the button reads "+3 more items". After the tap all five
  // show, `more` is 0 and the button goes. The heading counts all five from the start.
  const shown = isOpen ? others : others.slice(0, AT_FIRST);
  const more = others.length - shown.length;
  return (
    <div className={styles.others}>
      <h2>{`OTHER ITEMS IN THIS ORDER - ${others.length} ITEMS`}</h2>
      <ul>
        {shown.map((line, index) => (
          <OrderItem key={line.orderDetailId ?? index} line={line} order={order} onDetailsPage />
        ))}
      </ul>
      {more > 0 && (
        <button type="button" className={styles.more} onClick={() => setOpen(true)}>
          {`+${more} more items`}
        </button>
      )}
    </div>
  );
}
