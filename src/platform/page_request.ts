import { Capacitor, CapacitorHttp } from '@capacitor/core';

interface PageRequest {
  headers: Record<string, string>;
  /** In milliseconds. */
  limit: number;
}

/**
 * Fetches a web page and gives its HTML. A redirect is not followed, since it would take the headers
 * along to wherever it leads: it gives nothing, and so does what is no HTML. A server that fails
 * counts as one that can't be reached.
 */
export async function requestPage(url: string, request: PageRequest): Promise<string | undefined> {
  const answer = await (Capacitor.isNativePlatform() ? natively : byFetch)(url, request);
  const { status, type, html } = answer;
  if (status >= 500) throw new Error(`The server of the page answered with ${status}`);
  return type?.startsWith('text/html') ? html : undefined;
}

interface Answer {
  status: number;
  type?: string | null;
  html?: string;
}

async function byFetch(url: string, { headers, limit }: PageRequest): Promise<Answer> {
  const answer = await fetch(url, {
    headers,
    credentials: 'omit',
    redirect: 'manual',
    signal: AbortSignal.timeout(limit),
  });
  const { status } = answer;
  return { status, type: answer.headers.get('Content-Type'), html: await answer.text() };
}

/** The phone's own fetch goes through the same client, but follows redirects whatever it is told. */
async function natively(url: string, { headers, limit }: PageRequest): Promise<Answer> {
  const answer = await CapacitorHttp.get({
    url,
    headers,
    disableRedirects: true,
    responseType: 'text',
    connectTimeout: limit,
    readTimeout: limit,
  });
  const { status } = answer;
  if (status >= 300 && status < 400) return { status };
  const [, type] =
    Object.entries(answer.headers).find(([name]) => name.toLowerCase() === 'content-type') ?? [];
  return { status, type, html: String(answer.data) };
}
