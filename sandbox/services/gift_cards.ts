/*
 * Puts gift cards into a shopper's bag and changes those already there, and serves the currencies,
 * smallest amount and help texts that go with them. Adding and updating share one path: a whole
 * card is built from the body, then checked, and the bag's list is replaced only after that, so a
 * refused request leaves the bag as it was. The success answer lists all gift cards of the bag
 * along with its new count.
 */
import { randomInt } from 'node:crypto';
import { cardCurrencies, cardPrice, smallestAmount } from '../bag/gift_cards';
import { written } from '../data/catalogue/prices';
import { giftCardHelp } from '../data/gift_card_help';
import { envelope } from '../http/envelope';
import { emailOf, textOf, type ShopRequest } from '../http/request';
import { get, post, put, type Route } from '../http/router';
import { bagCount, type GiftCard } from '../state/bag';

const { success, refusal } = envelope('cart');

/**
 * The first code goes with a success, the other two with refusals.
 */
const CARD_KEPT = 1608;
const CARD_WRONG = 1609;
const CARD_GONE = 1610;

const LARGEST_AMOUNT = 1_000_000;

/** Gift cards that a shopper buys. They lie in the bag like anything else. */
export const giftCardRoutes: readonly Route[] = [
  post('/gift-card', keep),
  // A gift card has no product and no size, so both ids in the path are 0.
  put('/update-cart/0/0', keep),
  get('/currency-code', ({ url }) =>
    success({
      currencyDatas: cardCurrencies.map(({ code, title }) => ({
        currencyCode: code,
        currencySymbol: title,
      })),
      min_limit: written(smallestAmount(currencyOf(url.searchParams.get('currencyCode')))),
    }),
  ),
  get('/faqs', () => success(giftCardHelp)),
];

/**
 * An unknown or missing code falls back to the first currency, so callers get a currency in any
 * case and a wrong code is not reported as a mistake.
 */
const currencyOf = (code: unknown) =>
  cardCurrencies.find((currency) => currency.code === code) ?? cardCurrencies[0]!;

function keep(request: ShopRequest) {
  const { bag } = request.session.shopper;
  const { giftCardId } = request.body;
  // The comparison is strict, so an id sent as text matches no card and is refused as gone. A body
  // without an id means a new card.
  const known = bag.giftCards.find(({ id }) => id === giftCardId);
  if (giftCardId !== undefined && !known) {
    return refusal('This gift card is no longer in your bag.', CARD_GONE);
  }
  const card = cardOf(request.body, known);
  const mistake = mistakeIn(card);
  if (mistake) return refusal(mistake, CARD_WRONG);

  // An updated card keeps its place in the list, while a new one goes to the front.
  bag.giftCards = known
    ? bag.giftCards.map((other) => (other === known ? card : other))
    : [card, ...bag.giftCards];
  return success({
    code: CARD_KEPT,
    message: known ? 'Your gift card is up to date' : 'Gift card added to your Bag',
    giftCardId: card.id,
    ...bagCount(bag),
    gift_card: bag.giftCards.map((one) => ({
      giftCardId: one.id,
      giftAmount: cardPrice(request, one),
      voucherAmount: written(one.amount),
      userSelectedAmount: one.amount,
    })),
  });
}

/**
 * Only the id and the creation time survive an update. All else is read from the body again, so an
 * update must send the whole form. An empty amount becomes NaN, because Number('') would give 0
 * and lead to the wrong message.
 */
function cardOf(body: Record<string, unknown>, known?: GiftCard): GiftCard {
  const now = Date.now();
  return {
    id: known?.id ?? randomInt(100_000, 1_000_000),
    senderName: textOf(body, 'senderName'),
    recipientName: textOf(body, 'recipientName'),
    recipientEmail: emailOf({ email: body.recipientsEmail }),
    message: textOf(body, 'specialMessage'),
    amount: Number(textOf(body, 'giftAmount') || NaN),
    currencyCode: currencyOf(body.currency).code,
    createdAt: known?.createdAt ?? now,
    changedAt: now,
  };
}

function mistakeIn(card: GiftCard): string | undefined {
  const least = smallestAmount(currencyOf(card.currencyCode));
  if (!card.senderName || !card.recipientName) return 'Please tell us who gives it, and to whom.';
  if (!card.recipientEmail) return 'Please check the e-mail address of the recipient.';
  // This has to come before the comparisons below: NaN is neither smaller nor larger than a limit
  // and would pass both.
  if (!Number.isInteger(card.amount)) return 'Please enter a whole amount.';
  if (card.amount < least) return `A gift card holds at least ${written(least)}.`;
  // The limit itself is still allowed: 1,000,000 passes and 1,000,001 does not. It is the same
  // number in each currency, unlike the least amount.
  return card.amount > LARGEST_AMOUNT ? 'Please enter a smaller amount.' : undefined;
}
