import { test as base, expect, type Locator, type Page } from '@playwright/test';
import sharp from 'sharp';
import type { BaseClientAPI } from '@/shop/backend/base_client_api';

export interface Finger {
  /** Moves the finger; the more steps, the slower. */
  moveBy(right: number, down: number, steps?: number): Promise<void>;
  letGo(): Promise<void>;
}

/** Pages, sheets and dialogs on their way in or out. */
const MOVING = '[data-phase=entering], [data-phase=leaving]';

const picture = sharp({
  create: { width: 1000, height: 1500, channels: 3, background: '#a51c30' },
}).png();

/** How long people need to see what is there; the app takes faster taps at one place for one tap. */
const A_LOOK = 520;

/** Makes taps and going back wait until the screen stands still and a person could have seen it. */
function useLikeAPerson(page: Page): () => void {
  const look = async () => {
    await expect(page.locator(MOVING)).toHaveCount(0);
    await page.waitForTimeout(A_LOOK);
  };
  const goBack = page.goBack.bind(page);
  page.goBack = async (options) => {
    await look();
    return goBack(options);
  };
  const locators = Object.getPrototypeOf(page.locator('html')) as Locator;
  const { tap, dblclick } = locators;
  const looking = (use: typeof tap) =>
    async function useOnceSeen(this: Locator, ...options: Parameters<typeof tap>) {
      await this.waitFor();
      await look();
      await use.apply(this, options);
    };
  Object.assign(locators, { tap: looking(tap), dblclick: looking(dblclick) });
  return () => void Object.assign(locators, { tap, dblclick });
}

/** A shopper's phone, with a shop of its own behind it. */
export class Shop {
  /** Errors that the app did not catch, and what its Content Security Policy refused. */
  readonly errors: string[] = [];

  constructor(readonly page: Page) {
    page.on('pageerror', (error) => this.errors.push(error.message));
    page.on('console', (message) => {
      const text = message.text();
      // Some tests put scripts into the shop's texts. The browser reports them before the app has
      // removed them, which is no error.
      const isSmuggled = text.includes('inline event handler');
      if (text.includes('Content Security Policy') && !isSmuggled) this.errors.push(text);
    });
  }

  /** Turns the sandbox's switches for this test alone. */
  async steer(switches: Record<string, unknown>): Promise<void> {
    const answer = await this.page.request.post('/sandbox/switches', { data: switches });
    expect(answer.ok(), await answer.text()).toBe(true);
  }

  /** Opens the app; a first start ends with the sheet that invites to sign in. */
  async open(path = '/'): Promise<void> {
    await this.page.goto(path);
  }

  async openAsGuest(path = '/'): Promise<void> {
    await this.open(path);
    await this.stayGuest();
  }

  /** Opens the app as somebody who signed in during an earlier run. */
  async openSignedIn(email = 'asha@vemrastyle.example', path = '/'): Promise<void> {
    const answer = await this.page.request.post('/sandbox/session', { data: { email } });
    expect(answer.ok(), await answer.text()).toBe(true);
    const { trailId, user } = await answer.json();
    await this.page.goto('/sandbox/remote-config');
    await this.page.evaluate(storePreferences, {
      XTrailId: trailId,
      CustomerId: String(user.customer_id),
      userDetails: JSON.stringify(user),
      loginStatus: true,
      browseAsGuest: false,
      firstTimeLoginPop: true,
    });
    await this.open(path);
    await expect(
      this.page.locator('section[data-top]:not([data-page=SplashScreen])'),
    ).toBeVisible();
  }

  /** Goes on as a guest. No other question may cover the sign-in sheet by now. */
  async stayGuest(): Promise<void> {
    const guest = this.page.getByRole('button', { name: 'Browse as Guest' });
    await guest.click();
    await expect(guest).toHaveCount(0);
  }

