import { currentPlace } from '@/shop/shopper/current_place';
import type { AddressModel } from '@/shop/account/address_model';
import type { PinList } from '@/shop/account/pin_code_list_model';
import type { CCList } from '@/shop/country/country_currency_list';
import { ProfileProvider } from '@/shop/account/profile_provider';
import { getCountries } from '@/shop/country/cached_countries';
import { ChangeNotifier, ValueNotifier } from '@/core/state/change_notifier';
import { CheckoutTracking } from '@/shop/checkout/checkout_tracking';
import type { DetailsOf } from '@/shop/tracking/events';
import { isSamePostcode, PostcodeSearch } from './postcode_search';

/** The part of an address form that says where the address is. */
export class AddressPlace extends ChangeNotifier {
  readonly postalCode: ValueNotifier<string>;
  readonly address: ValueNotifier<string>;
  readonly cityName: ValueNotifier<string>;
  /** Typed by the shopper, in countries without a list of states. */
  readonly stateName: ValueNotifier<string>;
  readonly search = new PostcodeSearch((place) => {
    const city = this.cityName.value;
    this.fillIn(place);
    // A city that was typed while the postal code was looked up is kept.
    if (city !== this.cityAsked) this.cityName.value = city;
  });

  country: CCList;
  selectedState: CCList | undefined;
  countryList = getCountries();
  /** Empty if the country has no list and the shopper types the state; undefined until it loads. */
  stateList: CCList[] | undefined;
  /** The place that was filled in from its postal code. */
  found: PinList | undefined;
  /** The country that was chosen before a postal code switched to another one. */
  private countryBefore: CCList | undefined;
  private cityAsked = '';
  private loading: Promise<void> | undefined;

  /** `label` says in the analytics what the address is for. */
  constructor(
    private readonly stored: Partial<AddressModel>,
    private readonly label: string,
  ) {
    super();
    const { stateId, stateName = '', countryId, countryName, mobileCode } = stored;
    this.postalCode = new ValueNotifier(stored.postalCode ?? '');
    this.address = new ValueNotifier(stored.addressOne ?? '');
    this.cityName = new ValueNotifier(stored.cityName ?? '');
    this.stateName = new ValueNotifier(stateName.trim());
    this.selectedState = { id: stateId, name: stateName.trim() };
    if (stateId === undefined && stateName) this.stateList = [];
    const country = this.countryOf(countryId ?? currentPlace.globalIpCountryId);
    this.country =
      countryId === undefined
        ? country
        : {
            id: countryId,
            name: countryName?.trim(),
            mobileCode: mobileCode ?? country.mobileCode,
          };
    void this.load();
  }

  get freeTextState(): boolean {
    return this.stateList?.length === 0;
  }

  get state(): string {
    const { stateName, selectedState } = this;
    return (this.freeTextState ? stateName.value : selectedState?.name)?.trim() ?? '';
  }

  /** The message about the first missing entry, in the order of the form. */
  get missing(): string | undefined {
    if (!this.country.name) return 'Please provide Country to continue';
    if (!this.state) return 'Please provide State to continue';
    if (!this.postalCode.value.trim()) return 'Please provide Zip / Postal Code to continue';
    return undefined;
  }

  /** Resolves once the countries and states have loaded, or have failed to. */
  ready(): Promise<void> {
    const isThere = this.stateList && this.countryList.length > 0;
    return this.loading ?? (isThere ? Promise.resolve() : this.load());
  }

  selectCountry(country: CCList): void {
    if (country.id === this.country.id) return;
    this.search.stop();
    const { pincode, country: before } = this;
    this.tell('Change Country', country.name, { pincode, pre_selected_country: before.name ?? '' });
    this.forgetStored();
    this.moveTo(country);
  }

  selectState(state: CCList): void {
    this.search.stop();
    const { pincode, selectedState: before } = this;
    this.tell('Change State', state.name, { pincode, pre_selected_state: before?.name ?? '' });
    this.selectedState = state;
    this.notifyListeners();
  }

