import type { JsonObject } from '@/core/utils/json_record';

/** How many products have each value of an attribute. */
export type FacetCounts = Record<string, number>;

/** What the hosted search index answers to one request. */
export interface IndexResult {
  hits?: JsonObject[];
  nbHits?: number;
  nbPages?: number;
  query?: string;
  queryID?: string;
  facets?: Record<string, FacetCounts>;
  facets_stats?: Record<string, { min: number; max: number }>;
}

/** One result for each request, in their order. */
export interface IndexAnswer {
  results: IndexResult[];
}
