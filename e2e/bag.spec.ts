/*
 * Takes the shopping bag through signing in at the checkout, removals, the wishlist, event dates
 * and failed loads. Most tests start from openBag and find a product's entry with `line`.
 * watchNotes records what is sent to `/summary`, which shows whether the gift message reaches the
 * shop and not just whether the field still displays it. Recorders see only later requests, so
 * they are set up before the step they are meant to observe. Faults set with `steer` are lifted
 * again with null.
 */
import { button, expect, inSheet, test, type Shop } from './shop';

/**
 * This can match several entries: the same product in two sizes gives two lines.
 */
const line = (shop: Shop, name: string) => shop.top.getByRole('article').filter({ hasText: name });
const LEHENGA = 'Rose Zardozi Lehenga Set';
const SAREE = 'Emerald Silk Saree';

/** Opens the bag of Asha, which holds two pieces. */
async function openBag(shop: Shop): Promise<void> {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await expect(shop.top.getByRole('heading', { name: /^SHOPPING BAG/ })).toBeVisible();
  await shop.standStill();
}

/** Collects the gift message and the instructions that the app sends whenever it loads the bag. */
function watchNotes(shop: Shop): object[] {
  const notes: object[] = [];
  // The array is returned at once and goes on filling, so a test can poll it. An address with
  // anything after `/summary`, such as a query, is not counted.
  shop.page.on('request', (request) => {
    if (request.url().endsWith('/summary')) notes.push(request.postDataJSON());
  });
  return notes;
}

/**
 * What is sent while nothing has been written. The tests spread it and override only the fields
 * they expect to differ.
 */
const noNotes = { is_gift: false, gift_message: '', order_instructions: '' };

async function writeGiftMessage(shop: Shop, message: string): Promise<void> {
  await shop.top.getByRole('checkbox', { name: 'This order contains gift?' }).tap();
  await shop.top.getByRole('textbox', { name: 'Gift Comments' }).fill(message);
}

test('a guest who signs in at the checkout keeps her bag and her gift message', async ({
  shop,
}) => {
  const notes = watchNotes(shop);
  await shop.open('/?link=/designer/piece/100701');
  await shop.top.getByRole('radio', { name: 'XL' }).tap();
  await button(shop, 'ADD TO BAG').tap();
  await button(shop, 'GO TO BAG').tap();
  await expect(shop.top).toContainText('SHOPPING BAG ( 1 )');
  await expect(button(shop, /event/)).toHaveCount(0);
  await writeGiftMessage(shop, 'For Meera');

  // Two quick taps must open one sheet, not two.
  await button(shop, 'PROCEED TO CHECKOUT').dblclick();
  await expect(shop.page.getByRole('dialog')).toHaveCount(1);
  await inSheet(shop, 'Continue with Email').tap();
  await shop.top.getByLabel('Email', { exact: true }).fill('asha@vemrastyle.example');
  await shop.top.getByLabel('Password', { exact: true }).fill('asha1234');
  await button(shop, 'SIGN IN').tap();

  // Her one piece from before signing in joins the two already in the account's bag.
  await expect(shop.top).toContainText('SHOPPING BAG ( 3 )');
  await expect(shop.top.getByRole('textbox', { name: 'Gift Comments' })).toHaveValue('For Meera');
  await shop.standStill();
  await button(shop, 'PROCEED TO CHECKOUT').tap();
  await expect(shop.top.getByRole('heading', { name: 'Shipping' }).first()).toBeVisible();
  await expect
    .poll(() => notes.at(-1))
    .toEqual({ ...noNotes, is_gift: true, gift_message: 'For Meera' });
  // The first load came before she wrote anything, so its notes are empty.
  expect(notes[0]).toEqual(noNotes);
});

// Five taps have four gaps, so they span about 600 or 1200 ms. The later ones may come while the
// next page is already opening.
for (const apart of [150, 300]) {
  test(`five taps on PROCEED TO CHECKOUT, ${apart} ms apart, open the addresses once`, async ({
    shop,
  }) => {
    await openBag(shop);
    await shop.tapFast(button(shop, 'PROCEED TO CHECKOUT'), 5, apart);
    await shop.standStill();
    await expect(shop.top).toHaveAttribute('data-page', 'ShippingPage');
    // The bag and the addresses on top of it. If a later tap had opened the addresses again, there
    // would be three.
    await expect(shop.page.locator('section[data-page]')).toHaveCount(2);
  });
}

test('products can be removed from the bag, and the gift message stays', async ({ shop }) => {
  await openBag(shop);
  // 10% of 62,500 is 6,250, which leaves 56,250. The parts are separate on the page, so their
  // texts join without spaces.
  await expect(line(shop, SAREE)).toContainText('₹56,250₹62,500(10% OFF)');
  await writeGiftMessage(shop, 'For Meera');
  const message = shop.top.getByRole('textbox', { name: 'Gift Comments' });

  const removals = shop.watchRequests('/remove-cart');
  await line(shop, LEHENGA).getByRole('button', { name: 'Remove' }).tap();
  await inSheet(shop, 'REMOVE FROM BAG').dblclick();
  await expect(line(shop, LEHENGA)).toHaveCount(0);
  // Counted once the line has gone. The double tap must not have sent a second removal.
  expect(removals).toHaveLength(1);
  await expect(message).toHaveValue('For Meera');
  await expect(button(shop, 'PROCEED TO CHECKOUT')).toBeVisible();

  await line(shop, SAREE).getByRole('button', { name: 'Remove' }).tap();
  await inSheet(shop, 'MOVE TO WISHLIST').tap();
  await expect(shop.top).toContainText('Hey, it feels so light!');
  await expect(shop.toast).toHaveText('Your bag is empty.');
  await expect(button(shop, 'PROCEED TO CHECKOUT')).toHaveCount(0);
  await button(shop, 'Continue Shopping').tap();
  await expect(shop.tab('Home')).toBeVisible();
});

