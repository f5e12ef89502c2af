import { meteredRequest } from './metered_request';

/** The client of the hosted search index and of visual search: it sends what it is given. */
export const BaseClientAlgolia = {
  post(
    url: string,
    { body, headers }: { body?: string; headers?: Record<string, string> } = {},
  ): Promise<Response> {
    return meteredRequest({ method: 'POST', url, body }, async () => headers);
  },
};
