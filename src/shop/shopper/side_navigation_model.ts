import { asObject, list, object, record, required, text, type Of } from '@/core/utils/json_record';

export const ListItem = record({
  title: text('title'),
  url: text('url'),
  urlTag: text('url_tag'),
  icon: text('icon'),
  boxImage: text('box_image'),
});
export type ListItem = Of<typeof ListItem>;

const entries = record({ title: text('title'), list: list('list', ListItem) });
const section = {
  ...entries,
  /** If a section has no entries, its heading is left out, too. */
  fromJson(json: unknown): Of<typeof entries> {
    const source = asObject(json);
    return source.list == null ? {} : entries.fromJson(source);
  },
};

/** The large entries at the top of the side menu. */
const MainListing = section;
type MainListing = Of<typeof MainListing>;
/** The links below them. */
export const LowerListing = section;
export type LowerListing = Of<typeof LowerListing>;

const sections = record({
  main: required(object('main', MainListing)),
  vemra: required(object('vemra', LowerListing)),
  buyingGuide: required(object('buying_guide', LowerListing)),
  policies: required(object('policies', LowerListing)),
});

export type SideNavigationModel = Of<typeof sections>;
export const SideNavigationModel = {
  ...sections,
  /** Reads the menu from the shop's answer or from the stored copy. */
  fromJson(json: unknown): SideNavigationModel {
    const source = asObject(json);
    return sections.fromJson('side_navigation' in source ? source.side_navigation : source);
  },
};
