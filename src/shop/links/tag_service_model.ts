import { dataOf, record, text, type Of } from '@/core/utils/json_record';

const link = record({
  /** A path of the site or a whole address. */
  url: text('url'),
  /** Which page of the app the link stands for. */
  urlTag: text('url_tag'),
});

/** What the link service makes of an address; empty when it could not tell. */
export type TagServiceModel = Of<typeof link>;
export const TagServiceModel = {
  fromJson: (envelope: unknown): TagServiceModel => link.fromJson(dataOf(envelope)),
};
