/*
 * Follows a gift card from the form through the bag, checkout and payment to the recipient's
 * credit, and checks the smallest amount in another currency. The same edit sheet opens from the
 * bag and from the checkout, so `sheet` and `card` serve both places. The journey is one long
 * chain: the mail that is redeemed at the end exists only if the order before it was paid.
 */
import { button, expect, test, type Shop } from './shop';

const sheet = ({ page }: Shop) => page.getByRole('dialog', { name: 'EDIT GIFT CARD' });
const card = ({ top }: Shop) => top.getByRole('article').filter({ hasText: 'GIFT CARD' });

const MEERA = 'meera@home.example';

/**
 * Fields that aren't named keep their text. The second call in the test below relies on this, as
 * it leaves "Your Name" alone.
 */
async function write(shop: Shop, fields: Record<string, string>): Promise<void> {
  for (const [name, text] of Object.entries(fields)) {
    await shop.top.getByLabel(name, { exact: true }).fill(text);
  }
}

test('a gift card can be bought, changed on the way to the payment, and redeemed', async ({
  shop,
  page,
}) => {
  // `undefined` picks the account that openSignedIn uses when none is given.
  await shop.openSignedIn(undefined, '/?link=/gift-card');
  await expect(shop.top).toContainText('Min amount : 1,000');
  // Three mistakes at once: an amount of 0, a recipient's name of two letters, and no email.
  await write(shop, { 'Your Name': 'Asha', 'Recipient Name': 'Me', Amount: '0' });
  await button(shop, 'ADD TO BAG').tap();
  const problems = [
    'Enter Valid Amount',
    'Name must be more than 2 charater',
    "Field can't be Empty",
  ];
  // Alerts without text are filtered out. The rest must match the list in number and order, so an
  // extra message fails the test too.
  await expect(shop.top.getByRole('alert').filter({ hasText: /./ })).toHaveText(problems);

  await write(shop, { 'Recipient Name': 'Meera', 'Recipient Email': MEERA, Amount: '1000' });
  await expect(shop.top.getByRole('status', { name: 'Value' })).toHaveText('₹ 1,000');
  const added = shop.watchRequests('/gift-card', 'POST');
  await button(shop, 'ADD TO BAG').dblclick();
  await expect(shop.toast.last()).toHaveText('Gift card added to your Bag');
  await expect(shop.top.getByLabel('Amount')).toHaveValue('');
  // The double tap must add one card. The form has been emptied by then, so the adding is over
  // when the calls are counted.
  expect(added).toHaveLength(1);

  // The 3 counts the new card together with two things already in the bag.
  await button(shop, 'Bag, 3').tap();
  await expect(card(shop)).toContainText('₹ 1,000');
  await button(shop, 'Edit the gift card').tap();
  await sheet(shop).getByLabel('Special Message').fill('Dance!');
  await sheet(shop).getByRole('button', { name: 'Update Gift Card' }).tap();
  await expect(card(shop)).toContainText('Special Message:Dance!');
  await expect(sheet(shop)).toHaveCount(0);

  await button(shop, 'PROCEED TO CHECKOUT').tap();
  await button(shop, /^ORDER DETAILS/).tap();
  await button(shop, 'Edit the gift card').tap();
  await sheet(shop).getByLabel('Amount').fill('2500');
  // The total follows the typed amount before the change is saved.
  await expect(sheet(shop)).toContainText('Total Payable₹ 2,500');
  await sheet(shop).getByRole('button', { name: 'Update Gift Card' }).tap();
  await expect(card(shop)).toContainText('₹ 2,500');
  await button(shop, /^ORDER DETAILS/).tap();
  await button(shop, 'PROCEED TO PAYMENT').tap();
  await shop.top.getByRole('radio', { name: 'UPI' }).tap();
  await button(shop, 'PLACE ORDER').tap();
  await shop.standStill();
  // The payment runs in a frame, and locators of the page don't look inside one.
  await shop.top.frameLocator('iframe').getByRole('button', { name: /^Pay/ }).tap();
  await expect(page.getByRole('heading', { name: 'Congratulations!' })).toBeVisible();
  // Until then, the phone may not have stored that she knows, and would tell her again.
  await shop.standStill();

  // She opens the link of the recipient's mail herself, to see that the card can be redeemed.
  const { mails } = await (await page.request.get('/sandbox/switches')).json();
  // Several mails may be listed, so the right one is found by its recipient. The last four
  // characters of its subject are the pin.
  const { subject, link } = mails.find(({ to }: { to: string }) => to === MEERA);
  // Encoding keeps any ? or & of the mail's link inside the `link` parameter.
  await shop.open(`/?link=${encodeURIComponent(link)}`);
  await page.getByLabel('Gift Card Pin').fill(subject.slice(-4));
  await page.getByRole('button', { name: 'Add to Credit' }).tap();
  // This is 250 more than the card's ₹2,500, so the figure is not the card's value alone.
  await expect(shop.top).toContainText('₹2,750');
});

test('the smallest amount of a gift card depends on its currency, and back leads home', async ({
  shop,
  page,
}) => {
  await shop.open('/?link=/gift-card');
  await button(shop, 'Select Currency: INR').tap();
  await page.getByRole('dialog').getByRole('button', { name: 'USD' }).tap();
  // The closing bracket belongs to the check: without it, 150 or 1500 would match as well.
  await expect(shop.top).toContainText('Min amount : 15)');
  await button(shop, 'FAQs').tap();
  const third = shop.top.getByText('3. Can I give it in another currency?');
  // Only part of the questions is listed at first, so the third must be absent until View More is
  // tapped.
  await expect(third).toHaveCount(0);
  await shop.top.getByRole('button', { name: 'View More' }).last().tap();
  await expect(third).toBeVisible();
  await page.goBack();
  await expect(shop.tab('Home')).toBeVisible();
});
