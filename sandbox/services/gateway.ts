import { bagSums } from '../bag/sums';
import { written } from '../data/catalogue/prices';
import { noticePage, returnPage, slipPage } from '../gateway/pages';
import { html, seeOther, type Answer } from '../http/answer';
import { shopServices } from '../http/envelope';
import type { ShopRequest } from '../http/request';
import { get, post } from '../http/router';
import type { Service } from '../http/service';
import { obstacleToOrdering } from '../orders/obstacles';
import { paymentModeOf, prepaidDiscount, type PaymentMode } from '../orders/payment_modes';
import { placeOrder, purchaseByKey } from '../orders/purchases';
import { currencyOf, type Place } from '../state/place';
import type { Purchase } from '../state/purchase';
import type { World } from '../state/world';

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
    get(RETURN_PATH, () => html(returnPage(BANK, THANKS))),
    get('/checkout/paypal/app/status', () => html(returnPage(PAYPAL, THANKS))),
    ...['/checkout/status', '/checkout/cancel-transaction', '/checkout/paypal/app/error'].map(
      (path) => get(path, () => html(returnPage(BANK, 'Nothing was paid. Taking you back.'))),
    ),
  ],
};

const BANK = 'Harbour & Pine Bank';
const PAYPAL = 'PayPal';
const THANKS = 'Thank you. Taking you back to Vemra.';

function showSlip({ params, world }: ShopRequest): Answer {
  const mode = paymentModeOf(params.mode ?? 'paypal');
  const purchase = purchaseByKey(world, params.key!);
  if (!mode || !purchase) return expired();
  if (purchase.order) return goTo(paidPath(mode, purchase));

  const place = { session: purchase.session, world };
  const isPayPal = mode.mode === 'paypal';
  const bank = isPayPal ? PAYPAL : BANK;
  const obstacle = obstacleToOrdering(place);
  if (obstacle) {
    return html(noticePage(bank, obstacle.message, base + unpaidPath(mode, '/checkout/status')));
  }
  const { amount, discount } = priceFor(place, mode);
  const tag = (value: number) => `${currencyOf(place).title} ${written(value)}`;
  return html(
    slipPage({
      bank,
      orderId: purchase.orderId,
      isNamed: !isPayPal && !world.switches.silentBank,
      account: mode.account,
      price: tag(amount),
      discount: discount ? `${tag(discount)} off for paying now` : undefined,
      addressOf: (answer) =>
        `${base}/checkout/payment/${mode.mode}/${purchase.key}/${answer}?amount=${amount}`,
    }),
  );
}

const expired = (): Answer =>
  html(noticePage(BANK, 'This payment has expired.', `${base}/checkout/status`), 404);

function priceFor(place: Place, mode: PaymentMode) {
  const { payable } = bagSums(place);
  const discount = prepaidDiscount(place, mode, payable);
  return { amount: payable - discount, discount };
}

function takeAnswer({ params, url, world }: ShopRequest): Answer {
  const answer = params.answer!;
  const mode = paymentModeOf(params.mode!);
  const purchase = purchaseByKey(world, params.key!);
  if (!mode || !purchase) return expired();

  // A purchase is paid only once, whatever she presses on however many pages, and then stays paid.
  if (answer.startsWith('pay') && !purchase.order) {
    charge(purchase, mode, world, Number(url.searchParams.get('amount')));
    if (answer === 'pay-early') purchase.unheard = UNHEARD;
  }
  if (answer === 'pay-silent' || answer === 'hang') return stay;
  if (purchase.order) return goTo(paidPath(mode, purchase));
  const end = answer === 'cancel' ? '/checkout/cancel-transaction' : '/checkout/status';
  return goTo(unpaidPath(mode, end));
}

/** How often the shop says that it hasn't heard from the bank, if the payer returns early. */
const UNHEARD = 2;

/** Takes the amount that the page has shown, or nothing when the bag has changed since. */
function charge(purchase: Purchase, mode: PaymentMode, world: World, shown: number): void {
  const place = { session: purchase.session, world };
  if (obstacleToOrdering(place)) return;
  const { amount, discount } = priceFor(place, mode);
  if (amount !== shown) return;
  placeOrder(place, mode.title, discount);
  const currency = currencyOf(place).code;
  world.charges.push({ orderId: purchase.orderId, amount, currency, mode: mode.mode });
}

/** Leaves the browser on the page that it shows. */
const stay: Answer = { status: 204, headers: {}, body: '' };

const goTo = (path: string): Answer => seeOther(base + path);

const paidPath = ({ mode }: PaymentMode, { orderId }: Purchase): string =>
  mode === 'paypal' ? `/checkout/paypal/app/status?transId=${orderId}` : RETURN_PATH;

const unpaidPath = ({ mode }: PaymentMode, path: string): string =>
  mode === 'paypal' ? '/checkout/paypal/app/error' : path;
