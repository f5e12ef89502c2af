export interface Answer {
  status: number;
  headers: Record<string, string>;
  body: string | Uint8Array;
  /** Breaks off on its way, as under a bad connection. */
  isLost?: boolean;
}

/** No answer may come from a cache: they differ by shopper, and some GET requests place orders. */
const fresh = { 'Cache-Control': 'no-store' };

export function json(body: unknown, status = 200, headers: Record<string, string> = {}): Answer {
  return {
    status,
    headers: { 'Content-Type': 'application/json; charset=utf-8', ...fresh, ...headers },
    body: JSON.stringify(body),
  };
}

export function html(body: string, status = 200): Answer {
  return { status, headers: { 'Content-Type': 'text/html; charset=utf-8', ...fresh }, body };
}

/** Sends a browser on to another address. */
export const seeOther = (address: string): Answer => ({
  status: 303,
  headers: { Location: address, ...fresh },
  body: '',
});

/** A picture or a font, which a browser may keep. */
export function file(type: string, body: Uint8Array, days: number): Answer {
  const headers = {
    'Content-Type': type,
    'Cache-Control': `public, max-age=${days * 86_400}, immutable`,
    // The site's pages stand in a frame that has no origin of its own, and fonts ask for one.
    'Access-Control-Allow-Origin': '*',
  };
  return { status: 200, headers, body };
}
