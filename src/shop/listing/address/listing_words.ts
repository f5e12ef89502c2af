import { isJsonObject, type JsonObject } from '@/core/utils/json_record';
import type { IndexFilter } from '../index/filter_text';
import { getIndexNameOnRegion, IndexNameRegion } from '../index/index_names';
import {
  algoliaIndexDefault,
  algoliaKeysDefault,
  urlAlgoliaDecoderDefault,
} from '@/shop/config/remote_config_defaults';
import type { RemoteConfigKey } from '@/shop/config/remote_config_keys';
import { remoteObject } from '@/shop/config/remote_config_vemra';

const codedKeys = { ...algoliaKeysDefault, _type: 'classificationTag' };
const codedWords = { ...urlAlgoliaDecoderDefault, classification_tag: codedKeys._type };

export type LogicalKey = keyof typeof codedKeys;

/** A map, because a link may hold any word, "constructor" included. */
function table(remoteKey: RemoteConfigKey, coded: JsonObject): Map<string, unknown> {
  const remote = Object.entries(remoteObject(remoteKey) ?? {});
  return new Map(remote.length ? remote : Object.entries(coded));
}

/** What the words of a listing's address stand for; remote configuration may change it. */
export class ListingWords {
  private readonly keys = table('algolia_keys', codedKeys);
  private readonly words = table('url_algolia_decoder', codedWords);
  private readonly indexes = table('algolia_index', algoliaIndexDefault);

  /** The attribute or the kind of selection that a word names. */
  key(word: string): string | undefined {
    const meaning = this.words.get(word);
    return typeof meaning === 'string' ? meaning : undefined;
  }

  /** The filter that a word stands for, if it does for one. */
  filter(word: string): IndexFilter[] {
    const meaning = this.words.get(word);
    return isJsonObject(meaning) ? [meaning as unknown as IndexFilter] : [];
  }

  /** No word without a key is taken for one that the table of keys lacks. */
  isOneOf(key: string | undefined, ...wanted: LogicalKey[]): key is string {
    return key !== undefined && wanted.some((logical) => this.keys.get(logical) === key);
  }

  /** The index for a kind of listing, or for the order that a shopper chose. */
  indexName(kind: string): string | undefined {
    const name = this.indexes.get(kind);
    if (typeof name !== 'string') return undefined;
    const isGeneral = name.toLowerCase() === 'products';
    return isGeneral ? getIndexNameOnRegion(IndexNameRegion.Products) : name;
  }
}
