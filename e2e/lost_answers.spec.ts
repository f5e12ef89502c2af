import type { Locator } from '@playwright/test';
import { expect, test, type Shop } from './shop';

/**
 * Every call that changes something and that a tap can reach. Its answer gets lost after the shop has
 * done what it was asked for: afterwards the app shows what is so, or says that it isn't known yet.
 */
interface Change {
  /** A part of the path of the call. */
  call: string;
  /** The link of the page where she begins. */
  at: string;
  /** What she does before that changes nothing. */
  first?(shop: Shop): Promise<void>;
  tap(shop: Shop): Promise<void>;
  /** What stands on the screen afterwards. */
  shows(shop: Shop): Locator;
}

const button = ({ top }: Shop, name: string | RegExp) => top.getByRole('button', { name });
const inSheet = ({ page }: Shop, name: string) =>
  page.getByRole('dialog').last().getByRole('button', { name });

const PRODUCT = '/designer/piece/100701';
const line = ({ top }: Shop, name: string) => top.getByRole('article').filter({ hasText: name });

async function toPayment(shop: Shop): Promise<void> {
  await shop.proceedToPayment();
  await expect(button(shop, 'PLACE ORDER')).toBeVisible();
}

const changes: Record<string, Change> = {
  'a product goes into the bag': {
    call: '/cart/v1/cart',
    at: PRODUCT,
    first: ({ top }) => top.getByRole('radio', { name: 'M' }).tap(),
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => button(shop, 'GO TO BAG'),
  },
  'a product goes onto the wishlist': {
    call: '/wishlist/items/100701',
    at: PRODUCT,
    tap: ({ top }) => top.getByRole('button', { name: 'WISHLIST', exact: true }).tap(),
    shows: (shop) => button(shop, 'WISHLISTED'),
  },
  'a line leaves the bag': {
    call: '/remove-cart',
    at: '/cart',
    async tap(shop) {
      await line(shop, 'Emerald').getByRole('button', { name: 'Remove' }).tap();
      await inSheet(shop, 'REMOVE FROM BAG').tap();
    },
    shows: ({ top }) => top.getByText('SHOPPING BAG ( 1 )'),
  },
  'a line leaves the bag on the payment page': {
    call: '/remove-cart',
    at: '/cart',
    async first(shop) {
      await toPayment(shop);
      await button(shop, /^ORDER DETAILS/).tap();
    },
    async tap(shop) {
      await line(shop, 'Emerald').getByRole('button', { name: 'Remove' }).tap();
      await inSheet(shop, 'REMOVE FROM BAG').tap();
    },
    shows: ({ top }) => top.getByText('148,000').last(),
  },
  'a coupon counts': {
    call: '/checkout/v1/coupon',
    at: '/cart',
    first: toPayment,
    tap: (shop) => button(shop, 'APPLY').tap(),
    shows: (shop) => button(shop, 'REMOVE'),
  },
};

for (const [name, { call, at, first, tap, shows }] of Object.entries(changes)) {
  test(`the answer is lost when ${name}`, async ({ shop }) => {
    await shop.openSignedIn('asha@vemrastyle.example', `/?link=${at}`);
    await first?.(shop);
    await shop.steer({ lose: { times: 1, path: call } });
    await tap(shop);
    await expect(shows(shop)).toBeVisible();
    await expect(shop.toast).not.toContainText('Something Went Wrong');
  });
}
