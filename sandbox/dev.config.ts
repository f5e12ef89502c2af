/*
 * Runs Vite on the local machine with the sandbox as a plugin; strictPort makes a taken port an
 * error.
 */
import { defineConfig, loadEnv } from 'vite';
import { sandboxPlugin } from './vite_plugin';
export default defineConfig(() => ({
  root: '/work/main', optimizeDeps: { noDiscovery: true },
  cacheDir: '/tmp/sbx/.vite',
  plugins: [sandboxPlugin(loadEnv('development', '/work/main', 'VITE_'))],
  server: { port: 5301, strictPort: true, host: '127.0.0.1' },
}));
