/*
 * Answers a batch of product queries in one call. The two key headers are checked first, then the
 * shape of the body; after that each query goes through answerQuery, and the results keep the
 * order of the requests.
 */
import { json } from '../http/answer';
import type { ShopRequest } from '../http/request';
import { post } from '../http/router';
import { openService } from '../http/service';
import { wholeAddresses } from '../http/whole_addresses';
import { QueryError } from '../search_index/filters';
import { answerQuery, type Query } from '../search_index/query';

/** The outside service that finds, filters and counts products. */
export const searchIndex = openService([post('/1/indexes/*/queries', answerQueries)]);

function answerQueries(request: ShopRequest) {
  if (!hasKey(request)) {
    return json({ status: 403, message: 'Invalid Application-ID or API key' }, 403);
  }
  const { requests } = request.body;
  if (!Array.isArray(requests)) {
    return json({ status: 400, message: 'The body needs a list "requests"' }, 400);
  }
  // One query that throws a QueryError turns the whole batch into a 400, even if the others could
  // be answered. Other errors are passed on, so that a bug isn't reported as a bad query.
  try {
    const results = requests.map((query: Query) => answerQuery(query));
    return json(wholeAddresses(request, { results }));
  } catch (error) {
    if (!(error instanceof QueryError)) throw error;
    return json({ status: 400, message: error.message }, 400);
  }
}

function hasKey({ env, header }: ShopRequest): boolean {
  const isKnown = header('x-algolia-application-id') === env.VITE_SEARCH_APP_ID;
  return isKnown && header('x-algolia-api-key') === env.VITE_SEARCH_API_KEY;
}
