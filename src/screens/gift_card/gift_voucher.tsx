/*
 * Shows a voucher that mirrors the gift card being filled in, and below it the smallest amount
 * allowed. Nothing is stored here: each part subscribes to just the piece of the model that it
 * draws, so typing an amount redraws the figure and not the whole voucher.
 */
import { useModel } from '@/core/state/use_model';
import { spacedMoney } from '@/shop/country/money';
import { digitFormatter } from '@/shop/country/prices';
import { checkoutImages } from '@/images/checkout';
import type { GiftCardProv } from './gift_card_prov';
import styles from './gift_voucher.module.css';

/** A preview of the gift card, with the smallest amount that it can have. */
export function GiftVoucher({ gift }: { gift: GiftCardProv }) {
  return (
    <>
      <div className={styles.voucher}>
        <h2 className={styles.heading}>
          Gift
          <br />
          Voucher
        </h2>
        <div className={styles.worth}>
          <Amount gift={gift} />
          <p>
            Gift the finest of luxury fashion. Our e-gift card is ideal for someone who knows their
            own taste. Give the gift of choice!
          </p>
        </div>
        <img className={styles.bow} src={checkoutImages.giftBow} alt="" width={72} height={44} />
      </div>
      <GiftCardDetails gift={gift} />
    </>
  );
}

function Amount({ gift }: { gift: GiftCardProv }) {
  const sign = useModel(gift, ({ currencySign }) => currencySign);
  // The subscription is to the typed text, but the number is taken from the model, which holds the
  // amount as a number.
  const amount = useModel(gift.amountController, () => gift.selectedAmount);
  // An amount of 0 gives an empty text, so the voucher shows no figure until there is a usable
  // amount. The length of the text goes to the stylesheet as --letters, which is 0 in that case.
  const value = amount > 0 ? spacedMoney(digitFormatter(amount), sign) : '';
  return (
    <output className={styles.amount} aria-label="Value" style={{ '--letters': value.length }}>
      {value}
    </output>
  );
}

function GiftCardDetails({ gift }: { gift: GiftCardProv }) {
  const least = useModel(gift, ({ leastAmount }) => leastAmount);
  return <p className={styles.details}>Gift Card Details {least && `(Min amount : ${least})`}</p>;
}
