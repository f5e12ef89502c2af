import type { CancelReason } from '@/core/models/orders/cancel_reason';
import type { OrderData } from '@/core/models/orders/my_order_model';
import type { OrderLineItems } from '@/core/models/orders/order_line_items';
import {
  ALTERATION,
  EXCHANGE,
  REFUND,
  returnSourceConst,
} from '@/core/models/orders/request_choices';
import { useModel } from '@/core/state/use_model';
import { settings } from '@/platform/settings';
import { PaymentRefundPriceBreak } from '@/module/orders/request/payment_refund_price_break';
import { RadioRows } from '@/module/orders/request/radio_rows';
import { RefRsnSel } from '@/module/orders/request/ref_rsn_sel';
import { RequestSection } from '@/module/orders/request/request_section';
import { RetRsnSel } from '@/module/orders/request/ret_rsn_sel';
import {
  alterationBill,
  alterationTerms,
  type ReturnPageController,
} from '../data/return_page_controller';
import { refundLabel } from '../refund_label';
import { BankSection } from './bank_section';
import { ExchangeSection } from './exchange_section';
import styles from './return_form.module.css';
import { UploadImage } from './upload_image';

interface ReturnFormProps {
  controller: ReturnPageController;
  reasons: readonly CancelReason[];
  order: OrderData;
  line: OrderLineItems;
}

/** Why the piece comes back, and what the shopper wants for it. One answer leads to the next question. */
export function ReturnForm({ controller, reasons, order, line }: ReturnFormProps) {
  const { selectedReason, returnMethod, refundSource, needsBank } = useModel(controller);
  return (
    <>
      <div className={styles.section} data-section="reason">
        <RetRsnSel
          request="return"
          reasons={reasons}
          selectedReason={selectedReason}
          onSelect={(reason) => controller.selReason(reason)}
          comments={controller.comments}
        />
      </div>
      {selectedReason && (
        <>
          <UploadImage photos={controller.photos} isNeeded={selectedReason.productPhotoRequired} />
          <div data-section="method">
            <RequestSection title="Return Method">
              <RadioRows
                label="Return Method"
                rows={returnSourceConst}
                chosen={returnMethod}
                onChoose={(method) => controller.updateReturnGroup(method)}
              >
                {({ title }) => title}
              </RadioRows>
            </RequestSection>
          </div>
        </>
      )}
      {returnMethod === EXCHANGE && <ExchangeSection exchange={controller.exchange} />}
      {returnMethod === ALTERATION && <AlterationWith />}
      {returnMethod === REFUND && (
        <>
          <div data-section="refund">
            <RefRsnSel
              refundSource={refundSource}
              onSelect={(source) => controller.updateRefundGroup(source)}
            />
          </div>
          {needsBank && <BankSection bank={controller.bank} />}
          <PaymentRefundPriceBreak
            line={line}
            order={order}
            kind="refund"
            refundSource={refundLabel(refundSource)}
            isOpenAtFirst
          />
        </>
      )}
    </>
  );
}

function AlterationWith() {
  return (
    <RequestSection title="Alteration request" note={alterationTerms}>
      <p className={styles.bill}>
        {alterationBill} <b>{settings.supportEmail}</b>
      </p>
    </RequestSection>
  );
}
