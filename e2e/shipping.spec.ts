/*
 * Takes a signed-in shopper through the shipping step of the checkout: adding a first address,
 * choosing among several, and moving one to another country. The tests share goToShipping, which
 * fills the bag and stops at the address page. One account starts without an address, the other
 * with several. Double taps and request counts go together here, to show that an impatient shopper
 * saves or chooses once.
 */
import { button, expect, onPage, test, type Shop } from './shop';

/**
 * Searches the whole page, not just the top section, so it also reaches fields in the form and in
 * the country list.
 */
const field = ({ top }: Shop, hint: string) => top.page().getByPlaceholder(hint);

/** From the product's page through the bag to the addresses. */
async function goToShipping(shop: Shop, email: string): Promise<void> {
  const { top } = shop;
  await shop.openSignedIn(email, '/?link=/designer/piece/100701');
  await top.getByRole('radio', { name: 'M' }).tap();
  await button(top, 'ADD TO BAG').tap();
  // The pattern needs a number in the button's name, as in "Bag, 1", so the tap waits until the
  // bag shows a count.
  await button(top, /^Bag, \d/).tap();
  await button(top, 'PROCEED TO CHECKOUT').tap();
  await expect(button(top, 'ADD SHIPPING ADDRESS')).toBeVisible();
}

test('a new shopper adds her first address and goes on to the payment', async ({ shop, page }) => {
  const saved = shop.watchRequests('/address/checkout', 'POST');
  await goToShipping(shop, 'dev@vemrastyle.example');
  const { top } = shop;
  await button(top, 'PROCEED TO PAYMENT').tap();
  await expect(shop.toast).toHaveText('Please provide Shipping Address');

  const form = page.getByRole('dialog', { name: 'ADD SHIPPING ADDRESS' });
  await button(top, 'ADD SHIPPING ADDRESS').tap();
  await field(shop, 'Full Name').fill('Dev Malik');
  await page.goBack();
  await expect(form).toHaveCount(0);
  await button(top, 'ADD SHIPPING ADDRESS').tap();
  // Going back closed the form but must keep what she had typed.
  await expect(field(shop, 'Full Name')).toHaveValue('Dev Malik');

  // The postal code alone fills in the city and the state. The address and the mobile number are
  // still empty, so the first SAVE is refused.
  await field(shop, 'Zip / Postal Code').fill('302001');
  await expect(field(shop, 'City')).toHaveValue('Jaipur');
  await expect(button(form, /Rajasthan/)).toBeVisible();
  await expect(button(form, /India/)).toBeVisible();
  await button(form, 'SAVE').tap();
  await expect(form).toContainText("Field can't be Empty");
  await field(shop, 'Address').fill('4 Johari Bazaar');
  // Typed with country code and spaces; the card must show the code once and the number closed up,
  // as "+91 - 9829011223".
  await field(shop, 'Mobile Number of Recipient').fill('+91 98290 11223');
  // The second click must not save again; the request count below has to be 1.
  await button(form, 'SAVE').dblclick();
  await expect(form).toHaveCount(0);

  const card = top.getByRole('article');
  await expect(card).toContainText('4 Johari Bazaar, Jaipur - 302001, Rajasthan, India');
  await expect(card).toContainText('+91 - 9829011223');
  await expect(card.getByRole('checkbox')).toBeChecked();
  expect(saved).toHaveLength(1);
  // The toast about the new address must not cover the bar at the foot of the page.
  const details = (await button(top, /^ORDER DETAILS/).boundingBox())!;
  const bottomOfToast = () =>
    shop.toast.locator('p').evaluate((toast) => toast.getBoundingClientRect().bottom);
  // Polled because the toast may still be moving. Both values are measured from the top of the
  // viewport, so they can be compared directly.
  await expect.poll(bottomOfToast).toBeLessThan(details.y);
  await button(top, 'PROCEED TO PAYMENT').tap();
  await onPage(shop, 'PaymentOptionPage');
});

