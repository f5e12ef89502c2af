import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { gzipSync } from 'node:zlib';
import { findChromium, installPackages, root } from './install.mjs';

/**
 * Measures a built app as a mid-range phone sees it: npm run measure [-- path] [-- slowdown]
 * Times count from the first byte of the page.
 */

const [path = '/', slowdown = '6'] = process.argv.slice(2);
const PORT = '5197';
const origin = `http://localhost:${PORT}`;

installPackages();
const { chromium } = await import('@playwright/test');
const env = { ...process.env, PORT };
const build = spawn('npx', ['vite', 'build', '--logLevel', 'warn'], {
  cwd: root,
  stdio: 'inherit',
});
if ((await once(build, 'exit'))[0] !== 0) process.exit(1);
const server = spawn('node', ['scripts/preview.mjs'], { cwd: root, env });
await once(server.stdout, 'data');
const browser = await chromium.launch({ executablePath: await findChromium() });

try {
  const page = await browser.newPage({
    viewport: { width: 360, height: 740 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  });
  const scripts = [];
  page.on('response', async (answer) => {
    if (!answer.url().endsWith('.js')) return;
    const entry = { url: answer.url(), at: Date.now(), size: 0 };
    scripts.push(entry);
    entry.size = gzipSync(await answer.body()).length;
  });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: Number(slowdown) });

  await page.goto(origin + path, { waitUntil: 'commit' });
  await page.locator('[data-page=SplashScreen]').waitFor();
  const forSplash = Date.now();
  await page.locator('[data-page=AppHome], [data-page=HomePage]').first().waitFor();
  await page.waitForTimeout(3000);

  const times = await page.evaluate(() => {
    const [{ responseStart }] = performance.getEntriesByType('navigation');
    const paint = performance.getEntriesByName('first-contentful-paint')[0];
    const home = performance.getEntriesByName('home-shown')[0];
    return {
      'first paint': Math.round(paint.startTime - responseStart),
      'home on screen': home && Math.round(home.startTime - responseStart),
    };
  });
  const kilobytes = (entries) =>
    `${(entries.reduce((sum, { size }) => sum + size, 0) / 1024).toFixed(1)} KB`;

  console.log(`CPU ${slowdown} times slower, ${path}`);
  for (const [name, time] of Object.entries(times)) console.log(`  ${name}: ${time} ms`);
  console.log(
    `  JavaScript until the splash: ${kilobytes(scripts.filter((s) => s.at <= forSplash))}`,
  );
  console.log(`  JavaScript until home stands still: ${kilobytes(scripts)}`);
} finally {
  await browser.close();
  server.kill();
}
