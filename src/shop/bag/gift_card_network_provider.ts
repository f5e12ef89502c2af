import {
  addGiftCard2CartApi,
  currencyCodeApi,
  giftCardFaqApi,
  giftCardRedeemApi,
  resendGiftCardApi,
  upadateProdInCartApi,
} from '@/shop/backend/api_urls';
import { CurrencyCodeModel, GiftCardAddCartModel, GiftFaqModel } from './gift_card_answers';
import { backendCall, dataMessage, errorOf, topMessage } from '@/shop/backend/backend_call';
import { saysRefusal } from '@/shop/backend/service_manners';
import { Owner } from '@/shop/backend/owner';
import { BagCount } from '@/shop/shopper/bag_count';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { heldCredit } from '@/shop/account/credit';
import { spelling } from '@/core/utils/texts';
import { within } from '@/core/utils/within';
import type { GiftCardModel } from './gift_card_model';
import { pricedBag } from './priced_bag';

const ADDED = 'Gift card added successfully.';

/** Nobody waits longer to hear how much credit there was before a gift card became a part of it. */
const HEAD_START = 1000;

/** A gift card as the app sends it to the shop. The amount must be a whole number. */
export interface WrittenGiftCard {
  senderName: string;
  recipientName: string;
  recipientsEmail: string;
  giftAmount: string;
  specialMessage: string;
  currency: string;
  /** The id of the card in the bag that is changed. */
  giftCardId?: number;
}

/** The calls about gift cards. */
export const GiftCardNetworkProvider = {
  getCurrencyCodes(currencyCode: string): Promise<CurrencyCodeModel> {
    return backendCall<CurrencyCodeModel>({
      label: 'Currency-Code : ',
      url: currencyCodeApi(currencyCode),
      recordTimeout: false,
      quiet: true,
      read: CurrencyCodeModel.fromJson,
      fail: errorOf,
    });
  },

  /** Empty after a failure, because the page works without these questions. */
  faqGiftCard(): Promise<GiftFaqModel> {
    return backendCall<GiftFaqModel>({
      label: 'FAQs Gift-card  : ',
      url: giftCardFaqApi(),
      recordTimeout: false,
      quiet: true,
      read: GiftFaqModel.fromJson,
      fail: () => ({}),
    });
  },

  /**
   * Puts a gift card into the bag, or changes one there. In the bag it is a line with the product 0
   * and the size 0.
   */
  addUpdateGiftCard2Cart(card: WrittenGiftCard, update: boolean): Promise<GiftCardAddCartModel> {
    const { giftAmount, currency, recipientName } = card;
    const { giftCards } = BagCount;
    const isCard = ({ giftCardId }: GiftCardModel) =>
      update ? giftCardId === card.giftCardId : !giftCards.includes(giftCardId);
    return backendCall<GiftCardAddCartModel>({
      label: `${update ? 'Updating' : 'Adding'} Gift-card to Cart : `,
      method: update ? 'PUT' : 'POST',
      url: update ? upadateProdInCartApi(0, 0) : addGiftCard2CartApi(),
      body: card,
      recordTimeout: false,
      successToast: (envelope) =>
        dataMessage(envelope) ?? (update ? 'Your changes are saved' : ADDED),
      changes: {
        ...pricedBag.change<GiftCardAddCartModel>(
          update
            ? 'your changes are saved'
            : `the gift card of ${currency} ${giftAmount} for ${recipientName} is in your bag`,
          ({ data }) =>
            data?.giftCard?.some((line) => isCard(line) && isWrittenSo(line, card))
              ? {}
              : undefined,
          update ? 'any' : undefined,
        ),
        isAddition: !update,
      },
      read(envelope) {
        const answer = GiftCardAddCartModel.fromJson(envelope);
        const { cartItems = [], totalItems = 0, giftCardId } = answer.data ?? {};
        BagCount.adoptBag(cartItems, totalItems);
        BagCount.giftCards = [...BagCount.giftCards, giftCardId];
        return answer;
      },
      fail: errorOf,
    });
  },

  /**
   * Turns a gift card into credit; the caller shows the outcome. If the answer is lost, only a higher
   * credit shows that the card was redeemed.
   */
  async reedemGiftCard(cardNumber: string, cardPin: string): Promise<ResponseMessage> {
    const before = heldCredit();
    await within(HEAD_START, before);
    const growth = new Owner(async () => {
      const [then, now] = await Promise.all([before, heldCredit()]);
      return then === undefined || now === undefined ? undefined : now - then;
    });
    return backendCall<ResponseMessage>({
      label: 'Redeeming a gift card : ',
      url: giftCardRedeemApi(cardNumber, cardPin),
      refusalText: () => 'Unable to add Gift Card, Please try after sometime',
      recordTimeout: false,
      quiet: true,
      changes: growth.change<ResponseMessage>(
        `the gift card ending in ${cardNumber.slice(-4)} is part of your credit`,
        (amount) => (amount > 0 ? { message: '', success: ADDED } : undefined),
        'any',
      ),
      read: (envelope) => ({ message: '', success: dataMessage(envelope) ?? ADDED }),
      fail: ({ text }) => ({ message: text }),
    });
  },

  /** Sends a bought card to its receiver once more. The text for the shopper is the shop's own. */
  resendGiftCard(giftCardId: number): Promise<ResponseMessage> {
    return backendCall<ResponseMessage>({
      label: 'Resend Gift-card  : ',
      url: resendGiftCardApi(giftCardId),
      changes: { whether: 'the gift card was sent once more' },
      succeeds: (envelope) => !saysRefusal(200, envelope),
      answerText: topMessage,
      quiet: true,
      read: (envelope) => ({
        message: '',
        success: topMessage(envelope) ?? 'Success',
      }),
      fail: ({ text }) => ({ message: text }),
    });
  },
};

function isWrittenSo(line: GiftCardModel, card: WrittenGiftCard): boolean {
  const pairs = [
    [line.senderName, card.senderName],
    [line.recipientName, card.recipientName],
    [line.recipientEmail, card.recipientsEmail],
    [line.specialMessage, card.specialMessage],
    [line.userSelectedAmount, card.giftAmount],
    [line.userSelectedCurrencyCode, card.currency],
  ];
  return pairs.every(([kept, written]) => spelling(kept) === spelling(written));
}
