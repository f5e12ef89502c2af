import { ReplaySubject, type Observable } from 'rxjs';
import type { CountryCurrencyList } from '@/core/models/country_currency_list';
import { SelectCountryProvider } from '@/core/providers/select_country_provider';

/** The countries to shop in and the result of choosing one; whoever makes it closes it. */
export class CountrySelectBloc {
  private readonly provider = new SelectCountryProvider();
  private readonly countries = new ReplaySubject<CountryCurrencyList | undefined>(1);
  private readonly selection = new ReplaySubject<boolean>(1);

  get allCountryCurrencies(): Observable<CountryCurrencyList | undefined> {
    return this.countries;
  }

  get selCountryResult(): Observable<boolean> {
    return this.selection;
  }

  async getAllCountryCurrencies(): Promise<void> {
    this.countries.next(await this.provider.getCountryCurrency());
  }

  /** Gives the result of this very try; the stream may still replay that of an earlier one. */
  async setCountryChange(countryId: number): Promise<boolean> {
    const changed = await this.provider.selCountryChnage(countryId);
    this.selection.next(changed);
    return changed;
  }

  clearAllCountryCurr(): void {
    this.countries.complete();
    this.selection.complete();
  }
}
