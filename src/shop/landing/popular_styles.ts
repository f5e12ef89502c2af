import { int, record, text, type Of } from '@/core/utils/json_record';
import { readEach } from '@/core/utils/read_each';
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

/** The chips of the remote configuration, or "All" alone if none of them can be read. */
export function getPopularStylesList(): PopularStyleConstModel[] {
  const configured = remoteObject('popular_styles_chips')?.list;
  const chips = Array.isArray(configured)
    ? readEach(configured, PopularStyleConstModel.fromJson)
    : [];
  return chips.length > 0 ? chips : [popularAllStylesConst];
}
