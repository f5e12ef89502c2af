import { deployment } from '@/platform/deployment';

export interface Payment {
  mode?: string;
  /** The address to which the bank returns, or a part of it. */
  callbackUrl?: string;
}

interface End {
  hasPaid: boolean;
  /** The order's number, if the address has it. */
  reference?: string;
}

const PAYPAL_STATUS = '/checkout/paypal/app/status?transId=';
const PAYPAL_ERROR = '/checkout/paypal/app/error';
const failedPaths = ['checkout/status', 'checkout/cancel-transaction'];

/**
 * What an address says about a payment, or undefined if the payment goes on. Pages of a bank may
 * have the same names, and carry the shop's address in their own.
 */
export function paymentEnd({ mode, callbackUrl = '' }: Payment, url: string): End | undefined {
  if (!isOfShop(url, callbackUrl)) return undefined;
  const query = url.indexOf('?');
  const leadsTo = (part: string) => {
    const at = part ? url.indexOf(part) : -1;
    return at >= 0 && (query < 0 || at < query);
  };
  if (mode === 'paypal') {
    const reference = new URL(url).searchParams.get('transId') ?? undefined;
    if (leadsTo(PAYPAL_STATUS)) return { hasPaid: true, reference };
    return leadsTo(PAYPAL_ERROR) ? { hasPaid: false } : undefined;
  }
  if (leadsTo(callbackUrl)) return { hasPaid: true };
  return failedPaths.some(leadsTo) ? { hasPaid: false } : undefined;
}

/** Whether an address is on the host to which the bank returns, or on the shop's own. */
function isOfShop(url: string, callbackUrl: string): boolean {
  const [, host = ''] = /^(?:https?:\/\/)?([^/?#]*)/.exec(callbackUrl)!;
  const hosts = [host, new URL(deployment.siteOrigin).host];
  return hosts.map(bare).includes(bare(new URL(url).host));
}

/** The shop's site answers with and without "www." in front. */
const bare = (host: string): string => host.replace(/^www\./, '');

/**
 * The number of the order in a message of the bank's page. Its digits are taken from the text,
 * because a long number would be rounded.
 */
export function orderNumberIn(message: string): string | undefined {
  try {
    const { order_id: id } = JSON.parse(message) as { order_id?: unknown };
    if (id == null || id === '') return undefined;
    const numbers = Array.from(message.matchAll(/"order_id"\s*:\s*(\d+)/g), ([, digits]) => digits);
    return numbers.find((digits) => Number(digits) === id) ?? String(id);
  } catch {
    return undefined;
  }
}
