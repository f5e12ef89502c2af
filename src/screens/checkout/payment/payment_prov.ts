import {
  PaymentData,
  type ListPays,
  type PaymentOptionsModel,
} from '@/shop/checkout/payment_options_model';
import type { PageContext } from '@/core/navigation/page_context';
import { routePushTo } from '@/shop/navigation/router';
import { PATIENCE } from '@/shop/backend/owner';
import { isBagInDoubt } from '@/shop/bag/priced_bag';
import { BAG_EMPTY } from '@/shop/checkout/checkout_provider';
import { orderUnderWay } from '@/shop/checkout/order_under_way';
import { PaymentProvider } from '@/shop/checkout/payment_provider';
import { commaStringToDouble } from '@/shop/country/prices';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { until } from '@/core/state/change_notifier';
import { ScreenLoad } from '@/core/state/screen_load';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { UserTrackingDetails } from '@/shop/tracking/user_tracking_details';
import { customSnackBar } from '@/core/popups/toast';
import { sitePage } from '@/shop/navigation/site_pages';
import { BAG_ON_ITS_WAY, ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import { CODPromoBottomSheet } from './cod_promo_bottom_sheet';
import { OrderPlacement } from './order_placement';
import { prepaidOffers } from './prepaid_offers';

/** In the order in which they are offered. The first one is selected at first. */
const waysOf = {
  International: ({ internationalPayments }: ListPays) => internationalPayments,
  Indian: ({ indianPayments }: ListPays) => indianPayments,
};
export type PaymentGroup = keyof typeof waysOf;
const groups = Object.keys(waysOf) as PaymentGroup[];

/** The ways to pay what is in the bag, and what the shopper has chosen and agreed to. */
export class PaymentProv extends ScreenLoad<PaymentOptionsModel> {
  readonly orders = new OrderPlacement();
  selPayemntMethod: PaymentGroup | undefined;
  selectedPayment: PaymentData | undefined;
  termsAccepted = true;

  constructor() {
    super(() => this.getOptions(), PATIENCE);
  }

  get paymentGroups(): PaymentGroup[] {
    const { list } = this.answer?.data ?? {};
    return groups.filter((group) => list && waysOf[group](list)?.length);
  }

  get groupPayments(): PaymentData[] {
    const { list } = this.answer?.data ?? {};
    return (list && this.selPayemntMethod && waysOf[this.selPayemntMethod](list)) ?? [];
  }

  /** Call when the page opens: the amounts of an earlier visit may be wrong by now. */
  opens(): void {
    this.answer = undefined;
  }

  selPaymentMethod(group: PaymentGroup | undefined): void {
    this.selPayemntMethod = group;
    this.selectedPayment = this.groupPayments[0];
    this.notifyListeners();
  }

  selectPaymentOptions(way: PaymentData): void {
    if (appModel(ShoppingBagProv).isPaid) {
      customSnackBar('Please remove your Redeem points to proceed');
      return;
    }
    this.selectedPayment = way;
    this.notifyListeners();
  }

  checkTerms(): void {
    this.termsAccepted = !this.termsAccepted;
    const label = this.termsAccepted ? 'Checked' : 'Unchecked';
    PaymentPageTracking.commonTrack('Un-Check Terms And Condition Checkbox', label);
    this.notifyListeners();
  }

  openTermsPage(context: PageContext): void {
    PaymentPageTracking.commonTrack('Clicked On T&C Link', '');
    void routePushTo(context, sitePage('Terms and Conditions', '/terms-and-conditions'));
  }

  /** Runs on PLACE ORDER: places the order, or first offers a discount for paying now. */
  checkCodFlag(context: PageContext): void {
    if (this.orders.underWay) return;
    const bag = appModel(ShoppingBagProv);
    if (this.isWaiting || bag.isWaiting) {
      customSnackBar(BAG_ON_ITS_WAY);
      return;
    }
    tellWhoOrders();
    if (!this.termsAccepted) {
      customSnackBar('Please accept Terms & Conditions to proceed');
      return;
    }
    const isCashOnDelivery = PaymentData.isCashOnDelivery(this.selectedPayment);
    if (!bag.isPaid && isCashOnDelivery && this.answer?.data?.isPgDiscount) {
      const offers = prepaidOffers(this.answer.data);
      const onDelivery = (sheet: PageContext) => this.push2Pay(sheet);
      CODPromoBottomSheet.show(context, { offers, orders: this.orders, onDelivery });
    } else this.push2Pay(context);
  }

  private push2Pay(context: PageContext): void {
    const { orders, selectedPayment: way } = this;
    if (this.paymentGroups.length > 1 && this.selPayemntMethod === 'Indian') {
      PaymentPageTracking.commonTrack('International PayU', way?.title ?? '');
    }
    if (appModel(ShoppingBagProv).isPaid) orders.byPoints(context);
    else if (PaymentData.isCashOnDelivery(way)) orders.onDelivery(context);
    else if (way) orders.online(context, way);
    else customSnackBar('Please select the payment method');
  }

  protected override adopt(options: PaymentOptionsModel): void {
    super.adopt(options);
    this.selPaymentMethod(this.paymentGroups[0]);
    void this.checkPrice(options);
  }

  protected override fail(failure: PaymentOptionsModel | undefined): void {
    const isLate = !this.isWaiting;
    super.fail(failure);
    // The page has long offered to try again. Of an empty bag, she reads by the bag itself.
    if (isLate || !failure || failure.code === BAG_EMPTY || isBagInDoubt()) return;
    customSnackBar(failure.error);
  }

  /**
   * From now on, the shop takes her order for the price in this answer. If the bag was priced before
   * that has changed, the page waits for the new price.
   */
  private async checkPrice(options: PaymentOptionsModel): Promise<void> {
    const bag = appModel(ShoppingBagProv);
    // What is still on its way may be the old price, or get lost and leave the old one standing.
    await until(bag, () => !bag.isWaiting);
    if (this.answer !== options) return;
    const shown = bag.answer?.data?.totalAmountPayable;
    const price = options.data?.totalAmountPayable ?? shown;
    if (shown === undefined || commaStringToDouble(price) === commaStringToDouble(shown)) return;
    bag.answer = undefined;
    void bag.load();
  }

  private async getOptions(): Promise<PaymentOptionsModel> {
    // Not only when the page opens: without a connection, it loads again later.
    if (!this.answer) void orderUnderWay.noteLatestOrder();
    const options = await PaymentProvider.getPaymentMoeList();
    const bag = appModel(ShoppingBagProv);
    // If her last product has just left the bag, that is known already.
    if (options.code === BAG_EMPTY && !bag.isEmpty && !bag.isWaiting) void bag.load();
    return options;
  }
}

/** Reports the shopper with the phone number of the shipping address, where she can be reached. */
function tellWhoOrders(): void {
  const { details } = currentShopper;
  const { mobileCode, mobile } = appModel(ShoppingBagProv).answer?.data?.shippingAddress ?? {};
  if (!details || !mobile) return;
  const reachable = { ...details, mobile: `${mobileCode ?? ''}-${mobile}` };
  void UserTrackingDetails.identityUserTracking(reachable);
}
