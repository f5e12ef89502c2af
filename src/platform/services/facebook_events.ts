import { recordCall } from './recorder';

const client = 'Facebook';

interface Product {
  contentId: string;
  contentType?: string;
  currency: string | undefined;
  value: number;
}

interface Checkout {
  contentId: string;
  contentType: string;
  numItems: number | undefined;
  currency: string | undefined;
  value: number | undefined;
  paymentInfoAvailable: boolean;
}

/** Facebook's app events: a few kinds that it knows, and any other by name. */
export const FacebookEvents = {
  setAdvertiserTracking(enabled: boolean, { collectId }: { collectId: boolean }): void {
    recordCall(client, 'setAdvertiserTracking', { enabled, collectId });
  },

  setAutoLogAppEvents(enabled: boolean): void {
    recordCall(client, 'setAutoLogAppEvents', { enabled });
  },

  logViewContent(product: Product & { content: string }): void {
    recordCall(client, 'logViewContent', product);
  },

  logAddToCart(product: Product): void {
    recordCall(client, 'logAddToCart', product);
  },

  logAddToWishlist(product: Product): void {
    recordCall(client, 'logAddToWishlist', product);
  },

  logCompletedRegistration(): void {
    recordCall(client, 'logCompletedRegistration');
  },

  logInitiatedCheckout(checkout: Checkout): void {
    recordCall(client, 'logInitiatedCheckout', checkout);
  },

  logPurchase(amount: number, currency: string, parameters: Record<string, unknown>): void {
    recordCall(client, 'logPurchase', { amount, currency, parameters });
  },

  logEvent(name: string, parameters: Record<string, unknown>): void {
    recordCall(client, 'logEvent', { name, parameters });
  },
};

export type FacebookEvents = typeof FacebookEvents;
