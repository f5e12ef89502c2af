/*
 * Describes the answer with the banners; reading it fails as a whole if `data` has no list.
 */
import { int, list, orFail, record, text, type Of } from '@/core/utils/json_record';
import { CardLayout } from '@/shop/landing/landing_model';

/** The banners above a listing. */
export const PlpCardsModel = record({
  code: int('code'),
  message: text('message'),
  data: orFail(list<CardLayout>('data', CardLayout)),
});
export type PlpCardsModel = Of<typeof PlpCardsModel>;
