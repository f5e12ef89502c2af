import type { RefundSources } from '@/shop/orders/request_choices';
import { toCapitalized } from '@/core/utils/texts';

/** Such as "Wallet" or "Original source". */
export const refundLabel = (source: RefundSources | undefined): string | undefined =>
  source && toCapitalized(source.value.replaceAll('_', ' '));
