import { list, orElse, record, text, texts, type Of } from '@/core/utils/json_record';
import { shuffled } from './shuffled';

/** A collection that the shop's stylists have put together. */
const CuratePdpSingle = record({
  curateId: text('curate_id'),
  curateName: text('curate_name'),
  /** Pictures of the products in the collection. */
  images: orElse(list('images', texts), []),
  url: text('url'),
  urlTag: text('url_tag'),
});
export type CuratePdpSingle = Of<typeof CuratePdpSingle>;

const answer = record({ data: orElse(list('data', CuratePdpSingle), []) });

const MOST = 6;

export const CuratesPdpModel = {
  /** A few collections, in a new random order each time. No picture is shown in two of them. */
  fromJson(json: unknown): CuratePdpSingle[] {
    const seen = new Set<string>();
    const curates = answer.fromJson(json).data.map((curate) => {
      const images = [...new Set(shuffled(curate.images))].filter((image) => !seen.has(image));
      for (const image of images) seen.add(image);
      return { ...curate, images };
    });
    return shuffled(curates).slice(0, MOST);
  },
};