test('a product moved from the bag to the wishlist is not lost if the connection breaks', async ({
  shop,
  page,
}) => {
  await openBag(shop);
  // Holding the removal back for a second leaves time to break the connection between the two
  // halves of the move.
  await shop.steer({ slow: { ms: 1000, path: '/remove-cart' } });
  // The wait is set up before the taps, or a quick answer could be missed.
  const wished = page.waitForResponse(/wishlist\/items/);
  await line(shop, SAREE).getByRole('button', { name: 'Remove' }).tap();
  await inSheet(shop, 'MOVE TO WISHLIST').tap();
  // The wishlist has taken the piece before the connection is cut. Were the piece removed first, a
  // break at this point could leave it in neither place.
  await wished;
  await page.context().setOffline(true);
  // The app must have noticed the break before the connection returns, or nothing would have been
  // tried.
  await expect(shop.top).toContainText('You are offline.');
  await page.context().setOffline(false);
  await shop.steer({ slow: null });

  await shop.open('/?link=/cart');
  await button(shop, 'Add items from Wishlist').tap();
  await expect(page.getByRole('dialog', { name: 'WISHLIST' })).toContainText('Devika Arul');
});

test('a product from the wishlist goes into the bag, where each piece can have its own event date', async ({
  shop,
  page,
}) => {
  await openBag(shop);
  await button(shop, 'Add items from Wishlist').tap();
  await inSheet(shop, 'ADD TO BAG').first().tap();
  await page.getByRole('radio', { name: 'XL', exact: true }).tap();
  await inSheet(shop, 'ADD TO BAG').tap();
  await expect(shop.top).toContainText('SHOPPING BAG ( 3 )');
  await expect(line(shop, LEHENGA)).toHaveCount(2);

  await button(shop, 'Ordering this for an event?').tap();
  // Each piece has its own button under this name, so `first` and `last` tell the two sizes apart.
  const dates = page.getByRole('button', { name: `Event date of ${LEHENGA}` });
  await dates.first().tap();
  // In the next month the 14th is still to come, whatever day the test runs on.
  await inSheet(shop, 'Next month').tap();
  // The spaces and the comma pick the day out of a full date such as "Thursday, May 14, 2026", and
  // can't match its year.
  await inSheet(shop, / 14, /).tap();
  await inSheet(shop, 'Select').tap();
  await expect(dates.first()).toContainText('14/');
  await inSheet(shop, 'SAVE').tap();
  await expect(shop.toast).toHaveText('Event date added successfully');

  await button(shop, 'Ordering this for an event?').tap();
  await expect(dates.first()).toContainText('14/');
  // The other size still shows the placeholder, so a date belongs to one piece and not to the
  // product.
  await expect(dates.last()).toContainText('DD/MM/YYYY');
});

test('the bag shows a product that was just added on its own page', async ({ shop, page }) => {
  await openBag(shop);
  await line(shop, LEHENGA).getByRole('button', { name: LEHENGA }).tap();
  await shop.top.getByRole('radio', { name: 'XL', exact: true }).tap();
  await button(shop, 'ADD TO BAG').tap();
  await expect(button(shop, 'GO TO BAG')).toBeVisible();
  // The bag was opened before the product page, so on return it has to catch up from two pieces to
  // three.
  await page.goBack();
  await expect(shop.top).toContainText('SHOPPING BAG ( 3 )');
  await expect(line(shop, LEHENGA)).toHaveCount(2);
});

test('a bag that failed to load can be retried, and pulling it down keeps the gift message', async ({
  shop,
}) => {
  await shop.steer({ fail: { status: 503, path: '/summary' } });
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/cart');
  await expect(shop.top).toContainText('Something Went Wrong.');
  // The fault has to be lifted first, or the retry would fail as well.
  await shop.steer({ fail: null });
  await button(shop, 'RETRY').tap();
  await writeGiftMessage(shop, 'For Meera');

  // Recording starts after the message is written, and the comparison is with the whole array. So
  // pulling down must load the bag exactly once, with the message in it.
  const notes = watchNotes(shop);
  const body = shop.top.locator('main');
  // The list is put at its top first, because further down the same movement would just scroll it.
  await body.evaluate((main) => main.scrollTo({ top: 0 }));
  const finger = await shop.touch(body, { x: 180, y: 120 });
  await finger.moveBy(0, 200);
  await finger.letGo();
  await expect
    .poll(() => notes)
    .toEqual([{ ...noNotes, is_gift: true, gift_message: 'For Meera' }]);
});
