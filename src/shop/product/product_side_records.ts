import {
  anything,
  int,
  list,
  object,
  orFail,
  record,
  text,
  type Of,
} from '@/core/utils/json_record';

/** Texts for search engines about a product or a listing. */
export const Seo = record({
  metaTitle: text('meta_title'),
  metaKeyword: text('meta_keyword'),
  metaDescription: text('meta_description'),
});
export type Seo = Of<typeof Seo>;

/** The bullets of the loyalty points sheet. */
export const LoyaltyPointsInfo = record({ list: list('list', anything) });
export type LoyaltyPointsInfo = Of<typeof LoyaltyPointsInfo>;

/** A link to more of the product's designer, colour or category. */
export const MoreOption = record({
  title: text('title'),
  pageTitle: text('page_title'),
  url: text('url'),
  urlTag: text('url_tag'),
});
export type MoreOption = Of<typeof MoreOption>;

export const PromoCollection = record({ code: text('code'), message: text('message') });
export type PromoCollection = Of<typeof PromoCollection>;

const PromoCollectionData = record({
  promoCollection: list('promo_collection', PromoCollection),
});
type PromoCollectionData = Of<typeof PromoCollectionData>;

/** The offers on a product. */
export const PromoCollectionModel = record({
  status: int('status'),
  message: text('message'),
  data: orFail(object('data', PromoCollectionData)),
});
export type PromoCollectionModel = Of<typeof PromoCollectionModel>;
