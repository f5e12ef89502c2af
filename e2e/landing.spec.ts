/*
 * Opens landing pages by their path and checks how their blocks behave: carousels and banners that
 * move by themselves, loading after a lost connection, layout shifts, idle time and the cleaning
 * of an enquiry text. Most of it measures in the browser itself, through scroll positions, running
 * animations, a PerformanceObserver and idle callbacks. Anything that has to see or change the
 * first load, such as a route or an init script, is set up before the app is opened.
 */
import { expect, test, type Shop } from './shop';

const openPage = (shop: Shop, pagePath: string) =>
  shop.show('HomePage', { pageName: 'Blocks', pagePath });

test('a carousel moves on by itself and returns from its end to the start', async ({ shop }) => {
  await shop.openAsGuest();
  await openPage(shop, '/all-blocks');
  const pager = shop.top
    .locator('section', { hasText: 'How to make an entrance' })
    .first()
    .locator('div div')
    .first();
  // The position in page widths: with a width of 360, a scrollLeft of 720 gives 2. During a slide
  // it is a fraction, so comparing with a whole number succeeds only when a page lies exactly in
  // place.
  const page = () => pager.evaluate((element) => element.scrollLeft / element.clientWidth);
  await expect(pager).toBeVisible();
  const seen: number[] = [];
  for (const expected of [1, 2, 0]) {
    // Polling every 50 ms keeps the recorded times close to the real arrivals, which the
    // differences below depend on.
    await expect.poll(page, { timeout: 8000, intervals: [50] }).toBe(expected);
    seen.push(Date.now());
  }
  // The last step is a jump, so it takes less time than the slide before it.
  expect(seen[1]! - seen[0]!).toBeGreaterThan(4000);
  expect(seen[2]! - seen[1]!).toBeGreaterThan(2500);
});

test('a tap while banners slide opens the banner under the finger', async ({ shop, page }) => {
  await shop.openAsGuest();
  await openPage(shop, '/women');
  for (const [at, name] of [
    [250, 'Soft power'],
    [750, 'The deep end'],
  ] as const) {
    // A slide lasts 1000 ms, too short to hit reliably with a tap. It is therefore frozen at 250
    // or 750 ms, a quarter or three quarters of its duration, and the tap at one fixed point must
    // open a different banner each time.
    await page.waitForFunction(
      (time) => {
        // The banners of the page below may be sliding, too.
        const slides = document
          .querySelector('section[data-top]')!
          .getAnimations({ subtree: true })
          .filter(({ effect }) => effect?.getTiming().duration === 1000);
        for (const slide of slides) {
          slide.pause();
          slide.currentTime = time;
        }
        // An empty list gives false, and the function runs again until a slide has begun. Without
        // this the tap could land on banners at rest.
        return slides.length > 0;
      },
      at,
      { timeout: 20_000 },
    );
    await page.touchscreen.tap(180, 200);
    await expect(shop.top.locator('main')).not.toContainText('What are you looking for?');
    await expect(shop.top.getByText(name, { exact: true }).first()).toBeVisible();
    await page.goBack();
    await shop.standStill();
  }
});

test('a landing page opened without a connection loads once the connection is back', async ({
  shop,
  context,
}) => {
  await shop.openAsGuest();
  await openPage(shop, '/women');
  await expect(shop.top.getByRole('heading').first()).toBeVisible();
  // The connection is cut only after the first landing page has appeared, so that the app itself
  // is loaded and just the second page has to fail.
  await context.setOffline(true);
  await openPage(shop, '/men');
  await expect(shop.top).toContainText("You don't have an active internet connection");
  await expect(shop.top.getByRole('button', { name: 'RETRY' })).toBeVisible();
  await context.setOffline(false);
  // No tap on RETRY comes before this: the page must load by itself.
  await expect(shop.top.locator('main img').first()).toBeVisible();
});

