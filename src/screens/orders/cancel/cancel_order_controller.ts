import type { CancelReason, CancelReasonList } from '@/shop/orders/cancel_reason';
import { statusWord } from '@/shop/orders/order_line_items';
import type { RefundSources } from '@/shop/orders/request_choices';
import type { PageContext } from '@/core/navigation/page_context';
import { CancelConfirmation, type OrderLineProps } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { MyOrderProvider } from '@/shop/orders/my_order_provider';
import { ValueNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { track } from '@/shop/tracking/track';
import type { Problem } from '../request/show_problem';
import { lineDetails, lineLabel } from '../order_line';

const NO_REASONS = { error: "it's not you it's us!", errorState: 'ourFault' } as const;

/** The form that cancels a line of an order: the reason, and where the money goes. */
export class CancelOrderController extends ScreenLoad<CancelReasonList> {
  readonly commentController = new ValueNotifier('');
  selectedReason: CancelReason | undefined;
  refundSource: RefundSources | undefined;
  /** True once a request was sent. Even without an answer, the shop may have cancelled the line. */
  mayHaveChanged = false;

  constructor(private readonly about: OrderLineProps) {
    super(async () => {
      const reasons = await MyOrderProvider.fetchCancelReasons();
      return reasons.items?.length ? reasons : NO_REASONS;
    });
  }

  private get isPaid(): boolean {
    return this.about.orderData.paymentMethod !== 'COD';
  }

  /** Whether to ask where the money goes: a reason is chosen and the line has been paid. */
  get refundUiDisplayLogic(): boolean {
    return this.selectedReason !== undefined && this.isPaid;
  }

  readonly selectReason = (reason: CancelReason): void => {
    this.selectedReason = reason;
    this.notifyListeners();
  };

  readonly updateRefundGroup = (source: RefundSources): void => {
    this.refundSource = source;
    this.notifyListeners();
  };

  problem(): Problem | undefined {
    if (this.selectedReason?.id === undefined) {
      return { text: 'Select cancellation reason', section: 'reason' };
    }
    const isOpen = this.isPaid && !this.refundSource;
    return isOpen ? { text: 'Select refund source', section: 'refund' } : undefined;
  }

  async cancelOrderItem(page: PageContext): Promise<void> {
    const { about, refundSource } = this;
    const { orderData: order, orderLine: line } = about;
    const refundTarget = this.isPaid ? refundSource?.value : undefined;
    track('Cancel Order Initiated', 'Cancel Order', lineLabel(order, line), {
      ...lineDetails(order, line),
      refund_source: refundTarget,
      eligible_for_cancel: line.cancelEligibility?.cancellable,
    });
    this.mayHaveChanged = true;
    const { success } = await whileBusy(() =>
      MyOrderProvider.cancelOrderItem({
        orderId: order.orderId ?? 0,
        orderDetailId: line.orderDetailId ?? 0,
        status: statusWord(line),
        reasonId: this.selectedReason?.id ?? 0,
        comments: this.commentController.value,
        refundTarget: refundTarget ?? '',
      }),
    );
    if (!success) return;
    if (line.status?.message?.toLowerCase() === 'shipped') {
      // The line has already shipped, so the shop has to check whether it can still stop the
      // parcel.
      void routePushReplace(page, CancelConfirmation({ ...about, refundSource }));
    } else page.close('cancelled');
  }
}
