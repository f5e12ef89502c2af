import { dataOf, record, text, type Of } from '@/core/utils/json_record';

const link = record({
  /** A path of the site or a full address. */
  url: text('url'),
  /** Which page of the app the link stands for. */
  urlTag: text('url_tag'),
});

/** The app's page for an address of the site; empty if the shop doesn't know. */
export type TagServiceModel = Of<typeof link>;
export const TagServiceModel = {
  fromJson: (envelope: unknown): TagServiceModel => link.fromJson(dataOf(envelope)),
};
