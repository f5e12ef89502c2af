import type { AddressModel, SelectionType } from '@/shop/account/address_model';
import { addresses } from '@/shop/account/addresses';
import type { ProfileAddress } from '@/shop/account/profile_address';
import type { PageContext } from '@/core/navigation/page_context';
import { PaymentOptionPage } from '@/shop/navigation/pages';
import { routePushTo } from '@/shop/navigation/router';
import { whileBusy } from '@/core/state/loader';
import { PATIENCE } from '@/shop/backend/owner';
import { CheckoutProvider } from '@/shop/checkout/checkout_provider';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { currentShopper } from '@/shop/shopper/current_shopper';
import { appModel } from '@/core/state/app_models';
import { DataState } from '@/core/state/data_state';
import { ScreenLoad } from '@/core/state/screen_load';
import { ADDRESS_STEP, CheckoutTracking } from '@/shop/checkout/checkout_tracking';
import { PaymentPageTracking } from '@/shop/checkout/payment_page_tracking';
import { customSnackBar } from '@/core/popups/toast';
import { BAG_ON_ITS_WAY, ShoppingBagProv } from '@/shop/checkout/shopping_bag_provider';
import {
  AddressFormProv,
  labelOf,
  type AddressPurpose,
  type FormOrigin,
} from './address_form_prov';
import { isSamePostcode } from './postcode_search';

const NO_SHIPPING_ADDRESS = 'Please provide Shipping Address';

interface AddressFormOptions {
  /** The address to change; if left out, a new one is added. */
  address?: AddressModel;
  from?: FormOrigin;
}

/**
 * The shopper's addresses, and which of them her order goes to. The shop keeps the choice: it comes
 * back with the priced bag.
 */
export class ShippingProv extends ScreenLoad<ProfileAddress> {
  /** The shipping and tax amounts that the shopper has last been told of. */
  feesTold = '0 0';
  private readonly bag = appModel(ShoppingBagProv);
  /** New addresses that were neither saved nor cancelled. Their forms open again as they were left. */
  private unfinished: { [Purpose in AddressPurpose]?: AddressFormProv } = {};
  private isFormOpen = false;
  private shopper = '';

  constructor() {
    super(() => ProfileProvider.getCheckoutAddressList(), PATIENCE);
    addresses.ask = async () => {
      await this.load();
      return this.state === DataState.fetched ? this.answer?.data : undefined;
    };
  }

  /** Call when a page shows the addresses: forgets a shopper who was signed in before. */
  opens(): void {
    const { customerId } = currentShopper;
    if (customerId === this.shopper) return;
    this.answer = undefined;
    this.unfinished = {};
    this.shopper = customerId;
  }

  get billingSameAsShipping(): boolean {
    return this.bag.answer?.data?.identicalAddress ?? true;
  }

  /** Set `isTapped` when the shopper has tapped the address itself, to report the choice. */
  async selectAddressRefCheckSummaryApiCall(
    addressId: number,
    selectionType: SelectionType,
    { isTapped = false } = {},
  ): Promise<void> {
    if (this.bag.isWaiting) return customSnackBar(BAG_ON_ITS_WAY);
    return whileBusy(async () => {
      const { success } = await CheckoutProvider.selectedAddress(addressId, selectionType);
      if (success && isTapped) {
        const label = labelOf(selectionType === 'billing' ? 'billing' : 'shipping');
        CheckoutTracking.commonTrack('Address Selected', ADDRESS_STEP, label);
      }
      if (success) return this.bag.reprice();
      // If the shop refuses the address, it may have been removed on another phone. If it can't be
      // reached, the address that was chosen before stays so.
      await Promise.all([this.bag.load(), this.load()]);
    });
  }

  /** Switches between billing to the shipping address and choosing a billing address. */
  async actionBillSameShip(): Promise<void> {
    if (!this.answer?.data?.shippingAddresses?.length) return customSnackBar(NO_SHIPPING_ADDRESS);
    const wasSame = this.billingSameAsShipping;
    const shippingId = this.bag.answer?.data?.shippingAddress?.id ?? 0;
    if (wasSame) await this.selectAddressRefCheckSummaryApiCall(0, 'billing');
    else await this.selectAddressRefCheckSummaryApiCall(shippingId, 'identical');
    if (this.billingSameAsShipping === wasSame) return;
    CheckoutTracking.billingSameAsShipping(!wasSame);
  }

  removeAddress(context: PageContext, { id = 0 }: AddressModel): Promise<void> {
    return whileBusy(async () => {
      await ProfileProvider.removeAddress(context, id);
      await this.load();
    });
  }

  /** Lets the shopper add or change an address. Resolves once addresses and bag are up to date. */
  async getAddress(
    context: PageContext,
    purpose: AddressPurpose,
    { address, from = 'checkout' }: AddressFormOptions = {},
  ): Promise<void> {
    if (this.isFormOpen) return;
    if (from !== 'profile' && this.bag.isWaiting) return customSnackBar(BAG_ON_ITS_WAY);
    if (from === 'payment') PaymentPageTracking.commonTrack('Address Edit Requested', '');
    this.isFormOpen = true;
    const form =
      (!address && this.unfinished[purpose]) ||
      new AddressFormProv(purpose, from, address ?? {}, (origin) =>
        this.selectionTypeOf(purpose, origin, address),
      );
    form.origin = from;
    try {
      const { openAddressForm } = await import('./open_address_form');
      await openAddressForm(context, form);
    } finally {
      this.isFormOpen = false;
    }
    if (!address) this.unfinished[purpose] = form.outcome ? undefined : form;
    if (form.outcome !== 'saved' && !addresses.isInDoubt) return;
    // The ways to pay depend on where the parcel goes, not on the name or the street.
    const isMoved = !isSamePostcode(form.place.postalCode.value, address?.postalCode);
    const loadBag = () => (isMoved ? this.bag.reprice() : this.bag.reload());
    await whileBusy(() => Promise.all([this.load(), from !== 'profile' && loadBag()]));
  }

  async proceed2Payment(context: PageContext): Promise<void> {
    const { shippingAddress, billingAddress } = this.bag.answer?.data ?? {};
    if (!shippingAddress) return customSnackBar(NO_SHIPPING_ADDRESS);
    if (!billingAddress) return customSnackBar('Please provide Billing Address');
    CheckoutTracking.commonTrack('Proceed To Payment Clicked', ADDRESS_STEP, '');
    await routePushTo(context, PaymentOptionPage());
  }

  private selectionTypeOf(
    purpose: AddressPurpose,
    origin: FormOrigin,
    address = this.answer?.data?.shippingAddresses?.[0],
  ): string {
    if (purpose === 'billing') return purpose;
    // The profile doesn't load the bag: the last one may be empty or another shopper's.
    if (origin === 'profile' || !this.bag.answer) {
      const hasBills = !!this.answer?.data?.billingAddresses?.length;
      return address?.selectionType || (hasBills ? purpose : 'identical');
    }
    return this.billingSameAsShipping ? 'identical' : purpose;
  }
}
