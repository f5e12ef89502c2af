import type { IncomingMessage } from 'node:http';

/** A frame sends no headers of the app's: in a browser the app leaves them in a cookie instead. */
export function headersOf({ headers }: IncomingMessage): (name: string) => string {
  const left = /(?:^|; )vemra-frame=([^;]+)/.exec(headers.cookie ?? '')?.[1];
  const framed = left ? (JSON.parse(decodeURIComponent(left)) as Record<string, string>) : {};
  const all = new Map(Object.entries(framed).map(([name, value]) => [name.toLowerCase(), value]));
  return (name) => String(headers[name] ?? all.get(name) ?? '');
}
