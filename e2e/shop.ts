import { test as base, expect, type Locator, type Page } from '@playwright/test';

type Steering = Record<string, unknown>;

/** A shopper's phone, with a shop of its own behind it. */
export class Shop {
  readonly consoleErrors: string[] = [];

  constructor(
    readonly page: Page,
    private readonly scope: string,
  ) {
    page.on('pageerror', (error) => this.consoleErrors.push(error.message));
  }

  /** Turns the sandbox's switches for this test alone. */
  async steer(switches: Steering): Promise<void> {
    const headers = { Cookie: `sandbox-scope=${this.scope}` };
    const answer = await this.page.request.post('/sandbox/switches', { data: switches, headers });
    expect(answer.ok(), await answer.text()).toBe(true);
  }

  /** Opens the app; a first start ends with the sheet that invites to sign in. */
  async open(path = '/'): Promise<void> {
    await this.page.goto(path);
  }

  async openAsGuest(path = '/'): Promise<void> {
    await this.open(path);
    const guest = this.page.getByRole('button', { name: 'Browse as Guest' });
    await guest.click();
    await expect(guest).toHaveCount(0);
  }

  /** The page that the shopper sees. */
  get top(): Locator {
    return this.page.locator('section[data-top]');
  }

  /** A tap inside a frame doesn't wait for the page around it to slide in. */
  async standStill(): Promise<void> {
    await expect(this.page.locator('section[data-top][data-phase=shown]')).toBeVisible();
  }

  tab(name: string): Locator {
    return this.top
      .locator('[data-shared=bottomNavBar]')
      .getByRole('button', { name, exact: true });
  }

  get toast(): Locator {
    return this.page.getByRole('status');
  }

  /** The shops' addresses that the app has asked since. */
  watchRequests(part: string): string[] {
    const asked: string[] = [];
    this.page.on('request', (request) => {
      if (request.url().includes(part)) asked.push(request.url());
    });
    return asked;
  }

  /** What the analytics and engagement services were told, as the sandbox's events page shows it. */
  recorded(client: string, call: string): Promise<Record<string, unknown>[]> {
    return this.page.evaluate(
      ([wantedClient, wantedCall]) =>
        new Promise((resolve) => {
          const found: Record<string, unknown>[] = [];
          const channel = new BroadcastChannel('vemra-events');
          channel.addEventListener('message', ({ data }) => {
            if (data.client === wantedClient && data.call === wantedCall) found.push(data.args);
          });
          channel.postMessage({ ask: 'replay' });
          setTimeout(() => {
            channel.close();
            resolve(found);
          }, 300);
        }),
      [client, call] as const,
    );
  }
}

export const test = base.extend<{ shop: Shop }>({
  shop: async ({ page, context, baseURL }, use, info) => {
    const scope = `${info.testId}-${info.retry}-${Date.now()}`;
    await context.addCookies([{ name: 'sandbox-scope', value: scope, url: baseURL! }]);
    const shop = new Shop(page, scope);
    await use(shop);
    expect(shop.consoleErrors).toEqual([]);
  },
});

export { expect };
