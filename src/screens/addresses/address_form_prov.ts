/*
 * Holds what the shopper enters for one address and sends it to the shop. The constructor takes
 * the entries from a stored address or gives them starting values; where the address lies is left
 * to an `AddressPlace`. `saveAddress` validates the fields, then waits for the place's lists,
 * checks that nothing is missing and sends the result of `entry`. Only a success sets `outcome` to
 * 'saved' and is reported to the analytics.
 */
import type { AddressModel } from '@/shop/account/address_model';
import { whileBusy } from '@/core/state/loader';
import type { AddressEntry } from '@/shop/account/addresses';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { ADDRESS_STEP, CheckoutTracking } from '@/shop/checkout/checkout_tracking';
import {
  getEmailLocally,
  isApplePrivateRelayEmail,
  isUserLoggedWithApplePrivateRelayEmail,
} from '@/shop/account/email_address';
import { customSnackBar } from '@/core/popups/toast';
import { known } from '@/core/utils/texts';
import { FormKey } from '@/core/forms/vemra_form';
import { AddressPlace } from './address_place';

export type AddressPurpose = 'shipping' | 'billing';
/** Where the form is open. An unfinished one may be opened again elsewhere. */
export type FormOrigin = 'checkout' | 'payment' | 'profile';

export const labelOf = (purpose: AddressPurpose) =>
  purpose === 'shipping' ? 'Shipping Address' : 'Billing Address';

/** A new address, or one that is being changed. */
export class AddressFormProv extends ChangeNotifier {
  readonly formKey = new FormKey();
  readonly userName: ValueNotifier<string>;
  readonly email: ValueNotifier<string>;
  readonly mob: ValueNotifier<string>;
  readonly place: AddressPlace;
  /** The shopper signs in with a relay address, which doesn't forward the shop's mails. */
  readonly asksEmail = isUserLoggedWithApplePrivateRelayEmail();
  addressAs: string;
  selDefaultAdd: boolean;
  /** How the shopper has left the form; undefined if she closed it without saving or cancelling. */
  outcome: 'saved' | 'cancelled' | undefined;
  /**
   * 0 means that the shop has no such address yet; `isEdit` relies on it.
   */
  private readonly addressID: number;

  constructor(
    readonly purpose: AddressPurpose,
    public origin: FormOrigin,
    stored: Partial<AddressModel>,
    private readonly selectionType: (origin: FormOrigin) => string,
  ) {
    super();
    const email = isApplePrivateRelayEmail(stored.email) ? '' : known(stored.email);
    this.userName = new ValueNotifier(stored.firstname ?? '');
    // `||` instead of `??`, because the empty text left by a relay address must also give way to
    // the local email.
    this.email = new ValueNotifier(email || getEmailLocally());
    this.mob = new ValueNotifier(stored.mobile ?? '');
    this.place = new AddressPlace(stored, labelOf(purpose));
    this.addressAs = stored.type ?? 'Home';
    // Only a stored 0 clears the box. A new address has no value here and so starts as the
    // default.
    this.selDefaultAdd = stored.isDefault !== 0;
    this.addressID = stored.id ?? 0;
  }

  get isEdit(): boolean {
    return this.addressID !== 0;
  }

  selAddressAs(label: string): void {
    this.addressAs = label;
    this.notifyListeners();
  }

  changeSelDefaultAdd(): void {
    this.selDefaultAdd = !this.selDefaultAdd;
    this.notifyListeners();
  }

  cancel(): void {
    this.outcome = 'cancelled';
  }

  /** Sets `outcome` when the address is saved; the component that shows the form then closes it. */
  async saveAddress(): Promise<void> {
    // Once saved or cancelled, the form sends nothing more, so a repeated call can't store the
    // address twice.
    if (this.outcome || !this.formKey.validate()) return;
    await whileBusy(() => this.save());
    this.notifyListeners();
  }

  private async save(): Promise<void> {
    const { place } = this;
    // The list of states decides whether the typed or the chosen state counts, so `missing` could
    // judge the wrong one before it has loaded.
    await place.ready();
    if (place.missing) return customSnackBar(place.missing);
    const { isEdit } = this;
    const { success } = await ProfileProvider.addUpadteAddress(this.entry(), isEdit);
    // Without an outcome the form stays open, and she can save again.
    if (!success) return;
    this.outcome = 'saved';
    place.tellCorrections();
    // Checkout and payment are reported as the same step; only the profile has its own.
    const step = this.origin === 'profile' ? 'Profile Address Page' : ADDRESS_STEP;
    const event = isEdit ? 'Address Edited' : 'Address Added';
    CheckoutTracking.commonTrack(event, step, labelOf(this.purpose));
  }

  /** Names every field, because the shop erases those that are left out. */
  private entry(): AddressEntry {
    const { place } = this;
    const { country, selectedState } = place;
    // A typed state has no id: for a country with an empty list, `stateId` is undefined and only
    // the name is sent. The `satisfies` below makes it a type error to leave out a field, even an
    // optional one.
    return {
      id: this.addressID,
      type: this.addressAs.toLowerCase(),
      isDefault: this.selDefaultAdd ? 1 : 0,
      firstname: this.userName.value,
      email: this.asksEmail ? this.email.value : '',
      mobile: this.mob.value,
      addressOne: place.address.value,
      postalCode: place.postalCode.value,
      cityName: place.cityName.value,
      stateId: place.freeTextState ? undefined : selectedState?.id,
      stateName: place.state,
      countryId: country.id,
      countryName: country.name?.trim(),
      selectionType: this.selectionType(this.origin),
      mobileCode: country.mobileCode,
    } satisfies Record<keyof AddressEntry, unknown>;
  }
}