test('a tap on an address ships the order there, and back asks before it leaves the checkout', async ({
  shop,
  page,
}) => {
  const chosen = shop.watchRequests('/address/select/checkout');
  await goToShipping(shop, 'asha@vemrastyle.example');
  const { top } = shop;
  const cards = top.getByRole('article');
  await expect(cards).toHaveCount(2);
  await expect(cards.nth(0).getByRole('checkbox')).toBeChecked();
  await cards.nth(1).getByRole('heading', { name: 'Asha Raman' }).dblclick();
  await expect(cards.nth(1).getByRole('checkbox')).toBeChecked();

  const more = button(top, '+1 more addresses');
  // tapFast measures the place once and sends raw touches there, without scrolling or waiting, so
  // the button has to be in view and at rest.
  await more.scrollIntoViewIfNeeded();
  await shop.standStill();
  // Another address takes its place.
  await shop.tapFast(more, 2, 600);
  await shop.standStill();
  expect(chosen).toHaveLength(1);
  await expect(cards.nth(2)).toContainText('Social Security Number');
  await expect(cards.nth(1)).not.toContainText('Social Security Number');

  const same = top.getByRole('checkbox', { name: 'Billing Address Same as Shipping Address' });
  await same.tap();
  await expect(same).not.toBeChecked();
  await expect(button(top, 'ADD BILLING ADDRESS')).toBeInViewport();
  await button(top, 'PROCEED TO PAYMENT').tap();
  await expect(shop.toast).toHaveText('Please provide Billing Address');
  await same.tap();
  await expect(same).toBeChecked();

  const details = button(top, /^ORDER DETAILS/);
  await details.tap();
  await expect(details).toHaveAttribute('aria-expanded', 'true');
  // While the order details are open, the page behind them must be inert, so that its buttons
  // cannot be reached.
  await expect(top.locator('[inert]')).toContainText('ADD SHIPPING ADDRESS');
  // Back undoes one layer at a time: first it folds the details, then it brings up the question.
  // After she chose to stay, the next back goes straight to the bag.
  await page.goBack();
  await expect(details).toHaveAttribute('aria-expanded', 'false');
  await page.goBack();
  await button(page.getByRole('dialog'), 'STAY IN CHECKOUT').tap();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.goBack();
  await onPage(shop, 'ShoppingBagPage');

  await button(top, 'PROCEED TO CHECKOUT').tap();
  await more.tap();
  // A tap on plain text inside a card must choose that address too, not just one on its heading.
  const contact = cards.nth(2).getByText('CONTACT NO:');
  await contact.scrollIntoViewIfNeeded();
  await shop.tapFast(contact);
  await expect(cards.nth(2).getByRole('checkbox')).toBeChecked();
});

test('an address can be changed to another country', async ({ shop, page }) => {
  await goToShipping(shop, 'asha@vemrastyle.example');
  await button(shop.top, 'EDIT').first().tap();
  const form = page.getByRole('dialog', { name: 'EDIT SHIPPING ADDRESS' });
  await field(shop, 'Full Name').fill('Asha Kühn');
  const countries = page.getByRole('dialog', { name: 'Select Country' });
  await button(form, /India/).tap();
  await expect(countries).toBeVisible();
  // Closes the country list alone; the form beneath stays open and is used again right after.
  await page.goBack();
  await expect(countries).toHaveCount(0);
  await button(form, /India/).tap();
  await field(shop, 'Country Name').fill('ger');
  await button(countries, /Germany/).tap();

  await expect(button(form, /Germany/)).toBeVisible();
  await expect(form).toContainText('+49');
  // The name survives the change of country, with "ü" turned into "u", while the city is emptied
  // because it belonged to the old postal code.
  await expect(field(shop, 'Full Name')).toHaveValue('Asha Kuhn');
  await expect(field(shop, 'City')).toHaveValue('');
  await field(shop, 'Zip / Postal Code').fill('10115');
  await expect(field(shop, 'City')).toHaveValue('Berlin');
  await field(shop, 'Address').fill('Torstraße 1');
  // For Germany the state is typed into a field, whereas the Indian form showed it on a button.
  await field(shop, 'Select State').fill('Berlin');
  await button(form, 'SAVE').tap();
  await expect(shop.top.getByRole('article').first()).toContainText('Torstraße 1, Berlin - 10115');
});
