/*
 * Follows orders from the payment page into the order list and its details, then pages through and
 * searches older ones. Both tests sign in as the same shopper and look at the screen through
 * `shop.top`. `MY_ORDERS` is the path that one test slows down and the other watches and makes
 * fail. What `steer` has set is put back to null before a test needs ordinary answers again.
 */
import { expect, test } from './shop';

const MY_ORDERS = '/user/orders';

test('a new order is the first in the list, with the price of the payment page', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  const { top } = shop;
  // The app asks this a few seconds after an order, wherever she is by then.
  await page.addLocatorHandler(page.getByText('Enjoying the Vemra app?'), () =>
    page.getByRole('button', { name: 'No', exact: true }).tap(),
  );
  await shop.proceedToPayment();
  await top.getByRole('radio', { name: 'Cash on Delivery' }).tap();
  const payable = top
    .getByText(/^Total Payable/)
    .locator('strong')
    .first();
  // `innerText` below reads only once, so this waits until a finished sum such as ₹204,250 stands
  // there. Otherwise `price` could be read while the sum is still missing.
  await expect(payable).toHaveText(/^₹[\d,]+$/);
  const price = await payable.innerText();
  await top.getByRole('button', { name: 'PLACE ORDER' }).tap();
  await top.getByRole('button', { name: 'MY ORDERS' }).tap();

  const order = top.getByRole('article').first();
  await expect(order).toContainText('Order No. VS-70101');
  await expect(order).toContainText(`Total Paid: ${price}`);
  await shop.standStill();
  // The details first show what the list knows, then what the shop answers.
  await shop.steer({ parcels: 'shipped', slow: { ms: 2000, path: MY_ORDERS } });
  await order.getByRole('button', { name: /^Details of Rose Zardozi/ }).tap();
  const whole = top.locator('section').filter({ hasText: 'TOTAL ORDER PRICE' }).last();
  // The label and the sum are separate elements without a space between them, so their joined text
  // has none either.
  await expect(whole).toContainText(`TOTAL ORDER PRICE${price}`);
  const step = top.locator('[aria-current=step]');
  // The limit of 1500 ms is shorter than the delay of 2000 ms, so this can only pass on the status
  // that the list already knew. The next check has the usual limit and waits for the late answer.
  await expect(step).toContainText('Order Placed', { timeout: 1500 });
  await expect(step).toContainText('Shipped');
  await whole.getByRole('button', { name: 'View Breakup' }).tap();
  await expect(whole).toContainText(`Total Paid - items 3${price}`);
  await expect(top.getByText('Track on Courier Site')).toBeVisible();

  await shop.steer({ slow: null });
  await top.getByRole('button', { name: 'Details of Emerald Silk Saree' }).tap();
  await expect(top.getByText('Product ID: 100118')).toBeVisible();
  await shop.standStill();
  await page.goBack();
  // The list takes the new status over from the details.
  await expect(order).toContainText('VS-70101');
  await expect(order).toContainText('Shipped');
});

test('orders are listed page by page, and can be searched for with any characters', async ({
  shop,
  page,
}) => {
  // Set up before the app opens, so that the requests of the first page of orders are in the list
  // too.
  const asked = shop.watchRequests(MY_ORDERS);
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/user/my-orders');
  const { top } = shop;
  const search = top.getByRole('searchbox');
  await top.getByRole('button', { name: 'Next' }).tap();
  await expect(top.getByText('Page 2 of 3')).toBeVisible();
  await search.fill('silk/saree?');
  await search.press('Enter');
  await expect(top.getByText('No Orders Found')).toBeVisible();
  // The slash and the question mark have to arrive encoded, as a bare ? would begin the query too
  // early. The offset of 0 shows that a search starts at the first page, although page 2 was open.
  expect(asked.at(-1)).toMatch(/\/search\/silk%2Fsaree%3F\?offset=0$/);

  await shop.steer({ fail: { status: 503, path: MY_ORDERS } });
  await search.fill('sharara');
  await search.press('Enter');
  // This tap comes while the path is set to fail, so RETRY has to be there again for the second
  // tap, after the failure is lifted.
  await top.getByRole('button', { name: 'RETRY' }).tap();
  await shop.steer({ fail: null });
  await top.getByRole('button', { name: 'RETRY' }).tap();
  await expect(top.getByRole('article')).toHaveCount(2);
  await top.getByRole('button', { name: 'Clear' }).tap();
  await expect(top.getByText('Page 1 of 3')).toBeVisible();
  // One step back reaches Home, so neither paging nor searching may add steps to the history.
  await page.goBack();
  await expect(shop.tab('Home')).toBeVisible();
});
