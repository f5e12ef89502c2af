import { written } from '../data/catalogue/prices';
import { countries, type Country } from '../data/countries';
import type { GiftCard } from '../state/bag';
import { newGiftCard } from '../state/given_gift_cards';
import { currencyOf, type Place } from '../state/place';
import type { World } from '../state/world';

/** The currencies that a gift card can be bought in. */
export const cardCurrencies = [
  ...new Map(countries.map(({ currency }) => [currency.code, currency])).values(),
];

/** What a card has to hold at least: a thousand rupees, or a little more elsewhere. */
export const smallestAmount = ({ rate }: Country['currency']): number =>
  rate === 1 ? 1_000 : Math.ceil(200 / rate) * 5;

const chosenCurrency = ({ currencyCode }: GiftCard) =>
  cardCurrencies.find(({ code }) => code === currencyCode)!;

/** What a card costs in the shopper's currency. */
export function cardPrice(place: Place, card: GiftCard): number {
  const own = currencyOf(place);
  if (own.code === card.currencyCode) return card.amount;
  return Math.round((card.amount * chosenCurrency(card).rate) / own.rate);
}

/** A card as a line of the bag. */
export function giftCardLine(place: Place, card: GiftCard) {
  const own = currencyOf(place);
  const { title, code } = chosenCurrency(card);
  const price = cardPrice(place, card);
  return {
    giftCardId: card.id,
    senderName: card.senderName,
    recipientName: card.recipientName,
    recipientEmail: card.recipientEmail,
    currency: own.code,
    currencyRate: Math.round(own.rate),
    giftAmount: written(price),
    voucherAmount: `${title} ${written(card.amount)}`,
    userSelectedCurrency: title,
    userSelectedCurrencyCode: code,
    userSelectedAmount: card.amount,
    specialMessage: card.message,
    createdDate: new Date(card.createdAt).toISOString(),
    modifiedDate: new Date(card.changedAt).toISOString(),
    promo_excluded: true,
    you_pay: price,
  };
}

/** Once a gift card is paid, it gets a number and is mailed to its recipient. */
export function sendGiftCard(world: World, card: GiftCard): void {
  const rupees = Math.round(card.amount * chosenCurrency(card).rate);
  world.giftCards = [newGiftCard(card.id, rupees), ...world.giftCards];
  mailGiftCard(world, card.id, card.senderName, card.recipientEmail);
}

export function mailGiftCard(world: World, id: number, sender: string, to: string): void {
  const card = world.giftCards.find(({ boughtAs }) => boughtAs === id);
  world.mail({
    to,
    subject: `A gift from ${sender}${card ? `, with the PIN ${card.pin}` : ''}`,
    code: card?.number,
    link: card && `/wallet?gcNo=${card.number}`,
  });
}
