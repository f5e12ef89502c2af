import react from '@vitejs/plugin-react';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { defineConfig, loadEnv, type Plugin } from 'vite';
import { contentSecurityPolicy, WORKING_NONCE } from './scripts/content_security_policy.ts';
import { icons } from './scripts/icons.ts';
import { sandboxPlugin } from './sandbox/vite_plugin.ts';

const root = fileURLToPath(new URL('.', import.meta.url));
const { version } = JSON.parse(readFileSync(`${root}package.json`, 'utf8')) as { version: string };

export default defineConfig(({ command, mode }) => {
  const env = loadEnv(mode, root, 'VITE_');
  const hasSandbox = env.VITE_SANDBOX === 'true';
  const address = { port: Number(process.env.PORT) || 5173, strictPort: true, host: '127.0.0.1' };
  return {
    plugins: [
      react(),
      icons(),
      fetchStartEarly(),
      contentSecurityPolicy(env),
      ...(hasSandbox ? [sandboxPlugin(env)] : []),
    ],
    html: command === 'serve' ? { cspNonce: WORKING_NONCE } : {},
    define: {
      __APP_VERSION__: JSON.stringify(version),
      __APP_BUILD__: JSON.stringify(buildNumber(version)),
      __SANDBOX__: JSON.stringify(hasSandbox),
    },
    resolve: { alias: { '@': `${root}src` } },
    server: address,
    preview: address,
    build: {
      // Older than the oldest web view that the app takes: for newer ones, the build would write
      // `animation-timeline` into `animation`, where no browser reads it.
      target: 'chrome110',
      modulePreload: { polyfill: false },
      assetsInlineLimit: 2048,
      // Its usual place is a folder that the Android project leaves out. Fonts name their licence in
      // their own files.
      license: { fileName: 'licenses.md' },
      // The table of pages imports every page lazily, but the splash is in the first chunk anyway.
      // This silences the warning about it.
      rolldownOptions: {
        checks: { ineffectiveDynamicImport: false },
        // What home needs comes in two files, because each file costs a slow phone some
        // milliseconds. `main` has a third one: in either of these, it would wait for all of them.
        output: {
          codeSplitting: {
            groups: [
              { name: 'main', test: /src\/main\.ts$|preload-helper/, priority: 2 },
              { name: 'start', test: /src\/start\.tsx$/, priority: 1 },
              { name: 'blocks', test: /landing\/blocks\/block_chunk\.ts$/ },
            ],
          },
        },
      },
    },
  };
});

/** The store orders builds by one number: 6.4.2 becomes 60402. */
function buildNumber(name: string): string {
  const [major = 0, minor = 0, patch = 0] = name.split('.').map(Number);
  return String(major * 10_000 + minor * 100 + patch);
}

/** The app's code is fetched along with the page, not only when `main.ts` asks for it. */
function fetchStartEarly(): Plugin {
  return {
    name: 'fetch-start-early',
    transformIndexHtml: {
      order: 'post',
      handler(_, { bundle = {} }) {
        const files = Object.values(bundle);
        const start = files.find((file) => file.type === 'chunk' && file.name === 'start');
        if (start?.type !== 'chunk') return [];
        const styles = [...(start.viteMetadata?.importedCss ?? [])];
        return [
          ...[start.fileName, ...start.imports].map((file) => preload('modulepreload', file)),
          ...styles.map((file) => preload('preload', file)),
        ];
      },
    },
  };
}

const preload = (rel: string, file: string) => ({
  tag: 'link',
  injectTo: 'head' as const,
  attrs: { rel, href: `/${file}`, crossorigin: true, ...(rel === 'preload' && { as: 'style' }) },
});
