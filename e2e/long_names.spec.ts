/*
 * Replaces names in the shop's answers with one very long one and walks through the pages from the
 * bag to the confirmation, the orders, the addresses and the wishlist. On each, the long name must
 * be visible and nothing may stick out of a window 320 pixels wide. The rewriting happens in a
 * route that is set before signing in, so the first answers are changed as well.
 */
import { expect, test, type Shop } from './shop';

const LONG_NAME = 'Rajyalakshmi Venkataramanan Subrahmanyeswaran';

const names = /^(designer_?name|product_?(name|title)|firstname|city(_name)?)$/i;

/** The answer with the long name for every designer, product, person, town and kind of address. */
const renamed = (answer: string): string =>
  JSON.stringify(
    JSON.parse(answer, function rename(this: object, key, value) {
      // JSON.parse calls this for each key with the enclosing object as this, which an arrow
      // function would not receive. A plain name is replaced only beside a designer_name, and a
      // type only beside an address_one, because both keys are too common to replace everywhere.
      const isName =
        names.test(key) ||
        (key === 'name' && 'designer_name' in this) ||
        (key === 'type' && 'address_one' in this);
      return isName ? LONG_NAME : value;
    }),
  );

/** What lies beyond the sides of the screen, except in rows that scroll sideways. */
async function outside(shop: Shop): Promise<string[]> {
  await shop.standStill();
  return shop.page.evaluate(() => {
    const { clientWidth } = document.documentElement;
    const slides = ({ parentElement }: Element): boolean =>
      !!parentElement &&
      (/auto|scroll/.test(getComputedStyle(parentElement).overflowX) || slides(parentElement));
    // Only elements without child elements are measured, so a wide container is not reported along
    // with its content.
    return Array.from(document.querySelectorAll(':is([data-top], [role=dialog]) :not(:has(*))'))
      .filter((element) => {
        const { left, right, width } = element.getBoundingClientRect();
        // One pixel of tolerance absorbs rounding: at a width of 320, a right edge of 321 passes
        // and 322 is reported.
        return width > 0 && (left < -1 || right > clientWidth + 1) && !slides(element);
      })
      .map(({ tagName, textContent }) => `${tagName} ${textContent}`);
  });
}

test.use({ viewport: { width: 320, height: 640 } });

test('names of 45 letters push nothing off a narrow screen', async ({ shop, page }) => {
  const { top } = shop;
  const fits = async (name: string) => {
    await expect(top.getByText(LONG_NAME).filter({ visible: true }).first()).toBeVisible();
    // The confirmation's confetti flies off the screen at first.
    await expect.poll(() => outside(shop), { message: name }).toEqual([]);
  };
  await page.route('**/v1/**', async (route) => {
    // The real answer is fetched first, so status and headers stay as they are and just the body
    // changes.
    const response = await route.fetch();
    await route.fulfill({ response, body: renamed(await response.text()) });
  });

  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await fits('bag');
  await top.getByRole('button', { name: 'Ordering this for an event?' }).tap();
  await expect(page.getByRole('dialog')).toContainText(LONG_NAME);
  await fits('event dates');
  await page.getByRole('button', { name: 'CANCEL' }).tap();

  await top.getByRole('button', { name: 'PROCEED TO CHECKOUT' }).tap();
  await expect(top).toHaveAttribute('data-page', 'ShippingPage');
  await fits('shipping');
  await top.getByRole('button', { name: 'PROCEED TO PAYMENT' }).tap();
  await top.getByRole('radio', { name: 'Cash on Delivery' }).tap();
  await fits('payment');
  await top.getByRole('button', { name: 'PLACE ORDER' }).tap();
  await expect(top).toHaveAttribute('data-page', 'OrderConfirmation');
  await fits('confirmation');

  for (const name of ['OrderPage', 'ProfileAddressPage', 'WishlistDesignPage']) {
    await shop.show(name);
    await expect(top).toHaveAttribute('data-page', name);
    await fits(name);
  }
  // Handlers may still be waiting for an answer when the test ends, and their errors would
  // otherwise fail it.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});