  postcodeTyped(text: string): void {
    const { countryBefore, found } = this;
    // "3000" is a code in Melbourne, but also the beginning of codes elsewhere. If the shopper
    // types on, the country that she had chosen comes back.
    if (countryBefore && !isSamePostcode(text, found?.pincode)) {
      this.found = undefined;
      this.cityName.value = '';
      this.moveTo(countryBefore);
    }
    this.cityAsked = this.cityName.value;
    this.search.typed(text.trim());
  }

  clearPincode(): void {
    this.postalCode.value = '';
    this.postcodeTyped('');
  }

  selectCityCountryState(place: PinList): void {
    this.search.stop();
    this.fillIn(place);
    this.countryBefore = undefined;
  }

  /** Reports what the shopper has changed in the place that her postal code had filled in. */
  tellCorrections(): void {
    const { pincode, cityName, state } = this;
    const { city = '', stateName = '' } = this.found ?? {};
    if (cityName.value !== city) {
      this.tell('Change City', cityName.value, { pincode, pre_selected_city: city });
    }
    if (this.freeTextState && state !== stateName) {
      this.tell('Change State', state, { pincode, pre_selected_state: stateName });
    }
  }

  private get pincode(): string {
    return this.found?.pincode ?? '';
  }

  private fillIn(place: PinList): void {
    const { pincode, city = '', countryId, countryName, mobileCode, stateId, stateName } = place;
    const before = this.country;
    this.found = place;
    CheckoutTracking.commonTrack('Get Postal to Area', this.label, String(this.search.found));
    this.postalCode.value = pincode ?? this.postalCode.value;
    this.cityName.value = city;
    if (countryId !== before.id) {
      this.moveTo({ id: countryId, name: countryName, mobileCode });
      this.countryBefore = before;
    }
    this.stateName.value = stateName ?? '';
    this.selectedState = stateId === undefined ? undefined : { id: stateId, name: stateName };
    this.notifyListeners();
  }

  private moveTo({ id, name, mobileCode }: CCList): void {
    this.country = { id, name, mobileCode };
    this.countryBefore = undefined;
    this.selectedState = undefined;
    this.stateName.value = '';
    this.stateList = undefined;
    void this.load();
    this.notifyListeners();
  }

  /** In another country the stored address is wrong; what the shopper has typed since is kept. */
  private forgetStored(): void {
    const { cityName, address, postalCode, stored } = this;
    if (cityName.value === stored.cityName) cityName.value = '';
    if (address.value === stored.addressOne) address.value = '';
    if (postalCode.value === stored.postalCode) postalCode.value = '';
  }

  private load(): Promise<void> {
    const loading = this.loadLists().finally(() => {
      if (this.loading === loading) this.loading = undefined;
    });
    this.loading = loading;
    return loading;
  }

  private async loadLists(): Promise<void> {
    if (this.countryList.length === 0) {
      const { data } = await ProfileProvider.autoCompleteCountryState();
      this.countryList = data?.list ?? [];
      const isKnown = this.country.id !== undefined;
      if (!isKnown) this.country = this.countryOf(currentPlace.globalIpCountryId);
      this.notifyListeners();
    }
    const { country } = this;
    if (country.id === undefined) return;
    const { data } = await ProfileProvider.autoCompleteCountryState({ countryID: country.id });
    if (country !== this.country) return;
    this.stateList = data?.list ?? this.stateList;
    this.notifyListeners();
  }

  private countryOf(id: number): CCList {
    return this.countryList.find((country) => country.id === id) ?? {};
  }

  /** Reports a change only if a postal code had filled the place in before. */
  private tell<N extends 'Change Country' | 'Change State' | 'Change City'>(
    event: N,
    changedTo: string | undefined,
    ...details: DetailsOf<N>
  ): void {
    if (!this.found) return;
    CheckoutTracking.commonTrack(event, this.label, changedTo || 'NA', ...details);
  }
}
