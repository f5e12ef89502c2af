// @vitest-environment node
import { build, type Rolldown } from 'vite';
import { expect, test, vi } from 'vitest';

/**
 * For each way in which the sandbox's pages reach the app: a text that a build with it contains.
 */
const ways = {
  'pages and answers': '/sandbox/',
  'the events channel': 'vemra-events',
  'what journeys steer': '(window,{vemra:',
  'the link in the address': '(location.search)',
};

async function waysIn(mode: string): Promise<string[]> {
  const { output } = (await build({
    mode,
    logLevel: 'error',
    build: { write: false },
  })) as Rolldown.RolldownOutput;
  const code = output.map((file) => (file.type === 'chunk' ? file.code : '')).join('\n');
  return Object.entries(ways).flatMap(([name, trace]) => (code.includes(trace) ? [name] : []));
}

test('a release has no way in for the sandbox', async () => {
  vi.stubEnv('NODE_ENV', 'production');
  expect(await waysIn('sandbox')).toEqual(Object.keys(ways));
  vi.stubEnv('VITE_SANDBOX', undefined);
  expect(await waysIn('production')).toEqual([]);
}, 120_000);
