/*
 * Keeps the answers of one return and leads it from a first step to the form and then to the shop.
 * The constructor picks the first step from the state of the order line, and returnButtonAction
 * does what the current step asks for. The setters store an answer and notify the listeners, while
 * problem() finds the first gap in those answers. Sending reads returnMethod as present, so
 * problem() has to come back undefined before the form is sent. Photos, exchange and bank details
 * live in objects of their own, which are read when the request is put together.
 */
import type { CancelReason } from '@/shop/orders/cancel_reason';
import { statusWord } from '@/shop/orders/order_line_items';
import {
  ALTERATION,
  EXCHANGE,
  REFUND,
  TO_ORIGINAL_SOURCE,
  type RefundSources,
  type ReturnSources,
} from '@/shop/orders/request_choices';
import type { PageContext } from '@/core/navigation/page_context';
import { ReturnConfirmation, type OrderLineProps } from '@/shop/navigation/pages';
import { routePushReplace } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import {
  ReturnRepoProvider,
  type Eligibility,
  type ReturnAnswer,
} from '@/shop/orders/return_repo_provider';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { track } from '@/shop/tracking/track';
import { localDayOf, today } from '@/core/popups/calendar';
import { customSnackBar } from '@/core/popups/toast';
import { CustomPopup } from '@/screens/frame/custom_popup';
import { pickDate } from '@/core/popups/date_picker';
import type { Problem } from '../request/show_problem';
import { lineDetails, lineLabel, RETURN_REQUESTED } from '../order_line';
import { deployment } from '@/platform/deployment';
import { BankDetails } from './bank_details';
import { Exchange } from './exchange';
import { ReturnPhotos } from './return_photos';

/**
 * The steps of a return: the shopper confirms the delivery date, reads whether the line can be
 * returned, and fills in the form.
 */
type Step = 'date' | 'note' | 'form';

/** The return of one line of an order, from the delivery date to the shop's answer. */
export class ReturnPageController extends ChangeNotifier {
  readonly reasons = new ScreenLoad(() => ReturnRepoProvider.fetchReturnReasons());
  readonly comments = new ValueNotifier('');
  readonly photos = new ReturnPhotos();
  readonly exchange: Exchange;
  readonly bank = new BankDetails();
  /**
   * The methods here only ever move it on to 'form'; none goes back to 'date' or 'note'.
   */
  step: Step;
  /**
   * Starts as what the order line says and is replaced by the shop's answer once a delivery date
   * is confirmed.
   */
  returnEligibility: Eligibility | undefined;
  /** Such as "2027-02-14". */
  deliveredDate: string | undefined;
  selectedReason: CancelReason | undefined;
  returnMethod: ReturnSources | undefined;
  /**
   * Cleared on each change of method, so a source picked for a refund can't make needsBank true
   * for an exchange.
   */
  refundSource: RefundSources | undefined;
  /** The line may have changed at the shop, so the page below has to load it again. */
  mayHaveChanged: boolean;

  constructor(private readonly props: OrderLineProps) {
    super();
    const { returnEligibility } = props.orderLine;
    const stage = statusWord(props.orderLine);
    // A delivered line with returnable 1 opens on 'form'. With another value, or no eligibility at
    // all, it opens on 'note', as does a line in a state other than 'delivered' or 'shipped'. A
    // shipped line opens on 'date', whatever its eligibility says.
    const isReturnable = stage === 'delivered' && returnEligibility?.returnable === 1;
    this.exchange = new Exchange(props.orderLine);
    this.returnEligibility = returnEligibility;
    // True from the start for a shipped line, because confirming its delivery date already sends
    // something to the shop before any form is filled in.
    this.mayHaveChanged = stage === 'shipped';
    this.step = this.mayHaveChanged ? 'date' : isReturnable ? 'form' : 'note';
  }

  /** An order paid in cash can only be refunded to a bank account. */
  get needsBank(): boolean {
    // The case is ignored, so 'COD' counts as well. An order without a payment method compares
    // undefined with 'cod' and needs no bank details.
    const isCod = this.props.orderData.paymentMethod?.toLowerCase() === 'cod';
    return isCod && this.refundSource === TO_ORIGINAL_SOURCE;
  }

  async setDeliveredDate(context: PageContext): Promise<void> {
    const last = today();
    const shipped = localDayOf(this.props.orderLine.shipDate ?? '') ?? last;
    // Days in this form sort as text, so the smaller one is the earlier. Shipped on 2027-02-10 and
    // opened on 2027-02-14, the picker offers the 10th to the 14th. A ship date of 2027-02-16 is
    // pulled back to the 14th, so the range never starts after it ends.
    const first = shipped < last ? shipped : last;
    const initial = this.deliveredDate ?? last;
    this.deliveredDate = await pickDate(context, { first, last, initial });
    this.notifyListeners();
  }

  selReason(reason: CancelReason): void {
    this.selectedReason = reason;
    this.notifyListeners();
  }

  updateReturnGroup(method: ReturnSources): void {
    this.returnMethod = method;
    // The answers that belong to the former method go, or they would end up in the request for the
    // new one.
    this.refundSource = undefined;
    this.exchange.clear();
    this.notifyListeners();
  }

  updateRefundGroup(source: RefundSources): void {
    this.refundSource = source;
    this.notifyListeners();
  }

  /** Goes to the next step; on the last one, sends the form. */
  async returnButtonAction(context: PageContext): Promise<void> {
    // An alteration ends in a popup with its terms: nothing is sent and the step stays 'form', so
    // another method can still be picked.
    if (this.step === 'note') this.showForm();
    else if (this.step === 'date') await this.confirmDelivery(context);
    else if (this.returnMethod === ALTERATION) tellOfAlteration(context);
    else await this.send(context);
  }

