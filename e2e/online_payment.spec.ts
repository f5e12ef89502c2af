/*
 * Pays by UPI at the sandbox's bank and checks that the shopper ends at her confirmation with
 * exactly one charge. `payByUpi` signs in, goes from the bag to the bank and hands back the means
 * to press its buttons, while `charges` asks the sandbox what was really taken. The tests disturb
 * the way in between: a lost answer, a broken connection, a cancelled payment, a bank that never
 * returns.
 */
import { expect, test, type Shop } from './shop';

async function payByUpi(shop: Shop) {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await shop.proceedToPayment();
  const { press } = await shop.goToBank();
  // A locator looks the heading up only when it is used, so it can be handed out long before the
  // confirmation exists.
  return { press, confirmation: shop.page.getByRole('heading', { name: 'Congratulations!' }) };
}

/** The payments that the bank has taken. */
async function charges({ page }: Shop): Promise<unknown[]> {
  // This goes to the server directly, so the count doesn't depend on what the app believes or
  // shows.
  const answer = await page.request.get('/sandbox/switches');
  return (await answer.json()).charges;
}

test('an order is confirmed and paid once, even if the connection breaks after the payment', async ({
  shop,
  context,
}) => {
  const { press, confirmation } = await payByUpi(shop);
  // The first answer about the payment is lost, and then the connection goes as well. The app has
  // to ask again without paying again.
  await shop.steer({ lose: { times: 1, path: '/order-acknowledgement' } });
  await press(/^Pay/);
  await expect(shop.top.getByText('Checking your payment')).toBeVisible();
  await context.setOffline(true);
  await expect(shop.top.getByText(/You are offline/)).toBeVisible();
  await context.setOffline(false);
  await expect(confirmation).toBeVisible();
  expect(await charges(shop)).toHaveLength(1);

  await shop.page.goBack();
  await expect(shop.tab('Home')).toBeVisible();
});

test('a cancelled payment can be retried with the same way to pay', async ({ shop, page }) => {
  const { press, confirmation } = await payByUpi(shop);
  await press(/^Cancel/);
  const sheet = page.getByRole('dialog', { name: 'Payment Failed' });
  await sheet.getByRole('button', { name: 'RETRY PAYMENT' }).tap();
  await shop.standStill();
  await press(/^Pay/);
  await expect(confirmation).toBeVisible();
  await expect(shop.top.getByText('PAYMENT MODE: UPI')).toBeVisible();
  expect(await charges(shop)).toHaveLength(1);
});

test('a shopper who pays and then goes back from the bank’s page still gets her confirmation', async ({
  shop,
  page,
}) => {
  await shop.steer({ silentBank: true });
  const { press, confirmation } = await payByUpi(shop);
  await shop.top.frameLocator('iframe').getByText('What else the sandbox’s bank can do').tap();
  await press(/^Pay, and never return/);
  // The bank never returns here, so nothing in the app tells when the payment is through. Going
  // back before the charge is there would test an unpaid order.
  await expect.poll(() => charges(shop)).toHaveLength(1);
  await page.goBack();
  await expect(confirmation).toBeVisible();
});
