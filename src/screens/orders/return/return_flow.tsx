/*
 * Leads the shopper through up to three steps held by ReturnPageController: 'date', 'note' and
 * 'form'. The page renders whichever step the controller reports, and the button at the foot
 * always runs goOn, which checks the form before handing over to returnButtonAction. Form answers
 * live in the controller rather than in the components, so they outlast the sections that come and
 * go.
 */
import { useRef } from 'react';
import { ALTERATION } from '@/shop/orders/request_choices';
import { PageFrame } from '@/screens/frame/page_frame';
import { usePageContext } from '@/core/navigation/page_context';
import { ReturnConfirmation, type OrderLineProps } from '@/shop/navigation/pages';
import { useModel, useOwnModel } from '@/core/state/use_model';
import { usePageLife } from '@/core/state/use_page_life';
import { whenIdle } from '@/core/utils/idle';
import { toCapitalized } from '@/core/utils/texts';
import { DateWidget } from '@/screens/bag/line/date_widget';
import { useScreenLoad } from '@/screens/frame/screen_body';
import { BottomBar } from '../request/bottom_bar';
import { CancelReturnStatus } from '../request/cancel_return_status';
import page from '../request/request_page.module.css';
import { RequestSection } from '../request/request_section';
import { forgetProblem, showProblem } from '../request/show_problem';
import { OrderProductDetail } from '../order_product_detail';
import { hideKeyBoard } from '@/platform/keyboard';
import { ReturnPageController } from './return_page_controller';
import { ReturnForm } from './return_form';
import styles from './return_flow.module.css';

/** The page on which a shopper returns or exchanges a line of an order. */
export default function ReturnFlow(props: OrderLineProps) {
  const { orderLine, orderData } = props;
  const context = usePageContext();
  const controller = useOwnModel(() => new ReturnPageController(props));
  const { step, returnEligibility } = useModel(controller);
  // Hands over the same load that ReturnForm watches, so the reasons can be on their way while an
  // earlier step is still on screen.
  useScreenLoad(controller.reasons);
  // The element that showProblem searches for a matching data-section. Questions must be rendered
  // inside it, or the message appears without any scrolling.
  const list = useRef<HTMLElement>(null);
  // Closes with mayHaveChanged as the page's result, read at the moment of leaving rather than
  // when the page opened.
  const back = () => context.close(controller.mayHaveChanged);
  // Fetches the confirmation page ahead of time, but only when idle, so that it doesn't compete
  // with showing this one.
  usePageLife(() => {
    whenIdle(() => ReturnConfirmation.kind.preload());
  });

  const goOn = () => {
    hideKeyBoard();
    // The questions exist only in the 'form' step. Checking earlier would report a missing reason
    // that the shopper can't yet see and block "Continue".
    const problem = step === 'form' ? controller.problem() : undefined;
    if (problem) showProblem(list.current, problem);
    else void controller.returnButtonAction(context);
  };
  // React lets focus and change events bubble, so these two handlers on main cover every field and
  // radio row inside it.
  return (
    <PageFrame title="Raise Return" screenView="Raise Return" onBack={back} safeAreaReq>
      <main ref={list} className={page.body} onFocus={forgetProblem} onChange={forgetProblem}>
        <OrderProductDetail currency={orderData.currency} line={orderLine} showPrice />
        {step === 'date' && <SelDeliveryDate controller={controller} />}
        {step !== 'date' && returnEligibility && (
          <CancelReturnStatus
            request="return"
            isEligible={returnEligibility.returnable === 1}
            message={returnEligibility.message}
            showRequestNote={step === 'note'}
          />
        )}
        {step === 'form' && <ReturnForm {...props} controller={controller} />}
      </main>
      <BottomBar label={captionOf(controller)} isFinal={step === 'form'} onTap={goOn} />
    </PageFrame>
  );
}

/**
 * Reads deliveredDate without subscribing; ReturnFlow's useModel renders it again after a new date
 * is set.
 */
function SelDeliveryDate({ controller }: { controller: ReturnPageController }) {
  const context = usePageContext();
  const title = 'Please confirm item delivery date:';
  return (
    <RequestSection title={title}>
      <div className={styles.date}>
        <DateWidget
          date={controller.deliveredDate}
          label={title}
          onTap={() => void controller.setDeliveredDate(context)}
        />
      </div>
    </RequestSection>
  );
}

/** The label of the button at the foot of the page. */
function captionOf({ step, returnMethod }: ReturnPageController): string {
  // The step is tested before the method, so a method that is already chosen can't change the
  // label outside the form. On the form, no method gives "Raise Return Request", ALTERATION gives
  // "Submit", and the others show their own value, capitalised.
  if (step !== 'form') return 'Continue';
  if (!returnMethod) return 'Raise Return Request';
  return returnMethod === ALTERATION ? 'Submit' : toCapitalized(returnMethod.value);
}