  /** The first answer that is still missing, if any. */
  problem(): Problem | undefined {
    // The order of the checks decides which gap is named. If the reason requires photos and there
    // are none, the answer points to 'photos', even when the return method is missing too.
    const { selectedReason, photos, returnMethod, refundSource } = this;
    const lacks = (text: string, section: string) => ({ text, section });
    if (!selectedReason) return lacks('Please select a reason', 'reason');
    if (selectedReason.productPhotoRequired && photos.images.length === 0) {
      return lacks('Please upload recieved product images', 'photos');
    }
    if (!returnMethod) return lacks('Please select a return method', 'method');
    // An exchange is judged by its own answers alone; the refund source and the bank details don't
    // matter to it.
    if (returnMethod === EXCHANGE) return this.exchange.problem();
    if (returnMethod === REFUND && !refundSource) {
      return lacks('Please select a option to get refund', 'refund');
    }
    // Also reached for an alteration, which passes because its refund source was cleared when the
    // method was picked.
    return this.needsBank ? this.bank.problem() : undefined;
  }

  override dispose(): void {
    // Gives up the photos' object URLs, which the browser would otherwise hold until the document
    // is closed.
    this.photos.dispose();
    super.dispose();
  }

  private showForm(): void {
    this.step = 'form';
    this.notifyListeners();
  }

  private async confirmDelivery(context: PageContext): Promise<void> {
    // A local constant keeps its narrowed type inside the callback below, and the date that was
    // checked is the one that is sent.
    const { deliveredDate } = this;
    if (!deliveredDate) return customSnackBar('Please confirm item delivery date');
    const { error, ...eligibility } = await whileBusy(() =>
      ReturnRepoProvider.selDeliveryDate(this.props.orderLine, deliveredDate),
    );
    // The step and the chosen date stay as they are, so the shopper can try again or pick another
    // day.
    if (error !== undefined) {
      CustomPopup.popup1Button(context, 'Note:', [error], 60);
      return;
    }
    // Set before showForm, which notifies the listeners, so they find the new eligibility together
    // with the new step.
    this.returnEligibility = eligibility;
    this.showForm();
  }

  private async send(context: PageContext): Promise<void> {
    const answer = await whileBusy(() => this.submit());
    // The page stays open with its answers, so the form can be sent again.
    if (answer.error !== undefined) return customSnackBar(answer.error);
    // Here the shopper gets a message and the page closes, without a confirmation page.
    if (answer.wasFound) {
      customSnackBar(RETURN_REQUESTED);
      context.close(true);
      return;
    }
    const { returnMethod, refundSource, exchange } = this;
    const { exchangedLine } = exchange;
    const outcome = { returnMethod: returnMethod!, refundSource, exchangedLine, answer };
    // Takes the place of the form, so going back doesn't lead to a form that was already sent.
    void routePushReplace(context, ReturnConfirmation({ ...this.props, ...outcome }));
  }

  /** Sends the photos first. If that fails, the request isn't sent. */
  private async submit(): Promise<ReturnAnswer> {
    const { orderLine } = this.props;
    const files = this.photos.images.map(({ file }) => file);
    // Is false without photos, and otherwise what the upload returns: a text there is the error
    // and stops the request. Photos that were added are sent even if the chosen reason doesn't
    // require them.
    const lost =
      files.length > 0 && (await ReturnRepoProvider.uploadImagesReturn(orderLine, files));
    if (lost) return { error: lost };
    // Tracked before the shop answers, so a request that it then turns down is counted as
    // initiated too.
    this.report();
    // Set before the request and not after it: if the answer gets lost on the way, the shop may
    // still have recorded the return.
    this.mayHaveChanged = true;
    return ReturnRepoProvider.returnInit(orderLine, this.getReturnBody());
  }

  private report(): void {
    const { orderLine, orderData } = this.props;
    track('Return Order Initiated', 'Return Order', lineLabel(orderData, orderLine), {
      ...lineDetails(orderData, orderLine),
      refund_source: this.refundSource?.value,
      eligible_for_return: orderLine.returnEligibility?.returnable === 1,
      return_type: this.returnMethod!.value,
    });
  }

  private getReturnBody(): object {
    // The body has one of three endings: the new product and size for an exchange, bank details
    // for a cash order refunded to its source, or else the refund target. The bank details replace
    // refund_target; the two are never sent together.
    const { selectedReason, comments, returnMethod, refundSource, exchange } = this;
    const { product, selectedSize } = exchange;
    const body = {
      reason_id: selectedReason?.id ?? null,
      comments: comments.value,
      return_type: returnMethod!.value,
    };
    if (returnMethod === EXCHANGE) {
      return { ...body, products: [{ id: product?.id, size_id: selectedSize?.id }] };
    }
    if (this.needsBank) return { ...body, bank_details: this.bank.toJson() };
    return { ...body, refund_target: refundSource?.value };
  }
}

/** The shopper has the piece altered by a tailor of her own, and the shop pays a part. */
export const alterationTerms =
  'We request you to carry out alterations and we would reimburse you up-to 10% of the item value.';
export const alterationBill = 'You can share the corresponding invoice to us.';

/**
 * Stands below the class that uses it, which works because it is only called on a tap, long after
 * the module has been evaluated.
 */
const tellOfAlteration = (context: PageContext): void =>
  CustomPopup.popup1Button(context, 'Note :. ', [
    alterationTerms,
    alterationBill,
    deployment.supportEmail,
  ]);
