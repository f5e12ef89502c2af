import { crashlytics } from '@/platform/services/crashlytics';

/** Reported where a product was to be opened and nothing says which. */
export const noPDPCrash = (): void =>
  crashlytics.recordError(new Error('product-url/id not present'));
