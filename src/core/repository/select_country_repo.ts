import { SelectCountryProvider } from '@/core/providers/select_country_provider';

export class SelectCountryRepo {
  private readonly provider = new SelectCountryProvider();

  getCounCurrList() {
    return this.provider.getCountryCurrency();
  }

  setCountryChnage(countryId: number) {
    return this.provider.selCountryChnage(countryId);
  }
}
