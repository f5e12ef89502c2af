/*
 * Waits for the list of reasons, then asks the return questions one after another: reason, photos
 * and method, and finally the section for the chosen method. Every answer is written to
 * ReturnPageController, and its notifications make the next question appear. The order on screen
 * follows the order in which the controller's problem() reports missing answers, so the message
 * always concerns a question that is visible.
 */
import type { CancelReason } from '@/shop/orders/cancel_reason';
import { ALTERATION, EXCHANGE, REFUND, returnSourceConst } from '@/shop/orders/request_choices';
import type { OrderLineProps } from '@/shop/navigation/pages';
import { DataState } from '@/core/state/data_state';
import { useModel } from '@/core/state/use_model';
import { FailedLoad } from '@/screens/frame/screen_body';
import { Loader } from '@/core/widgets/loader';
import { deployment } from '@/platform/deployment';
import { PaymentRefundPriceBreak } from '../price/payment_refund_price_break';
import { RadioRows } from '../request/radio_rows';
import { RefRsnSel } from '../request/ref_rsn_sel';
import { RequestSection } from '../request/request_section';
import { RetRsnSel } from '../request/ret_rsn_sel';
import { bringIntoSight } from '../request/show_problem';
import {
  alterationBill,
  alterationTerms,
  type ReturnPageController,
} from './return_page_controller';
import { refundLabel } from './refund_label';
import { BankSection } from './bank_section';
import { ExchangeSection } from './exchange_section';
import styles from './return_form.module.css';
import { UploadImage } from './upload_image';

interface ReturnFormProps extends OrderLineProps {
  controller: ReturnPageController;
}

/** Asks why the piece is returned, and what the shopper wants instead. */
export function ReturnForm(props: ReturnFormProps) {
  // The load is a model of its own, separate from the controller, and needs its own subscription.
  const { reasons } = props.controller;
  // An answer wins over the state, so questions on screen aren't replaced by a loader or an error
  // as long as there is one. An answer without items gives an empty list; no reason can then be
  // picked, and the later questions stay hidden.
  const { answer, state } = useModel(reasons);
  if (answer) return <Questions {...props} reasons={answer.items ?? []} />;
  return (
    <div className={styles.waiting}>
      {state === DataState.error ? <FailedLoad load={reasons} /> : <Loader />}
    </div>
  );
}

interface QuestionsProps extends ReturnFormProps {
  reasons: readonly CancelReason[];
}

/** Each question appears when the one before has been answered. */
function Questions({ reasons, ...props }: QuestionsProps) {
  const { controller } = props;
  // The method's value is the key of the reply below, so switching from one method to another
  // mounts a new element and bringIntoSight scrolls again. Without the key React would reuse the
  // div and the ref wouldn't run.
  const { selectedReason, returnMethod } = useModel(controller);
  return (
    <>
      <RetRsnSel
        request="return"
        reasons={reasons}
        selectedReason={selectedReason}
        onSelect={(reason) => controller.selReason(reason)}
        comments={controller.comments}
      />
      {selectedReason && (
        <>
          <UploadImage photos={controller.photos} isNeeded={selectedReason.productPhotoRequired} />
          <RequestSection title="Return Method" section="method">
            <RadioRows
              label="Return Method"
              rows={returnSourceConst}
              chosen={returnMethod}
              onChoose={(method) => controller.updateReturnGroup(method)}
            >
              {({ title }) => title}
            </RadioRows>
          </RequestSection>
        </>
      )}
      {returnMethod && (
        <div key={returnMethod.value} ref={bringIntoSight} className={styles.reply}>
          {returnMethod === EXCHANGE && <ExchangeSection exchange={controller.exchange} />}
          {returnMethod === ALTERATION && <AlterationWith />}
          {returnMethod === REFUND && <Refund {...props} />}
        </div>
      )}
    </>
  );
}

/**
 * Has no inputs: once a reason is chosen and any photos it needs are added, an alteration can be
 * sent as it is.
 */
function AlterationWith() {
  return (
    <RequestSection title="Alteration request" note={alterationTerms}>
      <p className={styles.bill}>
        {alterationBill} <b>{deployment.supportEmail}</b>
      </p>
    </RequestSection>
  );
}

function Refund({ controller, orderLine, orderData }: ReturnFormProps) {
  // needsBank depends on both the order and the choice. For an order paid by "Cod", the original
  // source asks for bank details and the wallet doesn't, so the section can come and go as the
  // shopper switches. The price breakdown shows even before a choice, when refundLabel gives
  // undefined.
  const { refundSource, needsBank, bank } = useModel(controller);
  return (
    <>
      <RefRsnSel
        refundSource={refundSource}
        onSelect={(source) => controller.updateRefundGroup(source)}
      />
      {needsBank && <BankSection bank={bank} />}
      <PaymentRefundPriceBreak
        line={orderLine}
        order={orderData}
        kind="refund"
        refundSource={refundLabel(refundSource)}
        isOpenAtFirst
      />
    </>
  );
}
