interface SearchIds {
  globalSearchQueryId?: string;
  /** Of the latest search by photo. */
  globalVisualSearchReqId?: string;
}

/** The latest searches, as their services number them: what is told of a product names the one that led to it. */
export const searchIds: SearchIds = {};
