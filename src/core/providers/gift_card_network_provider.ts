import { giftCardRedeemApi, resendGiftCardApi } from '@/core/api/api_urls';
import { backendCall, dataMessage, isUnheard, topMessage } from '@/core/networking/backend_call';
import type { ResponseMessage } from '@/core/utils/response_message';

type Redeemed = ResponseMessage & { unheard?: boolean };

/** The calls about gift cards. The caller shows the outcome. */
export class GiftCardNetworkProvider {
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
      answerText: topMessage,
      quiet: true,
      read: (envelope, { status }) => ({ message: '', success: topMessage(envelope, status) }),
      fail: ({ kind, status, text }) =>
        kind === 'answered' && status === 200 ? { message: '', success: text } : { message: text },
    });
  }
}
