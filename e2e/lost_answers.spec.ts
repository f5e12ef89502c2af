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
const inSheet = ({ page }: Shop, name: string | RegExp) =>
  page.getByRole('dialog').last().getByRole('button', { name });

const PRODUCT = '/designer/piece/100701';
const line = ({ top }: Shop, name: string) => top.getByRole('article').filter({ hasText: name });

async function toPayment(shop: Shop): Promise<void> {
  await shop.proceedToPayment();
  await expect(button(shop, 'PLACE ORDER')).toBeVisible();
}

const wallet = ({ top }: Shop) => top.getByRole('region', { name: 'REDEEM FROM WALLET' });

/** Once a code has confirmed that it is her. */
async function payFromWallet(shop: Shop): Promise<void> {
  await toPayment(shop);
  await button(shop, /^Redeem .*Bal/).tap();
  await wallet(shop).getByPlaceholder('Enter Amount').fill('500');
  await wallet(shop).getByRole('button', { name: 'REDEEM' }).tap();
  const code = shop.page.getByRole('dialog', { name: 'VEMRA Wallet' });
  await code.getByRole('textbox').first().pressSequentially('012345');
  await inSheet(shop, 'VERIFY').tap();
  await inSheet(shop, 'Got it').tap();
  await expect(wallet(shop)).toContainText('BALANCE : ₹ 1,000');
}

async function writeGiftCard(shop: Shop): Promise<void> {
  for (const [name, text] of [
    ['Your Name', 'Asha'],
    ['Recipient Name', 'Meera'],
    ['Recipient Email', 'meera@home.example'],
    ['Amount', '1000'],
  ] as const) {
    await shop.top.getByLabel(name, { exact: true }).fill(text);
  }
}
/** And looks at it in the bag. */
async function buyGiftCard(shop: Shop): Promise<void> {
  await writeGiftCard(shop);
  await button(shop, 'ADD TO BAG').tap();
  await button(shop, 'Bag, 3').tap();
  await expect(line(shop, 'GIFT CARD')).toBeVisible();
}

/** Of a piece that is made to measure. */
async function measure(shop: Shop): Promise<void> {
  await button(shop, 'CUSTOMIZE').tap();
  await shop.top.getByRole('radio', { name: /M$/ }).tap();
  await shop.top.getByRole('checkbox', { name: 'Chest' }).tap();
  await shop.top.getByRole('textbox', { name: 'Chest' }).fill('38');
}
const TO_MEASURE = '/designer/piece/100708';

const onProduct = ({ page }: Shop, name: string) =>
  page.locator('section[data-top][data-page=PDPPage]').getByRole('button', { name });

