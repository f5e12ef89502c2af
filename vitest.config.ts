import { defineConfig, mergeConfig } from 'vitest/config';
import viteConfig from './vite.config.ts';

export default defineConfig((env) =>
  mergeConfig(viteConfig(env), {
    test: {
      include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts', 'scripts/*.test.ts'],
      environment: 'happy-dom',
      environmentOptions: { happyDOM: { url: 'http://localhost:5173/' } },
      setupFiles: ['./src/test_setup.ts'],
      restoreMocks: true,
      // A busy machine takes its time to load the code of a test.
      testTimeout: 20_000,
      hookTimeout: 60_000,
      expect: { poll: { timeout: 15_000 } },
    },
  }),
);
