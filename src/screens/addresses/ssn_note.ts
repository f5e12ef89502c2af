import type { ShopShipPageModel } from '@/shop/bag/shop_ship_page_model';
import { USA_ID } from '@/shop/country/country';
import type { CCList } from '@/shop/country/country_currency_list';

/** In US dollars: from here on, American customs ask for the receiver's Social Security number. */
const LIMIT = 2500;

/** Whether an order needs a Social Security number; false if the exchange rates are unknown. */
export function getUsaConvertedSSNPrice({ data }: ShopShipPageModel, countries: CCList[]): boolean {
  const country = countries.find(({ currency }) => currency?.code === data?.currencyCode);
  const usa = countries.find(({ id }) => id === USA_ID);
  if (!data?.currencyCode || !country || !usa) return false;
  const amount = Number(data.totalAmountPayable.replaceAll(',', ''));
  const dollars = (amount * (country.currency?.rate ?? 1)) / (usa.currency?.rate ?? 1);
  return Math.round(dollars * 100) >= LIMIT * 100;
}