  /** Opens a page, by its name in the table of pages, without walking there. */
  async show(name: string, props: object = {}): Promise<void> {
    await this.page.evaluate(
      ([kind, given]) => {
        const { app, pages } = (window as any).vemra; // oxlint-disable-line typescript/no-explicit-any
        void app.value.navigator.push(pages[kind](given));
      },
      [name, props] as const,
    );
  }

  /** The page that the shopper sees. */
  get top(): Locator {
    return this.page.locator('section[data-top]');
  }

  /**
   * Waits until nothing slides any more. A test needs it before it measures or scrolls; taps and
   * going back wait by themselves.
   */
  async standStill(): Promise<void> {
    await expect(this.page.locator('section[data-top][data-phase=shown]')).toBeVisible();
    await expect(this.page.locator(MOVING)).toHaveCount(0);
  }

  /** From the bag to the payment. */
  async proceedToPayment(): Promise<void> {
    await this.top.getByRole('button', { name: 'PROCEED TO CHECKOUT' }).tap();
    await expect(this.top).toHaveAttribute('data-page', 'ShippingPage');
    await this.top.getByRole('button', { name: 'PROCEED TO PAYMENT' }).tap();
  }

  /** From the payment to the page of the bank, whose buttons `press` presses. */
  async goToBank() {
    await this.top.getByRole('radio', { name: 'UPI' }).tap();
    await this.top.getByRole('button', { name: 'PLACE ORDER' }).tap();
    await this.standStill();
    const bank = this.top.frameLocator('iframe');
    return { press: (name: RegExp) => bank.getByRole('button', { name }).tap() };
  }

  tab(name: string): Locator {
    return this.top
      .locator('[data-shared=bottomNavBar]')
      .getByRole('button', { name, exact: true });
  }

  get toast(): Locator {
    return this.page.getByRole('status');
  }

  /** Collects the addresses with this part that the app asks for from now on. */
  watchRequests(part: string, method?: 'POST'): string[] {
    const asked: string[] = [];
    this.page.on('request', (request) => {
      const isWatched = request.url().includes(part) && (!method || request.method() === method);
      if (isWatched) asked.push(request.url());
    });
    return asked;
  }

  /** Calls the shop as the app does, all paths at once. */
  async call(...paths: string[]): Promise<void> {
    await this.page.evaluate(async (wanted) => {
      const { vemra } = window as unknown as { vemra: { client: { get(url: string): unknown } } };
      await Promise.all(wanted.map((path) => vemra.client.get(path)));
    }, paths);
  }

  /** Changes her bag as another phone of hers would: this app hears nothing of it. */
  async changeBagElsewhere(method: 'POST' | 'DELETE', path: string, body: object): Promise<void> {
    await this.page.evaluate(
      async ([way, url, text]) => {
        const { vemra } = window as unknown as { vemra: { client: BaseClientAPI } };
        if (way === 'POST') await vemra.client.post(url, text);
        else await vemra.client.delete(url, text);
      },
      [method, `/korvex/cart/v1${path}`, JSON.stringify(body)] as const,
    );
  }

  /** Tells the running app something, as the sandbox's events page does. */
  tell(message: object): Promise<void> {
    return this.page.evaluate((data) => {
      const channel = new BroadcastChannel('vemra-events');
      channel.postMessage(data);
      channel.close();
    }, message);
  }

  /** Taps what asks for a photo, and chooses one. */
  async givePhoto(button: Locator, content: Promise<Buffer> = picture.toBuffer()): Promise<void> {
    const chooser = this.page.waitForEvent('filechooser');
    await button.tap();
    const file = { name: 'sleeve.png', mimeType: 'image/png', buffer: await content };
    await (await chooser).setFiles(file);
  }

