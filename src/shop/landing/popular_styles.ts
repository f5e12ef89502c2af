import { asList, int, record, text, type Of } from '@/core/utils/json_record';
import { remoteObject } from '@/shop/config/remote_config_vemra';

/** One chip above a row of popular styles. */
export const PopularStyleConstModel = record({
  name: text('name'),
  id: int('id'),
  url: text('url'),
  urlTag: text('urlTag'),
});
export type PopularStyleConstModel = Of<typeof PopularStyleConstModel>;

export const popularAllStylesConst: PopularStyleConstModel = {
  name: 'All',
  id: 0,
  url: '/popular-styles',
  urlTag: 'collection',
};

export function getPopularStylesList(): PopularStyleConstModel[] {
  const configured = remoteObject('popular_styles_chips');
  if (!configured) return [popularAllStylesConst];
  return asList(configured.list ?? []).map((chip) => PopularStyleConstModel.fromJson(chip));
}
