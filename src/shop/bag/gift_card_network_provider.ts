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
import { InternetConnection } from '@/core/state/connectivity';
import { FAILURE_TEXT, OFFLINE_TEXT } from '@/core/state/failure_texts';
import { BagCount } from '@/shop/shopper/bag_count';
import type { ResponseMessage } from '@/shop/backend/response_message';
import { credit } from '@/shop/account/credit';
import { insights } from '@/shop/account/insights';
import type { GiftCardModel } from './gift_card_model';
import { pricedBag } from './priced_bag';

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

/** The calls about gift cards. The caller shows the outcome. */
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

  /** In the bag, a gift card is a line with the product 0 and the size 0. */
  addUpdateGiftCard2Cart(card: WrittenGiftCard, update: boolean): Promise<GiftCardAddCartModel> {
    const { giftAmount, currency, recipientName } = card;
    return backendCall<GiftCardAddCartModel>({
      label: `${update ? 'Updating' : 'Adding'} Gift-card to Cart : `,
      method: update ? 'PUT' : 'POST',
      url: update ? upadateProdInCartApi(0, 0) : addGiftCard2CartApi(),
      body: card,
      recordTimeout: false,
      quiet: true,
      changes: update
        ? pricedBag.change<GiftCardAddCartModel>(
            'your changes are saved',
            ({ data }) =>
              data?.giftCard?.some((line) => isWrittenSo(line, card))
                ? { data: { message: 'Your changes are saved' } }
                : undefined,
            'any',
          )
        : insights.growth<GiftCardAddCartModel>(
            `the gift card of ${currency} ${giftAmount} for ${recipientName} is in your bag`,
            BagCount.bagCount.value ?? 0,
            ({ cartCount }) => cartCount,
            {},
          ),
      read(envelope) {
        const answer = GiftCardAddCartModel.fromJson(envelope);
        const { cartItems = [], totalItems = 0 } = answer.data ?? {};
        BagCount.adoptBag(cartItems, totalItems);
        return answer;
      },
      fail: errorOf,
    });
  },

  /**
   * Turns a gift card into credit. If the answer is lost, only a higher credit shows that the card
   * was redeemed, so the credit is loaded first.
   */
  async reedemGiftCard(cardNumber: string, cardPin: string): Promise<ResponseMessage> {
    const before = await credit.look();
    if (before === undefined) {
      const isOnline = await InternetConnection.checkInternet();
      return { message: isOnline ? FAILURE_TEXT : OFFLINE_TEXT };
    }
    const success = 'Gift card added successfully.';
    return backendCall<ResponseMessage>({
      label: 'Redeeming a gift card : ',
      url: giftCardRedeemApi(cardNumber, cardPin),
      refusalText: () => 'Unable to add Gift Card, Please try after sometime',
      recordTimeout: false,
      quiet: true,
      changes: credit.growth<ResponseMessage>(
        `the gift card ending in ${cardNumber.slice(-4)} is part of your credit`,
        before,
        (now) => now,
        { message: '', success },
        'any',
      ),
      read: (envelope) => ({ message: '', success: dataMessage(envelope) ?? success }),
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
      read: (envelope, { status }) => ({
        message: '',
        success: topMessage(envelope, status) ?? 'Success',
      }),
      fail: ({ text }) => ({ message: text }),
    });
  },
};

const isWrittenSo = (line: GiftCardModel, card: WrittenGiftCard): boolean =>
  line.giftCardId === card.giftCardId &&
  line.senderName === card.senderName &&
  line.recipientName === card.recipientName &&
  line.recipientEmail === card.recipientsEmail &&
  (line.specialMessage ?? '') === card.specialMessage &&
  String(line.userSelectedAmount) === card.giftAmount &&
  line.userSelectedCurrencyCode === card.currency;
