import { giftCardRedeemApi } from '@/core/api/api_urls';
import { backendCall, dataMessage, isUnheard } from '@/core/networking/backend_call';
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
}
