/*
 * Finds the handler for a method and a path. `matcher` compiles every route's path once, and the
 * function it returns walks the routes in order and stops at the first hit. A known path with the
 * wrong method ends in undefined, just like an unknown path.
 */
import type { Answer } from './answer';
import type { ShopRequest } from './request';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
export type Handler = (request: ShopRequest) => Answer | Promise<Answer>;

export interface Route {
  method: Method;
  /** `/orders/:id` takes one segment, `/uploads/*` everything that follows. */
  path: string;
  handler: Handler;
}

const route = (method: Method) => (path: string, handler: Handler) => ({ method, path, handler });

export const get = route('GET');
export const post = route('POST');
export const put = route('PUT');
export const remove = route('DELETE');

export interface Match {
  handler: Handler;
  params: Record<string, string>;
}

export type Matcher = (method: string, path: string) => Match | undefined;

/** Routes are tried in their order, so fixed paths come before those with parameters. */
export function matcher(routes: readonly Route[]): Matcher {
  const compiled = routes.map((entry) => ({ ...entry, pattern: patternOf(entry.path) }));
  return (method, path) => {
    for (const { method: wanted, pattern, handler } of compiled) {
      if (wanted !== method) continue;
      const found = pattern.exec(path);
      if (found) return { handler, params: decoded(found.groups ?? {}) };
    }
    return undefined;
  };
}

function patternOf(path: string): RegExp {
  // Escaping must come first, or it would break the groups added after it. It turns a final `*`
  // into `\*`, which is why the last step looks for that. `/orders/:id` becomes
  // `^/orders/(?<id>[^/]+)/?$`.
  const source = path
    .replaceAll(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`)
    .replaceAll(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace(/\\\*$/, '(?<rest>.*)');
  return new RegExp(`^${source}/?$`);
}

function decoded(groups: Record<string, string>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(groups).map(([name, value]) => [name, decodeSegment(value)]),
  );
}

export function decodeSegment(value: string): string {
  try {
    return decodeURIComponent(value);
  } catch {
    // Malformed escapes such as `%zz` make decodeURIComponent throw; the raw text is kept then.
    return value;
  }
}
