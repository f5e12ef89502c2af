interface SearchIds {
  globalSearchQueryId?: string;
  /** The id of the latest search by photo. */
  globalVisualSearchReqId?: string;
}

/**
 * The search services' ids of the shopper's latest searches. Events about a product name the search
 * that led to it.
 */
export const searchIds: SearchIds = {};