test('no block of a landing page moves when its pictures arrive', async ({ shop, page }) => {
  // The observer has to be in place before the app's own scripts run, so it is added before the
  // app is opened. It keeps its list on window, where the test picks it up at the end.
  await page.addInitScript(() => {
    const moves: [value: number, what: string][] = [];
    Object.assign(window, { moves });
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) {
        const { value, sources } = entry as unknown as {
          value: number;
          sources: { node: Node | null; previousRect: DOMRect; currentRect: DOMRect }[];
        };
        const what = sources.map(
          ({ node, previousRect: from, currentRect: to }) =>
            `"${node?.textContent?.slice(0, 40)}" from ${from.y} to ${to.y}`,
        );
        moves.push([value, what.join(', ')]);
      }
    }).observe({ type: 'layout-shift', buffered: true });
  });
  await shop.openAsGuest();
  await openPage(shop, '/all-blocks');
  const body = shop.top.locator('main');
  await expect(body.locator('img').first()).toBeVisible();
  const height = await body.evaluate((element) => element.clientHeight);
  let before = -1;
  // Scrolls until a step no longer changes the position. Starting with -1 lets the first round run
  // at 0. With a height of 600, each step is 560, so 40 pixels of the last view stay visible and
  // no block is skipped.
  for (let top = 0; top !== before; top = await body.evaluate((element) => element.scrollTop)) {
    before = top;
    await body.evaluate((element, step) => element.scrollBy(0, step), height - 40);
    await page.waitForTimeout(150);
  }
  const moves = await page.evaluate(
    () => (window as unknown as { moves: [number, string][] }).moves,
  );
  const sum = moves.reduce((total, [value]) => total + value, 0);
  // The list of moves serves as the failure message and names the shifted text with its old and
  // new height on the page.
  expect(sum, moves.map(([value, what]) => `${value}: ${what}`).join('\n')).toBeLessThan(0.05);
});

test('a landing page that nobody touches redraws nothing', async ({ shop }) => {
  await shop.openAsGuest();
  await openPage(shop, '/all-blocks');
  await expect(shop.top.locator('main img').first()).toBeVisible();
  // The browser only has this much time to spare while no frame is due.
  const spare = () =>
    shop.page.evaluate(
      () => new Promise((resolve) => requestIdleCallback((rest) => resolve(rest.timeRemaining()))),
    );
  await expect.poll(spare).toBeGreaterThan(30);
});

test('the text of an enquiry form keeps links to web pages, but no scripts and no huge letters', async ({
  shop,
  page,
}) => {
  const sub_heading = `<img src=x onerror="document.title='reached'"><a href="javascript:alert(1)">Bad</a>
    <a href="mailto:a@b.example">Mail</a> <a href="/terms-and-conditions" onclick="alert(1)">Terms</a>
    <b style="color: red; font-size: 900px; line-height: 90">Big</b>`;
  // The sandbox's own answer is replaced by one card with the hostile text, and this must be in
  // place before the page asks for it.
  await page.route('**/enquiry', (route) =>
    route.fulfill({
      json: { message: 'Success', data: { cards: [{ layout: 'html_api', sub_heading }] } },
    }),
  );
  await shop.openAsGuest();
  await openPage(shop, '/enquiry');
  await expect(shop.top.getByRole('link')).toHaveText(['Terms']);
  await expect(shop.top.getByText('Bad')).toBeVisible();
  const big = shop.top.getByText('Big');
  await expect(big).toHaveCSS('font-size', '32px');
  // The 900 pixels are cut to 32, and the line height of 90 to three times the letters: 3 × 32 =
  // 96.
  await expect(big).toHaveCSS('line-height', '96px');
  await expect(page).not.toHaveTitle('reached');
  await shop.top.getByRole('link').tap();
  const terms = shop.top
    .frameLocator('iframe')
    .getByRole('heading', { name: 'Terms & Conditions' });
  await expect(terms).toBeVisible();
});
