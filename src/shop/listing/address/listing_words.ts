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

/** These hold even if the remote tables don't have them. */
const lastingKeys = { _type: 'classificationTag' };
const lastingWords = {
  classification_tag: lastingKeys._type,
  customizable: { name: 'customizable', value: true },
};

export type LogicalKey = keyof typeof algoliaKeysDefault | keyof typeof lastingKeys;

/** A map, not an object, because a link may contain any word, even "constructor". */
function table(
  remoteKey: RemoteConfigKey,
  coded: JsonObject,
  lasting: JsonObject = {},
): Map<string, unknown> {
  const remote = Object.entries(remoteObject(remoteKey) ?? {});
  const pairs = remote.length ? remote : Object.entries(coded);
  return new Map([...Object.entries(lasting), ...pairs]);
}

/** The meaning of the words in a listing's address. Remote configuration may change it. */
export class ListingWords {
  private readonly keys = table('algolia_keys', algoliaKeysDefault, lastingKeys);
  private readonly words = table('url_algolia_decoder', urlAlgoliaDecoderDefault, lastingWords);
  private readonly indexes = table('algolia_index', algoliaIndexDefault);

  /** The attribute or the group of filters that a word names. */
  key(word: string): string | undefined {
    const meaning = this.words.get(word);
    return typeof meaning === 'string' ? meaning : undefined;
  }

  /** The filter for a word, or an empty list if it isn't one. */
  filter(word: string): IndexFilter[] {
    const meaning = this.words.get(word);
    return isJsonObject(meaning) ? [meaning as unknown as IndexFilter] : [];
  }

  /**
   * Whether `key` is one of these in the table of keys. An undefined key never is, even if the
   * table lacks one of them.
   */
  isOneOf(key: string | undefined, ...wanted: LogicalKey[]): key is string {
    return key !== undefined && wanted.some((logical) => this.keys.get(logical) === key);
  }

  /** The search index for a kind of listing or for a sort order. */
  indexName(kind: string): string | undefined {
    const name = this.indexes.get(kind);
    if (typeof name !== 'string') return undefined;
    const isGeneral = name.toLowerCase() === 'products';
    return isGeneral ? getIndexNameOnRegion(IndexNameRegion.Products) : name;
  }
}
