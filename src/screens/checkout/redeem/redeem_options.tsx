/*
 * Shows the sum of the shopper's balances in a foldable heading, and below it a field with a
 * button for each balance. The items come from the bag model's answer; a tap passes the item and
 * its typed text to `redeemRemovePoints`, which sends the amount and reprices the bag, and the new
 * answer draws the rows again. The typed text lives in the row's own notifier, so the row's key
 * decides when it is thrown away.
 */
import { useState } from 'react';
import { spacedMoney } from '@/shop/country/money';
import { RedeemableItems } from '@/shop/bag/redeemable_items';
import { usePageContext } from '@/core/navigation/page_context';
import { appModel } from '@/core/state/app_models';
import { ValueNotifier } from '@/core/state/change_notifier';
import { useModel, useValue } from '@/core/state/use_model';
import { digitFormatter } from '@/shop/country/prices';
import { Foldable } from '@/core/widgets/foldable';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import { hideKeyBoard } from '@/platform/keyboard';
import { ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { ShoppingContainer } from '@/screens/bag/sums/shopping_container';
import styles from './redeem_options.module.css';
import { redeemRemovePoints } from './redemption';

/** The balances that can pay part of the order; nothing if the shopper has none. */
export function RedeemOptions() {
  const { answer, currencySymbol } = useModel(appModel(ShoppingBagProv));
  const items = answer?.data?.redeemableItems ?? [];
  if (items.length === 0) return null;
  const balance = items.reduce((sum, item) => sum + item.balance, 0);
  const heading = (
    <span className={styles.heading}>
      <span>
        Redeem <small>({items.map(RedeemableItems.nameOf).join(' / ')})</small>
      </span>
      <strong>Bal : {spacedMoney(digitFormatter(balance), currencySymbol)}</strong>
    </span>
  );
  return (
    <ShoppingContainer>
      <Foldable heading={heading} onToggle={hideKeyBoard}>
        <div className={styles.items}>
          {items.map((item) => (
            // A new key once the shop has taken the amount; until then the typed text stays.
            <RedeemItem
              key={`${item.title} ${item.redeemedAmount}`}
              item={item}
              sign={currencySymbol}
            />
          ))}
        </div>
      </Foldable>
    </ShoppingContainer>
  );
}

function RedeemItem({ item, sign }: { item: RedeemableItems; sign?: string }) {
  const context = usePageContext();
  const { title, balance, redeemedAmount } = item;
  // The starting text is read only when the row is first mounted, so a new redeemed amount gets
  // into the field through the new key. An amount of 0 gives an empty field, and 820.2 gives
  // "820.2".
  const [amount] = useState(() => new ValueNotifier(String(redeemedAmount || '')));
  const typed = useValue(amount);
  // A redeemed amount can only be taken back as a whole: the field is then read-only and the
  // button removes.
  const isRedeemed = redeemedAmount !== 0;
  // An empty field and spaces around the digits pass, while "12.5" shows the problem. A redeemed
  // amount isn't checked, since it may be a fraction.
  const isWrong = !isRedeemed && !/^\d*$/.test(typed.trim());
  return (
    <section aria-label={title}>
      <h3 className={styles.title}>
        {title.toUpperCase()}
        <span>
          BALANCE : <strong>{spacedMoney(digitFormatter(balance), sign)}</strong>
        </span>
      </h3>
      <VemraTextFormField
        controller={amount}
        keyboardType="number"
        noTitle={false}
        hint="Enter Amount"
        readOnly={isRedeemed}
        problem={isWrong ? 'Enter Valid Amount' : undefined}
        fullBox
        suffixIcon={
          <button
            type="button"
            className={styles.action}
            onClick={() => void redeemRemovePoints(context, item, typed)}
          >
            {isRedeemed ? 'REMOVE' : 'REDEEM'}
          </button>
        }
      />
    </section>
  );
}
