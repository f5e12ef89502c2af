/*
 * Lets the shopper cancel an order line once the reasons have loaded. Whether the line is
 * cancellable decides between the form with a Cancel Order button and a status text with a Back
 * button. The choices live in the controller: a press first asks it for a problem, shows that at
 * the form if there is one, and otherwise sends the request.
 */
import { useRef } from 'react';
import type { CancelReason } from '@/shop/orders/cancel_reason';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import type { OrderLineProps } from '@/shop/navigation/pages';
import { useOwnModel } from '@/core/state/use_model';
import { ScreenBody } from '@/screens/frame/screen_body';
import { BottomBar } from '../request/bottom_bar';
import { CancelReturnStatus } from '../request/cancel_return_status';
import { PaymentRefundPriceBreak } from '../price/payment_refund_price_break';
import { RefRsnSel } from '../request/ref_rsn_sel';
import styles from '../request/request_page.module.css';
import { RetRsnSel } from '../request/ret_rsn_sel';
import { forgetProblem, showProblem } from '../request/show_problem';
import { OrderProductDetail } from '../order_product_detail';
import { CancelOrderController } from './cancel_order_controller';

/** Cancels a line of an order, or says why it can't be cancelled any more. */
export default function CancellationPage(props: OrderLineProps) {
  const { orderLine: line, orderData: order } = props;
  const context = usePageContext();
  const controller = useOwnModel(() => new CancelOrderController(props));
  // Marks the part of the page where a problem is shown. Focus and change events from its fields
  // bubble up to it in React and clear the problem; the bottom bar lies outside, so pressing
  // Cancel Order doesn't set off those handlers.
  const body = useRef<HTMLElement>(null);
  // Closes with true as soon as a request was sent, even a refused one, so the opener learns that
  // its order may be out of date. A successful cancel of an unshipped line closes with 'cancelled'
  // from the controller instead.
  const leave = () => context.close(controller.mayHaveChanged);
  const cancel = () => {
    const problem = controller.problem();
    if (problem) showProblem(body.current, problem);
    else void controller.cancelOrderItem(context);
  };

  // Eligibility may be null or absent; the line then counts as not cancellable and the form is
  // left out.
  const { cancellable = false, message, actionNote } = line.cancelEligibility ?? {};
  return (
    <PageFrame title="Cancel Order" screenView="Cancel Order" onBack={leave} safeAreaReq>
      <ScreenBody load={controller}>
        {({ items = [] }) => (
          <>
            <main
              ref={body}
              className={styles.body}
              onFocus={forgetProblem}
              onChange={forgetProblem}
            >
              <OrderProductDetail currency={order.currency} line={line} showPrice />
              <CancelReturnStatus
                request="cancel"
                isEligible={cancellable}
                message={message}
                showRequestNote={!cancellable}
                actionNote={actionNote}
              />
              {cancellable && <Form {...props} controller={controller} reasons={items} />}
            </main>
            {cancellable ? (
              <BottomBar label="Cancel Order" isFinal onTap={cancel} />
            ) : (
              <BottomBar label="Back" onTap={leave} />
            )}
          </>
        )}
      </ScreenBody>
    </PageFrame>
  );
}

interface FormProps extends OrderLineProps {
  controller: CancelOrderController;
  reasons: CancelReason[];
}

/**
 * The choices are read from the controller at each draw and written back through its methods, so
 * Form depends on the page being drawn again after a change. On an order paid by UPI the refund
 * part appears once a reason is chosen; with COD it stays hidden.
 */
function Form({ controller, reasons, orderLine, orderData }: FormProps) {
  const { selectedReason, refundSource, refundUiDisplayLogic } = controller;
  return (
    <>
      <RetRsnSel
        request="cancel"
        reasons={reasons}
        selectedReason={selectedReason}
        onSelect={controller.selectReason}
        comments={controller.commentController}
      />
      {refundUiDisplayLogic && (
        <>
          <RefRsnSel refundSource={refundSource} onSelect={controller.updateRefundGroup} />
          <PaymentRefundPriceBreak line={orderLine} order={orderData} kind="payment" />
        </>
      )}
    </>
  );
}
