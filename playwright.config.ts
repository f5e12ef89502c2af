import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

// Playwright's workers read this file, too. The variable spares them the search.
process.env.CHROMIUM_PATH ??= await findChromium();

/** The journeys run on a built app, as shoppers get it, over the sandbox. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/journeys',
  fullyParallel: true,
  // Journeys mostly wait, so each core has time for one.
  workers: availableParallelism(),
  timeout: 60_000,
  expect: { timeout: 12_000 },
  forbidOnly: !!process.env.CI,
  // For a busy machine. The test command names what needed a second try.
  retries: 1,
  reporter: [['list'], ['json', { outputFile: 'test-results/e2e.json' }]],
  use: {
    baseURL: `http://localhost:${process.env.E2E_PORT}`,
    viewport: { width: 360, height: 740 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
  },
  webServer: {
    // On a free port, unless one is given, and beside a server that an interrupted run has left.
    command: `npx vite preview --mode sandbox --bypass-lock --port ${process.env.E2E_PORT || 0}`,
    // Keeps the port in E2E_PORT, where the workers find it.
    wait: { stdout: /Local:.*:(?<e2e_port>\d+)/ },
  },
});
