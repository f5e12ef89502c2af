/*
 * Follows coupons and wallet money through the payment page, checking both the amounts shown and
 * the requests sent. goToPayment brings a signed-in shopper there with a total of 204,250, which
 * returns once a discount is removed. Buttons are tapped twice or more in quick succession, and
 * the changes helper then shows that the shop was asked just once for each step.
 */
import { button, expect, test, type Shop } from './shop';

/** Through the bag and the addresses to the payment. */
async function goToPayment(shop: Shop): Promise<void> {
  await shop.openSignedIn(undefined, '/?link=/designer/piece/100701');
  // The pattern needs a digit after the comma, so the tap waits until the bag's number is shown.
  await button(shop, /^Bag, \d/).tap();
  await shop.proceedToPayment();
  await expect(button(shop, 'PLACE ORDER')).toBeVisible();
  await shop.standStill();
}

/** The amount stands in the bar at the foot of the page and in the price details. */
async function expectToPay({ top }: Shop, amount: string): Promise<void> {
  await expect(top.getByText(`Total Payable ₹${amount}`)).toHaveCount(2);
}

/**
 * Keeps the end of those addresses that change the price: one ending in "/remove-coupon" gives
 * "remove-coupon", while others give an empty match that flatMap drops. An address with a query
 * after the name would not count.
 */
const changes = (asked: string[]) =>
  asked.flatMap((url) => /(?:[\w-]*coupon|redeem-item)$/.exec(url) ?? []);

test('a typed coupon is applied once, and can be removed again', async ({ shop, page }) => {
  const asked = shop.watchRequests('/checkout/v1/');
  await goToPayment(shop);
  await expectToPay(shop, '204,250');

  await button(shop, 'View all Coupons').tap();
  const code = shop.top.getByPlaceholder('Enter the Coupon code');
  await code.fill('SAVE99');
  await button(shop, 'APPLY').tap();
  // SAVE99 is turned down, yet its request is the first "coupon" in the list at the end.
  await expect(shop.toast).toContainText('SAVE99');
  await expect(code).toHaveValue('SAVE99');
  await code.fill('SAVE10');
  await button(shop, 'APPLY').dblclick();
  await expect(page.getByRole('dialog')).toContainText("'SAVE10'Applied SuccessfullyYAY!");
  // Nothing is tapped here: the dialog has to close by itself.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expectToPay(shop, '189,450');

  await shop.tapFast(button(shop, 'REMOVE'), 7);
  await expect(button(shop, 'View all Coupons')).toBeVisible();
  await expectToPay(shop, '204,250');
  expect(changes(asked)).toEqual(['coupon', 'coupon', 'remove-coupon']);
});

test('the wallet pays part of an order once a code has confirmed it', async ({ shop, page }) => {
  const asked = shop.watchRequests('/checkout/v1/');
  await goToPayment(shop);
  await button(shop, /^Redeem .*Bal : ₹ 2,570/).tap();
  const wallet = shop.top.getByRole('region', { name: 'REDEEM FROM WALLET' });
  const amount = wallet.getByPlaceholder('Enter Amount');
  const redeem = wallet.getByRole('button', { name: 'REDEEM' });
  // One rupee above the 1,500 that the wallet holds. That is the limit here, not the 2,570 on the
  // button.
  await amount.fill('1501');
  await redeem.tap();
  await expect(shop.toast).toHaveText('Enter an amount which is equal or less than your balance');
  await amount.fill('500');
  await redeem.dblclick();

  const sheet = page.getByRole('dialog', { name: 'VEMRA Wallet' });
  // Sends single key presses from the first box on, as a shopper would type the code.
  await sheet.getByRole('textbox').first().pressSequentially('012345');
  await sheet.getByRole('button', { name: 'VERIFY' }).dblclick();
  await page.getByRole('button', { name: 'Got it' }).tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(wallet).toContainText('BALANCE : ₹ 1,000');
  await expect(amount).toHaveValue('500');
  // 204,250 less 500; the balance falls from 1,500 to 1,000 in step.
  await expectToPay(shop, '203,750');
  expect(changes(asked)).toEqual(['redeem-item']);

  await wallet.getByRole('button', { name: 'REMOVE' }).dblclick();
  await expect(wallet).toContainText('BALANCE : ₹ 1,500');
  await expect(amount).toHaveValue('');
  await expectToPay(shop, '204,250');
  // Redeeming and removing use the same address, so two entries mean one request for each double
  // click.
  expect(changes(asked)).toEqual(['redeem-item', 'redeem-item']);
});
