import { meteredRequest } from './metered_request';

/** The client of the hosted search index and of visual search. It adds no headers of its own. */
export const BaseClientAlgolia = {
  post(
    url: string,
    { body, headers }: { body?: string; headers?: Record<string, string> } = {},
  ): Promise<Response> {
    return meteredRequest({ method: 'POST', url, body }, async () => headers);
  },
};
