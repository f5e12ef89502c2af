import { CartItem } from '@/shop/shopper/account_insights_model';
import { CCList } from '@/shop/country/country_currency_list';
import {
  int,
  list,
  object,
  orElse,
  orFail,
  own,
  record,
  text,
  texts,
  type Field,
  type Of,
} from '@/core/utils/json_record';

const envelope = { status: int('status'), message: text('message') };

const currencies = list('currencyDatas', {
  fromJson: (json) => CCList.fromJson(json, true),
  toJson: CCList.toJson,
});

const CurrencyCodeData = record({
  /** Some answers write the empty list as a text. */
  currencyDatas: orElse(
    {
      ...currencies,
      read: (value, source) => (value === '[]' ? [] : currencies.read(value, source)),
    },
    [],
  ),
  /** The smallest amount of a gift card in this currency. */
  minLimit: text('min_limit'),
});

/** The currencies that a gift card can be bought in. */
export const CurrencyCodeModel = record({
  ...envelope,
  data: orFail(object('data', CurrencyCodeData)),
  error: own<string>(),
});
export type CurrencyCodeModel = Of<typeof CurrencyCodeModel>;

const answerLines = list('answer', texts);

/** One paragraph, or a list of them. */
const answer: Field<string | string[] | undefined> = {
  key: 'answer',
  read: (value, source) => (typeof value === 'string' ? value : answerLines.read(value, source)),
  write: (value) => value ?? null,
};

const Faq = record({ question: text('question'), answer });
type Faq = Of<typeof Faq>;

const GiftFaqData = record({
  termsAndConditions: list('terms_and_conditions', texts),
  faqs: list('faqs', Faq),
});

/** Questions and answers about gift cards. */
export const GiftFaqModel = record({ ...envelope, data: orFail(object('data', GiftFaqData)) });
export type GiftFaqModel = Of<typeof GiftFaqModel>;

const GiftCardAddCartData = record({
  code: int('code'),
  message: text('message'),
  giftCardId: int('giftCardId'),
  totalItems: int('total_items'),
  cartItems: orFail(
    list('cart_items', {
      fromJson: (json) => CartItem.fromJson(json, true),
      toJson: CartItem.toJson,
    }),
  ),
});

/** The bag after a gift card was added or changed. */
export const GiftCardAddCartModel = record({
  ...envelope,
  data: orFail(object('data', GiftCardAddCartData)),
  error: own<string>(),
});
export type GiftCardAddCartModel = Of<typeof GiftCardAddCartModel>;
