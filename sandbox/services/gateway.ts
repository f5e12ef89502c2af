import { bagSums } from '../bag/sums';
import { slipPage, returnPage } from '../gateway/pages';
import { html, type Answer } from '../http/answer';
import { shopServices } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get, post } from '../http/router';
import type { Service } from '../http/service';
import { paymentModeOf, priceTag, type PaymentMode } from '../orders/payment_modes';
import { obstacleTo, placeOrder, purchaseByKey } from '../orders/purchases';
import { currencyOf } from '../state/place';
import type { Purchase } from '../state/purchase';

const { base } = shopServices.order;

/** The address that the app waits for when it opens a bank's page. */
export const RETURN_PATH = '/checkout/payment/return';

/** Where a bank's page can be asked for, behind the order service's "/checkout/order". */
export const gatewayPath = ({ mode }: PaymentMode, { key }: Purchase): string =>
  `/gateway/${mode}/${key}`;

export const payPalPath = ({ key }: Purchase): string => `${base}/checkout/paypal/pay/${key}`;

/**
 * The pages of the banks. They end on one of these addresses, by which the app knows what became of
 * the payment:
 * - most banks: the return path, ".../checkout/status" or ".../checkout/cancel-transaction"
 * - PayPal: ".../checkout/paypal/app/status?transId=…" or ".../checkout/paypal/app/error"
 */
export const gateway: Service = {
  access: 'open',
  base,
  routes: [
    get('/checkout/order/gateway/:mode/:key', showSlip),
    get('/checkout/paypal/pay/:key', showSlip),
    post('/checkout/payment/:mode/:key/:answer', takeAnswer),
    get(RETURN_PATH, ({ url }) => {
      const orderId = Number(url.searchParams.get('order')) || undefined;
      return html(returnPage(BANK, 'Thank you. Taking you back to Vemra.', orderId));
    }),
    get('/checkout/paypal/app/status', () =>
      html(returnPage(PAYPAL, 'Thank you. Taking you back to Vemra.')),
    ),
    ...['/checkout/status', '/checkout/cancel-transaction', '/checkout/paypal/app/error'].map(
      (path) => get(path, () => html(returnPage(BANK, 'Nothing was paid. Taking you back.'))),
    ),
  ],
};

const BANK = 'Harbour & Pine Bank';
const PAYPAL = 'PayPal';

function showSlip({ params, world }: ShopRequest): Answer {
  const mode = paymentModeOf(params.mode ?? 'paypal');
  const purchase = purchaseByKey(world, params.key);
  if (!mode || !purchase) return html(returnPage(BANK, 'This payment has expired.'), 404);
  if (purchase.order) return goTo(paidPath(mode, purchase));

  const place = { session: purchase.session, world };
  if (obstacleTo(place)) return goTo(unpaidPath(mode, '/checkout/status'));
  const { payable } = bagSums(place);
  const { mode: name, account } = mode;
  return html(
    slipPage({
      bank: name === 'paypal' ? PAYPAL : BANK,
      orderId: purchase.orderId,
      isNamed: name !== 'paypal',
      account,
      price: priceTag(currencyOf(place), payable),
      addressOf: (answer) =>
        `${base}/checkout/payment/${name}/${purchase.key}/${answer}?amount=${payable}`,
    }),
  );
}

/** How many times the shop is asked in vain after a payer has returned early. */
const UNHEARD = 2;

function takeAnswer({ params, url, world }: ShopRequest): Answer {
  const { answer = '' } = params;
  const mode = paymentModeOf(params.mode);
  const purchase = purchaseByKey(world, params.key);
  if (!mode || !purchase) return html(returnPage(BANK, 'This payment has expired.'), 404);
  if (answer.startsWith('pay') && !purchase.order) {
    const place = { session: purchase.session, world };
    const amount = Number(url.searchParams.get('amount'));
    const isAsShown = !obstacleTo(place) && amount === bagSums(place).payable;
    if (!isAsShown) return goTo(unpaidPath(mode, '/checkout/status'));
    const { orderId } = purchase;
    world.charges.push({ orderId, amount, currency: currencyOf(place).code, mode: mode.mode });
    placeOrder(place, mode.title);
    if (answer === 'pay-early') purchase.unheard = UNHEARD;
  }
  if (answer === 'pay-silent' || answer === 'hang') return stay;
  // Whatever she presses on a page that is still open: what has been paid stays paid.
  if (purchase.order) return goTo(paidPath(mode, purchase));
  const end = answer === 'cancel' ? '/checkout/cancel-transaction' : '/checkout/status';
  return goTo(unpaidPath(mode, end));
}

/** The browser shows what it showed before. */
const stay: Answer = { status: 204, headers: {}, body: '' };

const goTo = (path: string): Answer => ({
  status: 303,
  headers: { Location: base + path, 'Cache-Control': 'no-store' },
  body: '',
});

const paidPath = ({ mode }: PaymentMode, { orderId }: Purchase): string =>
  mode === 'paypal'
    ? `/checkout/paypal/app/status?transId=${orderId}`
    : `${RETURN_PATH}?order=${orderId}`;

const unpaidPath = ({ mode }: PaymentMode, path: string): string =>
  mode === 'paypal' ? '/checkout/paypal/app/error' : path;
