/*
 * Serves the built app in sandbox mode, opens it in a slowed, phone-sized Chromium and prints its
 * paint times and the weight of its JavaScript. The listener and the observer must be in place
 * before the page opens, or they would miss the first files and elements. Times are marked inside
 * the page and read back at the end; file sizes are gathered on this side and joined to the page's
 * resources by address.
 */
import { gzipSync } from 'node:zlib';
import { findChromium } from './chromium.mjs';
import { root } from './install.mjs';

/**
 * Measures the start of the built app as a mid-range phone sees it, on a CPU six times slower:
 * npm run measure [-- address [slowdown]], as in npm run measure -- '/?link=/wedding' 4
 */

const [path = '/', slowdown = '6'] = process.argv.slice(2);

/**
 * Static imports load before any of this code runs, so packages that install.mjs may still have to
 * install are imported here.
 */
const { chromium } = await import('@playwright/test');
const { preview } = await import('vite');
/**
 * Port 0 takes any free port, so the address is read from resolvedUrls below.
 */
const server = await preview({ root, mode: 'sandbox', preview: { port: 0 } });
const browser = await chromium.launch({ executablePath: await findChromium({ isWhole: true }) });

try {
  const page = await browser.newPage({
    viewport: { width: 360, height: 740 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
  });
  const sizes = new Map();
  page.on('response', async (answer) => {
    if (!answer.url().endsWith('.js')) return;
    // The browser may close while a file is still on its way.
    const body = await answer.body().catch(() => undefined);
    if (body) sizes.set(answer.url(), gzipSync(body).length);
  });
  await page.addInitScript(() => {
    const marks = {
      splash: '[data-page=SplashScreen]',
      first: 'section[data-top]:not([data-page=SplashScreen])',
    };
    new MutationObserver(() => {
      for (const [name, place] of Object.entries(marks)) {
        if (!document.querySelector(place)) continue;
        performance.mark(name);
        delete marks[name];
      }
    }).observe(document, { childList: true, attributes: true, subtree: true });
  });
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: Number(slowdown) });

  await page.goto(new URL(path, server.resolvedUrls.local[0]).href);
  await page.waitForFunction(() => performance.getEntriesByName('first').length > 0);
  // Scripts that load after the first page still count in the total.
  await page.waitForTimeout(3000);

  const { paint, first, early } = await page.evaluate(() => {
    // Times count from the first byte: a paint at 900 ms with the first byte at 150 ms gives 750
    // ms.
    const [{ responseStart }] = performance.getEntriesByType('navigation');
    const at = (name) => performance.getEntriesByName(name)[0].startTime;
    return {
      paint: at('first-contentful-paint') - responseStart,
      first: at('first') - responseStart,
      early: performance
        .getEntriesByType('resource')
        .filter((entry) => entry.responseEnd <= at('splash'))
        .map((entry) => entry.name),
    };
  });
  // Resources other than scripts have no entry in sizes and add 0.
  const kilobytes = (urls) =>
    (urls.reduce((sum, url) => sum + (sizes.get(url) ?? 0), 0) / 1024).toFixed(1);

  console.log(`
  ${path} on a CPU ${slowdown} times slower, from the first byte on

  First paint                ${Math.round(paint)} ms
  First page after the logo  ${Math.round(first)} ms
  JavaScript for the splash  ${kilobytes([...new Set(early)])} KB compressed
  JavaScript in all          ${kilobytes([...sizes.keys()])} KB compressed
`);
} finally {
  await browser.close();
  await server.close();
}
