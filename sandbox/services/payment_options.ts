import { bagSums } from '../bag/sums';
import { written } from '../data/catalogue/prices';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { paymentModes, type PaymentMode } from '../orders/payment_modes';
import { obstacleTo, purchaseOf } from '../orders/purchases';
import type { Purchase } from '../state/purchase';
import { gatewayPath, payPalPath, RETURN_PATH } from './gateway';

const { success, refusal } = envelope('checkout');

/** How the bag can be paid. */
export const paymentOptions = shopService('checkout', [get('/payment-options', options)]);

function options(request: ShopRequest) {
  const obstacle = obstacleTo(request);
  if (obstacle) return refusal(obstacle.message, obstacle.code);
  const purchase = purchaseOf(request);
  return success({
    total_amount_payable: written(bagSums(request).payable),
    list: {
      indian_payments: paymentModes.map((mode) => online(mode, purchase, request.url.origin)),
    },
    is_blocked_for_order: false,
    is_pg_discount: false,
  });
}

function online(mode: PaymentMode, purchase: Purchase, origin: string) {
  const isPayPal = mode.mode === 'paypal';
  return {
    title: mode.title,
    icon: '',
    mode: mode.mode,
    flow: 'redirect',
    url: isPayPal ? origin + payPalPath(purchase) : gatewayPath(mode, purchase),
    callback_url: isPayPal ? '' : RETURN_PATH,
    gateway: isPayPal ? 'paypal' : 'bank',
    mode_enabled: true,
    payuOffers: [],
  };
}
