/*
 * Lists the ways to pay for the current bag, with the discount each one brings. A request first
 * has to pass obstacleToPaying; after that the payable sum from bagSums feeds both the total and
 * the offers. The purchase from purchaseOf goes into the address of each bank or PayPal entry,
 * while cash is a fixed entry without one.
 */
import { bagSums } from '../bag/sums';
import { written } from '../data/catalogue/prices';
import { envelope } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get } from '../http/router';
import { shopService } from '../http/service';
import { obstacleToPaying, tellWhatToPay } from '../orders/obstacles';
import { modesFor, prepaidDiscount, takesCash, type PaymentMode } from '../orders/payment_modes';
import { purchaseOf } from '../orders/purchases';
import type { Purchase } from '../state/purchase';
import { gatewayPath, payPalPath, RETURN_PATH } from './gateway';

const { success, refusal } = envelope('checkout');

/** How the bag can be paid. */
export const paymentOptions = shopService('checkout', [get('/payment-options', options)]);

function options(request: ShopRequest) {
  const obstacle = obstacleToPaying(request);
  if (obstacle) return refusal(obstacle.message, obstacle.code);

  const { switches } = request.world;
  const { payable } = bagSums(request);
  tellWhatToPay(request);
  const purchase = purchaseOf(request);
  const { indian, international } = modesFor(request);
  // Keeps only modes whose discount is above zero. With 1000 payable and a discount of 50, amount
  // is written from 950, while discount carries the mode's own prepaidOffer instead of the 50.
  const offers = (indian ?? [])
    .map((mode) => ({ mode, discount: prepaidDiscount(request, mode, payable) }))
    .filter(({ discount }) => discount > 0)
    .map(({ mode, discount }) => ({
      ...throughBank(mode, purchase),
      discount: mode.prepaidOffer,
      amount: written(payable - discount),
    }));
  // Without Indian modes, indian_payments keeps that missing value, so cash isn't offered either,
  // even if takesCash would allow it.
  return success({
    total_amount_payable: written(payable),
    list: {
      indian_payments: indian && [
        // The app keeps only the offers of the last mode that has any, so each mode carries all.
        ...indian.map((mode) => ({
          ...throughBank(mode, purchase),
          payuOffers: mode.prepaidOffer ? offers : [],
        })),
        ...(takesCash(request) ? [cash] : []),
      ],
      international_payments: international?.map((mode) =>
        mode.mode === 'paypal'
          ? throughPayPal(mode, request.url.origin + payPalPath(purchase))
          : throughBank(mode, purchase),
      ),
    },
    is_blocked_for_order: switches.blocked,
    is_pg_discount: switches.prepaidOffers,
  });
}

/**
 * Has the keys of a bank entry plus payuOffers, but its flow is "direct" and its addresses are
 * empty, as there is no page to send the shopper to.
 */
const cash = {
  title: 'Cash on Delivery',
  icon: '',
  mode: 'cod',
  flow: 'direct',
  url: '',
  callback_url: '',
  gateway: '',
  mode_enabled: true,
  payuOffers: [],
};

const throughBank = (mode: PaymentMode, purchase: Purchase) => ({
  title: mode.title,
  icon: '',
  mode: mode.mode,
  flow: 'redirect',
  url: gatewayPath(mode, purchase),
  callback_url: RETURN_PATH,
  gateway: 'bank',
  mode_enabled: true,
});

/**
 * Unlike throughBank, takes a finished address: the caller puts the request's origin in front.
 */
const throughPayPal = ({ title, mode }: PaymentMode, url: string) => ({
  title,
  icon: '',
  mode,
  flow: 'redirect',
  url,
  callback_url: '',
  gateway: 'paypal',
  mode_enabled: true,
});
