/** A choice that the shopper has when she cancels or returns a line of her order. */
interface Choice {
  title: string;
  /** The value that is sent to the shop. */
  value: string;
}

/** Where the refund is paid to. */
export interface RefundSources extends Choice {
  subtitle?: string;
  sideSubtitle?: string;
}

export const TO_WALLET: RefundSources = {
  title: 'Refund in wallet',
  value: 'WALLET',
  sideSubtitle: '- Instant refund',
};
export const TO_ORIGINAL_SOURCE: RefundSources = {
  title: 'Refund to original source',
  subtitle: 'Refund within 5-7 days',
  value: 'ORIGINAL_SOURCE',
};
export const refundSourceConst = [TO_WALLET, TO_ORIGINAL_SOURCE];

export type ReturnSources = Choice;

export const EXCHANGE: ReturnSources = { title: 'Exchange', value: 'EXCHANGE' };
export const ALTERATION: ReturnSources = { title: 'Alteration', value: 'ALTERATION' };
export const REFUND: ReturnSources = { title: 'Refund', value: 'RETURN' };
export const returnSourceConst = [EXCHANGE, ALTERATION, REFUND];

export type ExchangeSources = Choice;

export const SAME_PRODUCT: ExchangeSources = { title: 'Same Product', value: 'SAME' };
export const OTHER_PRODUCT: ExchangeSources = { title: 'With other Item', value: 'OTHER' };
export const exchnageSourceConst = [SAME_PRODUCT, OTHER_PRODUCT];
