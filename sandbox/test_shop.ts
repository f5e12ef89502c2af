import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import { shopServices } from './http/envelope';
import { signatureOf } from './http/signature';
import { createSandbox } from './server';

export const env = {
  VITE_SIGNATURE_KEY: 'k1',
  VITE_SIGNATURE_SALT: 's1',
  VITE_SIGNATURE_SEPARATOR: '|',
  VITE_SIGNATURE_PREFIX: 'p-',
  VITE_HEADER_TOKEN_KEY: 'token-key',
  VITE_REVIEWS_API_KEY: 'reviews-key',
  VITE_REVIEWS_BUSINESS_UNIT: 'unit',
  VITE_SEARCH_APP_ID: 'SHOP',
  VITE_SEARCH_API_KEY: 'shop-key',
  VITE_VISUAL_SEARCH_PHOTO_KEY: 'photo-key',
  VITE_VISUAL_SEARCH_RAIL_KEY: 'rail-key',
  VITE_SIZE_FINDER_KEY: 'size-key',
  VITE_MAGAZINE_HOST: 'magazine.vemrastyle.example',
  VITE_STORE_LINK: 'https://store.example/app',
};

export type Json = Record<string, any>; // oxlint-disable-line typescript/no-explicit-any

interface Call {
  trail?: string;
  body?: object;
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE';
  headers?: Record<string, string>;
}

/** A sandbox that really serves. Each test has a world of its own. */
export function testShop() {
  let server: Server;
  let origin = '';
  let scope = 0;

  beforeAll(async () => {
    const { handle } = createSandbox(env);
    server = createServer((request, response) =>
      handle(request, response, () => response.writeHead(404).end('the app')),
    );
    await new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready));
    origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  });
  afterAll(() => server.close());
  beforeEach(() => {
    scope += 1;
  });

  /** Sends what the app would send, within the scope of the running test. */
  async function call(path: string, { trail = '', body, method, headers }: Call = {}) {
    const timestamp = String(Date.now());
    const answer = await fetch(origin + path, {
      redirect: 'manual',
      method: method ?? (body ? 'POST' : 'GET'),
      body: body && JSON.stringify(body),
      headers: {
        Cookie: `sandbox-scope=test-${scope}`,
        'X-TS': timestamp,
        'X-Device-ID': 'd1',
        'X-HM': signatureOf(env, timestamp, 'd1'),
        'X-Trail-ID': trail,
        ...headers,
      },
    });
    const text = await answer.text();
    const json: Json = text.startsWith('{') ? JSON.parse(text) : {};
    const { status, headers: received } = answer;
    return { status, headers: received, json, text, trail: received.get('x-trail-id') ?? '' };
  }

  const bootstrap = (trail?: string) =>
    call(`${shopServices.account.base}/app-bootstrap`, { trail });

  return {
    get origin() {
      return origin;
    },
    call,
    bootstrap,
    turn: (switches: object) => call('/sandbox/switches', { body: switches }),
    /** Makes all further calls come from another browser, which shares nothing with this one. */
    leaveScope: () => {
      scope += 1;
    },
    /** Signs Asha in, and gives the trail id of her session. */
    async signIn(guest?: string): Promise<string> {
      const trail = guest ?? (await bootstrap()).trail;
      const password = Buffer.from('asha1234').toString('base64');
      const body = { email: 'asha@vemrastyle.example', password, type: 'password' };
      return (await call(`${shopServices.account.base}/users/login`, { trail, body })).trail;
    },
  };
}
