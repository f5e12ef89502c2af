/*
 * Describes the shop's list of countries as nested records: an envelope with status and message,
 * its data, the countries in it and the currency of each. The exported types are derived from
 * these records, so a field is added or changed in the record alone.
 */
import {
  int,
  list,
  num,
  object,
  orFail,
  own,
  record,
  required,
  text,
  type Of,
} from '@/core/utils/json_record';

/** Without its rate, a currency's sign would stand before amounts in rupees. */
export const Currency = record({
  code: text('code'),
  title: text('title'),
  rate: orFail(num('rate')),
});
export type Currency = Of<typeof Currency>;

const country = record({
  /** Set only for the currencies of gift cards. */
  currencySymbol: own<string>(),
  id: int('id'),
  name: text('name'),
  currency: orFail(object('currency', Currency)),
  mobileCode: text('mobile_code'),
});

const giftCardCurrency = record({
  currencySymbol: required(text('currencySymbol')),
  name: text('currencyCode'),
});

export type CCList = Of<typeof country>;
export const CCList = {
  ...country,
  // A gift card's entry names a currency, not a country: its `currencyCode` ends up in `name`, and
  // `id`, `currency` and `mobileCode` stay unset.
  fromJson: (json: unknown, forGiftCard = false): CCList =>
    forGiftCard ? giftCardCurrency.fromJson(json) : country.fromJson(json),
};

const CountryCurrencyData = record({ list: required(list('list', CCList)) });
type CountryCurrencyData = Of<typeof CountryCurrencyData>;

export const CountryCurrencyList = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', CountryCurrencyData)),
});
export type CountryCurrencyList = Of<typeof CountryCurrencyList>;