  /**
   * Taps the same place again and again, faster than anybody looks: so many milliseconds apart,
   * however busy the machine is.
   */
  async tapFast(element: Locator, times = 1, apart = 150): Promise<void> {
    const { x, y, width, height } = (await element.boundingBox())!;
    const devtools = await this.page.context().newCDPSession(this.page);
    const finger = { x: x + width / 2, y: y + height / 2 };
    const start = Date.now();
    for (let tap = 0; tap < times; tap += 1) {
      const timestamp = (start + tap * apart) / 1000;
      await this.page.waitForTimeout(Math.max(0, timestamp * 1000 - Date.now()));
      const touch = (type: 'touchStart' | 'touchEnd', touchPoints: (typeof finger)[]) =>
        devtools.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp });
      await touch('touchStart', [finger]);
      await touch('touchEnd', []);
    }
  }

  /** Puts a finger on an element, on its upper left part if not told where, and keeps it there. */
  async touch(element: Locator, on = { x: 20, y: 30 }): Promise<Finger> {
    await expect(this.page.locator(MOVING)).toHaveCount(0);
    const box = (await element.boundingBox())!;
    const devtools = await this.page.context().newCDPSession(this.page);
    let [x, y] = [box.x + on.x, box.y + on.y];
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd') =>
      devtools.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: type === 'touchEnd' ? [] : [{ x, y }],
      });
    await send('touchStart');
    return {
      moveBy: async (right, down, steps = 10) => {
        for (let step = 0; step < steps; step += 1) {
          x += right / steps;
          y += down / steps;
          await send('touchMove');
          await this.page.waitForTimeout(16);
        }
      },
      letGo: async () => void (await send('touchEnd')),
    };
  }

  /** What the analytics and engagement services were told, as the sandbox's events page shows it. */
  recorded(client?: string, call?: string): Promise<Record<string, unknown>[]> {
    return this.page.evaluate(
      ([wantedClient, wantedCall]) =>
        new Promise((resolve) => {
          // What the app tells while it repeats the rest comes twice.
          const found = new Map<number, Record<string, unknown>>();
          const channel = new BroadcastChannel('vemra-events');
          channel.addEventListener('message', ({ data }) => {
            const isWanted = !wantedClient || data.client === wantedClient;
            if (data.client && isWanted && (!wantedCall || data.call === wantedCall)) {
              found.set(data.id, data.args);
            }
          });
          channel.postMessage({ ask: 'replay' });
          setTimeout(() => {
            channel.close();
            resolve([...found.values()]);
          }, 300);
        }),
      [client, call] as const,
    );
  }
}

/** Runs in the page: writes into the database that holds the app's preferences. */
function storePreferences(values: Record<string, string | boolean>): Promise<void> {
  return new Promise((resolve) => {
    const opening = indexedDB.open('vemra-preferences');
    opening.addEventListener('upgradeneeded', () => opening.result.createObjectStore('values'));
    opening.addEventListener('success', () => {
      const database = opening.result;
      const writing = database.transaction('values', 'readwrite');
      const store = writing.objectStore('values');
      for (const [key, value] of Object.entries(values)) store.put(value, key);
      writing.addEventListener('complete', () => {
        database.close();
        resolve();
      });
    });
  });
}

/** A button by its whole name, or by a part of it as a pattern. */
export function button(place: Shop | Locator, name: string | RegExp): Locator {
  return ('top' in place ? place.top : place).getByRole('button', { name, exact: true });
}

/** The same on the sheet or dialog that has opened last. */
export const inSheet = ({ page }: Shop, name: string | RegExp): Locator =>
  button(page.getByRole('dialog').last(), name);

export const onPage = ({ page }: Shop, name: string): Promise<void> =>
  expect(page.locator(`section[data-top][data-page=${name}]`)).toBeVisible();

export const test = base.extend<{ shop: Shop }>({
  shop: async ({ page, context, baseURL }, use, info) => {
    const scope = `${info.testId}-${info.retry}-${Date.now()}`;
    await context.addCookies([{ name: 'sandbox-scope', value: scope, url: baseURL! }]);
    const shop = new Shop(page);
    const leave = useLikeAPerson(page);
    await use(shop);
    leave();
    expect(shop.errors).toEqual([]);
  },
});

export { expect };
