import { useId, useState } from 'react';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { useModel } from '@/core/state/use_model';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { CustomCheckbox } from '@/core/forms/custom_checkbox';
import { PaymentProv } from './payment_prov';
import styles from './pay_options.module.css';

/** The ways to pay, if there is anything left to pay, and the terms to agree to. */
export function PayOptions() {
  const { termsAccepted } = useModel(appModel(PaymentProv));
  const isPaid = useModel(appModel(ShoppingBagProv), (bag) => bag.isPaid);
  // Terms that were declined stay visible, so that the checkbox doesn't vanish when it is ticked.
  const [wereDeclined, setDeclined] = useState(!termsAccepted);
  if (!termsAccepted && !wereDeclined) setDeclined(true);
  if (isPaid && !wereDeclined) return null;
  return (
    <section className={styles.options}>
      {!isPaid && <Ways />}
      <IagreeWigdet />
    </section>
  );
}

function Ways() {
  const payment = useModel(appModel(PaymentProv));
  const { paymentGroups, selPayemntMethod, groupPayments, selectedPayment } = payment;
  // Another payment page may be open below, and its radio buttons are a group of their own.
  const name = useId();
  return (
    <>
      <h2>SELECT PAYMENT METHOD</h2>
      {paymentGroups.length > 1 && (
        <div className={styles.groups}>
          {paymentGroups.map((group) => (
            <button
              key={group}
              type="button"
              aria-pressed={group === selPayemntMethod}
              onClick={() => payment.selPaymentMethod(group)}
            >
              {group}
            </button>
          ))}
        </div>
      )}
      {groupPayments.map((way, index) => (
        <label key={index} className={styles.way}>
          <input
            type="radio"
            name={name}
            checked={way === selectedPayment}
            onChange={() => payment.selectPaymentOptions(way)}
          />
          {way.title}
        </label>
      ))}
    </>
  );
}

function IagreeWigdet() {
  const context = usePageContext();
  const payment = useModel(appModel(PaymentProv));
  return (
    <div className={styles.terms}>
      <CustomCheckbox checked={payment.termsAccepted} onTap={() => payment.checkTerms()}>
        I agree to the terms and conditions
      </CustomCheckbox>
      <button type="button" onClick={() => payment.openTermsPage(context)}>
        (read T&amp;C)
      </button>
    </div>
  );
}
