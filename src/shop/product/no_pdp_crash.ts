import { crashlytics } from '@/platform/services/crashlytics';

/** Reports that a product could not be opened because its address and id are missing. */
export const noPDPCrash = (): void =>
  crashlytics.recordError(new Error('product-url/id not present'));
