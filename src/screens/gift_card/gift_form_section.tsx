/*
 * Draws the form in which a gift card is filled in, and sends it to the bag. The texts and the
 * currency live in the model passed as gift, so the components here hold no copy and redraw by
 * subscribing to it. The button hides the keyboard, waits for the model's answer, and then either
 * calls onDone or shows the first problem among the fields. The currency list is loaded at the
 * moment the drop-down asks for its items.
 */
import { useRef } from 'react';
import { whileBusy } from '@/core/state/loader';
import type { ValueNotifier } from '@/core/state/change_notifier';
import { useModel, useValue } from '@/core/state/use_model';
import { spacedMoney } from '@/shop/country/money';
import { digitFormatter } from '@/shop/country/prices';
import { VemraButtons } from '@/core/widgets/buttons';
import { DropDownSearchTextField } from '@/screens/sheets/drop_down_search_text_field';
import { showFirstProblem } from '@/core/forms/first_problem';
import { VemraTextFormField } from '@/core/forms/text_form_field';
import type { KeyboardType } from '@/core/forms/text_rules';
import { VemraForm } from '@/core/forms/vemra_form';
import { hideKeyBoard } from '@/platform/keyboard';
import type { GiftCardProv } from './gift_card_prov';
import styles from './gift_form_section.module.css';

interface GiftFormSectionProps {
  gift: GiftCardProv;
  /** Called when the shop has accepted the card. */
  onDone: () => void;
}

/** The form of a gift card, with the button that puts it into the bag. */
export function GiftFormSection({ gift, onDone }: GiftFormSectionProps) {
  // The element wraps every field, which gives showFirstProblem one place to search after a
  // refused send.
  const form = useRef<HTMLDivElement>(null);
  const send = async () => {
    hideKeyBoard();
    // The wait comes first because onDone may run only after a truthy answer; any other answer
    // leaves the form open and goes on to the next line.
    if (await gift.addUpdatetoBagGiftCard()) return onDone();
    await showFirstProblem(form.current);
  };
  return (
    <div ref={form} className={styles.form}>
      <VemraForm formKey={gift.giftFormKey}>
        <Field controller={gift.senderNameController} title="Your Name" keyboardType="name" />
        <div className={styles.value}>
          <CurrencyDropDown gift={gift} />
          <AmountField gift={gift} />
        </div>
        <Field
          controller={gift.recipientNameController}
          title="Recipient Name"
          keyboardType="name"
          autoComplete="off"
        />
        <Field
          controller={gift.recipientEmailController}
          title="Recipient Email"
          keyboardType="email"
          autoComplete="off"
        />
        <Field
          controller={gift.specialMessageController}
          title="Special Message"
          hint="Write a message (100 characters)"
          keyboardType="text"
          optional
          maxLength={100}
          maxLine={4}
        />
      </VemraForm>
      <div className={styles.foot}>
        <PayableAmount gift={gift} />
        <div className={styles.button}>
          <VemraButtons
            label={gift.isEdit ? 'Update Gift Card' : 'ADD TO BAG'}
            onTap={() => void send()}
          />
        </div>
      </div>
    </div>
  );
}

interface FieldProps {
  controller: ValueNotifier<string>;
  title: string;
  keyboardType: KeyboardType;
  hint?: string;
  optional?: boolean;
  maxLength?: number;
  maxLine?: number;
  autoComplete?: string;
  problem?: string;
}

/**
 * Without a hint the title is shown in its place, so "Your Name" serves as both. An empty hint
 * would stay empty, because ?? replaces only null and undefined.
 */
const Field = ({ hint, title, ...field }: FieldProps) => (
  <VemraTextFormField {...field} title={title} hint={hint ?? title} counter={null} />
);

function AmountField({ gift }: { gift: GiftCardProv }) {
  const typed = useValue(gift.amountController);
  // An empty field is not marked here, so an untouched form shows no error. Text that leaves
  // selectedAmount at 0, such as "0", is marked while typing.
  const isWrong = typed !== '' && gift.selectedAmount === 0;
  return (
    <Field
      controller={gift.amountController}
      title="Amount"
      hint="E.g : 1000"
      keyboardType="number"
      maxLength={7}
      autoComplete="off"
      problem={isWrong ? 'Enter Valid Amount' : undefined}
    />
  );
}

function CurrencyDropDown({ gift }: { gift: GiftCardProv }) {
  const selected = useModel(gift, ({ selectedCurrency }) => selectedCurrency);
  const currencies = async () => {
    // The list is fetched only while the model has none, so opening the drop-down again reuses it.
    // If the fetch leaves the data unset, the result is undefined.
    if (!gift.currencyCodeModel.data) await whileBusy(() => gift.getCurrencyCodesList());
    return gift.currencyCodeModel.data?.currencyDatas;
  };
  return (
    <div>
      <span className={styles.title}>Currency</span>
      <DropDownSearchTextField
        hint="Select Currency"
        selected={selected}
        items={currencies}
        onChanged={(currency) => void gift.setCurencyCode(currency)}
      />
    </div>
  );
}

/** Empty while a card of the bag keeps its amount: then there is nothing new to pay. */
function PayableAmount({ gift }: { gift: GiftCardProv }) {
  // The returned text is not needed: the call subscribes to it, so that the total is drawn again
  // while the amount is typed. Both hooks stay above the early return, since React needs the same
  // hooks on each draw.
  useValue(gift.amountController);
  const { currencySign, selectedAmount, hasOldAmount } = useModel(gift);
  if (hasOldAmount) return null;
  return (
    <p className={styles.payable}>
      Total Payable
      <strong>{spacedMoney(digitFormatter(selectedAmount), currencySign)}</strong>
    </p>
  );
}