const changes: Record<string, Change> = {
  'a product goes into the bag': {
    call: '/cart/v1/cart',
    at: PRODUCT,
    first: ({ top }) => top.getByRole('radio', { name: 'M' }).tap(),
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => button(shop, 'GO TO BAG'),
  },
  'a product goes into the bag from the size guide': {
    call: '/cart/v1/cart',
    at: PRODUCT,
    async first(shop) {
      await shop.top.getByRole('radio', { name: 'M' }).tap();
      await button(shop, 'Size Guide').tap();
    },
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => onProduct(shop, 'GO TO BAG'),
  },
  'a piece goes into the bag, made to measure': {
    call: '/cart/v1/cart',
    at: TO_MEASURE,
    first: measure,
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => onProduct(shop, 'GO TO BAG'),
  },
  'a piece of the bag is to have another size': {
    call: '/update-cart',
    at: TO_MEASURE,
    async first(shop) {
      await measure(shop);
      await button(shop, 'ADD TO BAG').tap();
      await onProduct(shop, 'GO TO BAG').tap();
      await button(shop, 'Edit Details').tap();
      await shop.top.getByRole('radio', { name: /L$/ }).first().tap();
    },
    tap: (shop) => button(shop, 'UPDATE').tap(),
    shows: (shop) => line(shop, 'Size : L').filter({ hasText: 'Blush Organza' }),
  },
  'the pieces of the bag have their days': {
    call: '/event-date',
    at: '/cart',
    async first(shop) {
      await button(shop, 'Ordering this for an event?').tap();
      await inSheet(shop, /^Event date of Emerald/).tap();
      await inSheet(shop, 'Next month').tap();
      await inSheet(shop, / 14, /).tap();
      await inSheet(shop, 'Select').tap();
    },
    tap: (shop) => inSheet(shop, 'SAVE').tap(),
    shows: ({ toast }) => toast.getByText('Event date added successfully'),
  },
  'a product leaves the wishlist': {
    call: '/wishlist/items/100701/delete',
    at: PRODUCT,
    async first(shop) {
      await button(shop, /^WISHLIST$/).tap();
      await expect(button(shop, 'WISHLISTED')).toBeVisible();
    },
    tap: (shop) => button(shop, 'WISHLISTED').tap(),
    shows: (shop) => button(shop, /^WISHLIST$/),
  },
  'a wish goes into the bag': {
    call: '/cart/v1/cart',
    at: '/wishlist',
    async first(shop) {
      await button(shop, 'Move to bag').first().tap();
      await shop.page.getByRole('radio').first().tap();
    },
    tap: (shop) => inSheet(shop, 'ADD TO BAG').tap(),
    shows: (shop) => button(shop, 'Bag, 3'),
  },
  'a line goes onto the wishlist': {
    call: '/wishlist/items',
    at: '/cart',
    async tap(shop) {
      await line(shop, 'Emerald').getByRole('button', { name: 'Remove' }).tap();
      await inSheet(shop, 'MOVE TO WISHLIST').tap();
    },
    shows: ({ top }) => top.getByText('SHOPPING BAG ( 1 )'),
  },
  'a gift card goes into the bag': {
    call: '/cart/v1/gift-card',
    at: '/gift-card',
    first: writeGiftCard,
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => button(shop, 'Bag, 3'),
  },
  'a gift card says something else': {
    call: '/update-cart',
    at: '/gift-card',
    async first(shop) {
      await buyGiftCard(shop);
      await button(shop, 'Edit the gift card').tap();
      await shop.page.getByLabel('Special Message').fill('Dance!');
    },
    tap: (shop) => inSheet(shop, 'Update Gift Card').tap(),
    shows: ({ top }) => top.getByText('Dance!'),
  },
  'a gift card leaves the bag': {
    call: '/remove-cart',
    at: '/gift-card',
    first: buyGiftCard,
    tap: (shop) => line(shop, 'GIFT CARD').getByRole('button', { name: 'Remove' }).tap(),
    shows: ({ top }) => top.getByText('SHOPPING BAG ( 2 )'),
  },
  'a gift card becomes credit': {
    call: '/checkout/v1/gift-card',
    at: '/user/wallet?gcNo=6042118002000021',
    first: ({ page }) => page.getByLabel('Gift Card Pin').fill('0246'),
    tap: (shop) => inSheet(shop, 'Add to Credit').tap(),
    shows: ({ top }) => top.getByText('₹2,250'),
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
  'a coupon counts no more': {
    call: '/checkout/v1/remove-coupon',
    at: '/cart',
    async first(shop) {
      await toPayment(shop);
      await button(shop, 'APPLY').tap();
      await expect(button(shop, 'REMOVE')).toBeVisible();
      await expect(shop.page.getByRole('dialog')).toHaveCount(0);
    },
    tap: (shop) => button(shop, 'REMOVE').tap(),
    shows: (shop) => button(shop, 'APPLY'),
  },
  'the wallet pays a part': {
    call: '/redeem-item',
    at: '/cart',
    async first(shop) {
      await payFromWallet(shop);
      await button(shop, 'REMOVE').tap();
      await expect(wallet(shop)).toContainText('BALANCE : ₹ 1,500');
      await wallet(shop).getByPlaceholder('Enter Amount').fill('400');
    },
    tap: (shop) => wallet(shop).getByRole('button', { name: 'REDEEM' }).tap(),
    shows: (shop) => wallet(shop).getByText('₹ 1,100'),
  },
  'the wallet pays nothing after all': {
    call: '/redeem-item',
    at: '/cart',
    first: payFromWallet,
    tap: (shop) => button(shop, 'REMOVE').tap(),
    shows: (shop) => wallet(shop).getByText('₹ 1,500'),
  },
};

for (const [name, { call, at, first, tap, shows }] of Object.entries(changes)) {
  test(`the answer is lost when ${name}`, async ({ shop }) => {
    await shop.openSignedIn('asha@vemrastyle.example', `/?link=${at}`);
    await first?.(shop);
    await shop.steer({ lose: { times: 1, path: call } });
    await tap(shop);
    await expect(shows(shop)).toBeVisible();
    await expect(shop.toast.last()).not.toContainText('Something Went Wrong');
    const switches = await shop.page.request.get('/sandbox/switches');
    expect(await switches.json(), 'an answer was lost').toMatchObject({ lose: null });
  });
}
