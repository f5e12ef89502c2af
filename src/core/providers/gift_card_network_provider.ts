import { giftCardRedeemApi } from '@/core/api/api_urls';
import { backendCall, dataMessage } from '@/core/networking/backend_call';
import type { ResponseMessage } from '@/core/utils/response_message';

/** The calls about gift cards. The caller shows the outcome. */
export class GiftCardNetworkProvider {
  /** Turns a gift card into credit; without words of the shop, `success` is its own. */
  reedemGiftCard(cardNumber: string, cardPin: string): Promise<ResponseMessage> {
    return backendCall<ResponseMessage>({
      label: 'Redeeming a gift card : ',
      url: giftCardRedeemApi(cardNumber, cardPin),
      refusalText: () => 'Unable to add Gift Card, Please try after sometime',
      recordTimeout: false,
      quiet: true,
      read: (envelope) => ({
        message: '',
        success: dataMessage(envelope) ?? 'Gift card added successfully.',
      }),
      fail: ({ text, code }) => ({ message: text, code }),
    });
  }
}
