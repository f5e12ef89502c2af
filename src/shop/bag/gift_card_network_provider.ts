import {
  addGiftCard2CartApi,
  currencyCodeApi,
  giftCardFaqApi,
  giftCardRedeemApi,
  resendGiftCardApi,
  upadateProdInCartApi,
} from '@/shop/backend/api_urls';
import { CurrencyCodeModel, GiftCardAddCartModel, GiftFaqModel } from './gift_card_answers';
import { backendCall, dataMessage, isUnheard, topMessage } from '@/shop/backend/backend_call';
import { BagCount } from '@/shop/shopper/bag_count';
import type { ResponseMessage } from '@/shop/backend/response_message';

type Redeemed = ResponseMessage & { unheard?: boolean };
type InBag = GiftCardAddCartModel & { unheard?: boolean };

/** A gift card as the shop takes it; the amount is a whole number. */
export interface WrittenGiftCard {
  senderName: string;
  recipientName: string;
  recipientsEmail: string;
  giftAmount: string;
  specialMessage: string;
  currency: string;
  /** Of the card in the bag that becomes this one. */
  giftCardId?: number;
}

/** The calls about gift cards. The caller shows the outcome. */
export class GiftCardNetworkProvider {
  getCurrencyCodes(currencyCode: string): Promise<CurrencyCodeModel> {
    return backendCall<CurrencyCodeModel>({
      label: 'Currency-Code : ',
      url: currencyCodeApi(currencyCode),
      recordTimeout: false,
      quiet: true,
      read: CurrencyCodeModel.fromJson,
      fail: ({ text }) => ({ error: text }),
    });
  }

  /** Empty after a failure: nobody misses it. */
  faqGiftCard(): Promise<GiftFaqModel> {
    return backendCall<GiftFaqModel>({
      label: 'FAQs Gift-card  : ',
      url: giftCardFaqApi(),
      recordTimeout: false,
      quiet: true,
      read: GiftFaqModel.fromJson,
      fail: () => ({}),
    });
  }

  /**
   * To the bag, a card is a line without a product and a size. `unheard`: it may lie there, and the
   * answer was lost.
   */
  addUpdateGiftCard2Cart(card: WrittenGiftCard, update: boolean): Promise<InBag> {
    return backendCall<InBag>({
      label: `${update ? 'Updating' : 'Adding'} Gift-card to Cart : `,
      method: update ? 'PUT' : 'POST',
      url: update ? upadateProdInCartApi(0, 0) : addGiftCard2CartApi(),
      body: card,
      recordTimeout: false,
      quiet: true,
      read(envelope) {
        const answer = GiftCardAddCartModel.fromJson(envelope);
        const { cartItems = [], totalItems = 0 } = answer.data ?? {};
        BagCount.adoptBag(cartItems, totalItems);
        return answer;
      },
      fail: (failure) => ({ error: failure.text, unheard: isUnheard(failure) }),
    });
  }

  /** Turns a gift card into credit. `unheard`: it may have become that, and the answer was lost. */
  reedemGiftCard(cardNumber: string, cardPin: string): Promise<Redeemed> {
    return backendCall<Redeemed>({
      label: 'Redeeming a gift card : ',
      url: giftCardRedeemApi(cardNumber, cardPin),
      refusalText: () => 'Unable to add Gift Card, Please try after sometime',
      recordTimeout: false,
      quiet: true,
      read: (envelope) => ({
        message: '',
        success: dataMessage(envelope) ?? 'Gift card added successfully.',
      }),
      fail: (failure) => ({ message: failure.text, unheard: isUnheard(failure) }),
    });
  }

  /** Sends a bought card to its receiver once more. In a success the shop says what it has done. */
  resendGiftCard(giftCardId: number): Promise<ResponseMessage> {
    return backendCall<ResponseMessage>({
      label: 'Resend Gift-card  : ',
      url: resendGiftCardApi(giftCardId),
      changes: { whether: 'the gift card was sent once more' },
      answerText: topMessage,
      quiet: true,
      read: (envelope, { status }) => ({ message: '', success: topMessage(envelope, status) }),
      fail: ({ kind, status, text }) =>
        kind === 'answered' && status === 200 ? { message: '', success: text } : { message: text },
    });
  }
}
