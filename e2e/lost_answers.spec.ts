/*
 * Runs a table of changes, each made by one tap, against a shop that carries them out but loses
 * the answer. An entry tells which call is hit, where to begin, what to prepare, what to tap and
 * what the screen must show afterwards. The first loop at the end turns every entry into a test,
 * with the loss switched on between preparation and tap. The second loop takes some entries by
 * name, also blocks the request with which the app could find out, and checks that another tap is
 * still sent.
 */
import type { Locator } from '@playwright/test';
import { button, expect, inSheet, test, type Shop } from './shop';

/**
 * A tap that changes something at the shop. The shop does what it is asked for, but its answer gets
 * lost. The app must then show what has really happened, or say that it doesn't know yet.
 */
interface Change {
  /** A part of the path of the call. */
  call: string;
  /** The link of the page where the shopper begins; home if left out. */
  at?: string;
  /** What she does before the tap. */
  first?(shop: Shop): Promise<void>;
  /**
   * Must work twice in a row for the entries that are also named in questions, since the second
   * tap repeats it on the same screen.
   */
  tap(shop: Shop): Promise<void>;
  /** What the screen must show afterwards. */
  shows(shop: Shop): Locator;
}

const field = ({ page }: Shop, hint: string) => page.getByPlaceholder(hint, { exact: true });
const choose = ({ top }: Shop, name: string) => top.getByRole('radio', { name }).tap();
/**
 * Returns a function of the shop, so that it can stand directly as the shows of an entry.
 */
const notKnown = (whether: string) => (shop: Shop) =>
  shop.toast.getByText(`We don't know yet whether ${whether}.`);

/** The link to the details of the first line of an order. */
const lineOf = (order: number) => `/orders?order_id=${order}%26order_detail_id=${order * 100 + 1}`;
const PRODUCT = '/designer/piece/100701';
/**
 * Finds a row by any text in it, such as a product's name or its size.
 */
const line = ({ top }: Shop, name: string) => top.getByRole('article').filter({ hasText: name });

async function toPayment(shop: Shop): Promise<void> {
  await shop.proceedToPayment();
  // Waiting for the button ensures that the payment page is there before a caller goes on or an
  // answer is made to get lost.
  await expect(button(shop, 'PLACE ORDER')).toBeVisible();
}

/** Asks to delete the account and types the code that this takes. */
async function typeDeletionCode(shop: Shop): Promise<void> {
  await shop.show('AccountDeletionPage', { email: 'asha@vemrastyle.example' });
  await button(shop, 'Account Deletion').tap();
  const code = shop.page.getByRole('dialog', { name: 'Verify OTP' });
  // The digits are typed one after the other from the first box, as with a keyboard, rather than
  // filled into a single field. The code is not sent yet: that is left to the tap under test.
  await code.getByRole('textbox').first().pressSequentially('012345');
}

const wallet = ({ top }: Shop) => top.getByRole('region', { name: 'REDEEM FROM WALLET' });

/** Pays 500 rupees from the wallet, which asks for a one-time code first. */
async function payFromWallet(shop: Shop): Promise<void> {
  await toPayment(shop);
  await button(shop, /^Redeem .*Bal/).tap();
  await wallet(shop).getByPlaceholder('Enter Amount').fill('500');
  await wallet(shop).getByRole('button', { name: 'REDEEM' }).tap();
  const code = shop.page.getByRole('dialog', { name: 'VEMRA Wallet' });
  await code.getByRole('textbox').first().pressSequentially('012345');
  await inSheet(shop, 'VERIFY').tap();
  await inSheet(shop, 'Got it').tap();
  // The wallet begins with 1,500, so 500 less leaves 1,000. Waiting for the new balance means that
  // the payment has gone through before the caller continues.
  await expect(wallet(shop)).toContainText('BALANCE : ₹ 1,000');
}

async function writeGiftCard(shop: Shop): Promise<void> {
  for (const [name, text] of [
    ['Your Name', 'Asha'],
    ['Recipient Name', 'Meera'],
    ['Recipient Email', 'meera@home.example'],
    ['Amount', '1000'],
  ] as const) {
    // Exact labels are needed, because a looser search by a short label could match longer ones as
    // well.
    await shop.top.getByLabel(name, { exact: true }).fill(text);
  }
}
/** Puts a gift card into the bag, and opens the bag. */
async function buyGiftCard(shop: Shop): Promise<void> {
  await writeGiftCard(shop);
  await button(shop, 'ADD TO BAG').tap();
  // Two products are in the bag from the start, so the gift card makes three. The tests that
  // remove the emerald piece count from two down to one in the same way.
  await button(shop, 'Bag, 3').tap();
  await expect(line(shop, 'GIFT CARD')).toBeVisible();
}

/** Chooses a size and types a chest of 38, for a piece that is made to measure. */
async function measure(shop: Shop): Promise<void> {
  await button(shop, 'CUSTOMIZE').tap();
  await shop.top.getByRole('radio', { name: /M$/ }).tap();
  await shop.top.getByRole('checkbox', { name: 'Chest' }).tap();
  await shop.top.getByRole('textbox', { name: 'Chest' }).fill('38');
}
const TO_MEASURE = '/designer/piece/100708';

/**
 * Looks only on the product page and only while it is on top, so a button of the same name in the
 * size guide or on the measuring page can't satisfy the check.
 */
const onProduct = ({ page }: Shop, name: string) =>
  page.locator('section[data-top][data-page=PDPPage]').getByRole('button', { name });

/**
 * The keys become the titles of the tests, and questions below refers to some of them, so a
 * renamed key has to be changed there, too.
 */
const changes: Record<string, Change> = {
  'a product goes into the bag': {
    call: '/cart/v1/cart',
    at: PRODUCT,
    // The size is chosen beforehand, which leaves the tap under test with nothing but the call to
    // the bag.
    first: ({ top }) => top.getByRole('radio', { name: 'M' }).tap(),
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => button(shop, 'GO TO BAG'),
  },
  'a product goes into the bag from the size guide': {
    call: '/cart/v1/cart',
    at: PRODUCT,
    // Here the button is tapped in the size guide, yet the result is looked for on the product
    // page, so the guide must have given way to it.
    async first(shop) {
      await shop.top.getByRole('radio', { name: 'M' }).tap();
      await button(shop, 'Size Guide').tap();
    },
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => onProduct(shop, 'GO TO BAG'),
  },
  'a piece made to measure goes into the bag': {
    call: '/cart/v1/cart',
    at: TO_MEASURE,
    first: measure,
    tap: (shop) => button(shop, 'ADD TO BAG').tap(),
    shows: (shop) => onProduct(shop, 'GO TO BAG'),
  },
  'a piece in the bag gets another size': {
    call: '/update-cart',
    at: TO_MEASURE,
    // The piece has to be in the bag before its size can change. This adds it with a working
    // answer, since the loss is switched on only after the preparation.
    async first(shop) {
      await measure(shop);
      await button(shop, 'ADD TO BAG').tap();
      await onProduct(shop, 'GO TO BAG').tap();
      await button(shop, 'Edit Details').tap();
      await shop.top.getByRole('radio', { name: /L$/ }).first().tap();
    },
    tap: (shop) => button(shop, 'UPDATE').tap(),
    // Both filters must match the same row: size L alone could belong to another piece.
    shows: (shop) => line(shop, 'Size : L').filter({ hasText: 'Blush Organza' }),
  },
  'event dates are saved': {
    call: '/event-date',
    at: '/cart',
    async first(shop) {
      await button(shop, 'Ordering this for an event?').tap();
      await inSheet(shop, /^Event date of Emerald/).tap();
      await inSheet(shop, 'Next month').tap();
      // The blank before and the comma after make this the 14th and not another number that
      // contains 14.
      await inSheet(shop, / 14, /).tap();
      await inSheet(shop, 'Select').tap();
    },
    tap: (shop) => inSheet(shop, 'SAVE').tap(),
    // The message of success is demanded although the answer was lost, so the app must have found
    // out in another way that the dates were saved.
    shows: ({ toast }) => toast.getByText('Event date added successfully'),
  },
  'a product leaves the wishlist': {
    call: '/wishlist/items/100701/delete',
    at: PRODUCT,
    async first(shop) {
      await button(shop, /^WISHLIST$/).tap();
      // The product has to be on the wishlist before it can leave it. The patterns for the other
      // state are anchored at both ends, because WISHLIST is also the beginning of WISHLISTED.
      await expect(button(shop, 'WISHLISTED')).toBeVisible();
    },
    tap: (shop) => button(shop, 'WISHLISTED').tap(),
    shows: (shop) => button(shop, /^WISHLIST$/),
  },
  'a product moves from the wishlist to the bag': {
    call: '/cart/v1/cart',
    at: '/wishlist',
    async first(shop) {
      await button(shop, 'Move to bag').first().tap();
      await shop.page.getByRole('radio').first().tap();
    },
    tap: (shop) => inSheet(shop, 'ADD TO BAG').tap(),
    shows: (shop) => button(shop, 'Bag, 3'),
  },
  'a product moves from the bag to the wishlist': {
    call: '/wishlist/items',
    at: '/cart',
    // Two taps belong to this change: the first opens a sheet, and the second decides between
    // moving and removing.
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
  'the message of a gift card is changed': {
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
  'a gift card is removed from the bag': {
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
    // Exact, as the name would otherwise also match the button after the change, which reads
    // WISHLISTED.
    tap: ({ top }) => top.getByRole('button', { name: 'WISHLIST', exact: true }).tap(),
    shows: (shop) => button(shop, 'WISHLISTED'),
  },
  'a product is removed from the bag': {
    call: '/remove-cart',
    at: '/cart',
    async tap(shop) {
      await line(shop, 'Emerald').getByRole('button', { name: 'Remove' }).tap();
      await inSheet(shop, 'REMOVE FROM BAG').tap();
    },
    shows: ({ top }) => top.getByText('SHOPPING BAG ( 1 )'),
  },
  'a product is removed from the bag on the payment page': {
    call: '/remove-cart',
    at: '/cart',
    // The order details are opened first, because the row with its remove button is reached
    // through them on this page.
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
  'a coupon is applied': {
    call: '/checkout/v1/coupon',
    at: '/cart',
    first: toPayment,
    tap: (shop) => button(shop, 'APPLY').tap(),
    shows: (shop) => button(shop, 'REMOVE'),
  },
  'another address is chosen': {
    call: '/address/select/checkout',
    at: '/cart',
    async first(shop) {
      await button(shop, 'PROCEED TO CHECKOUT').tap();
      await expect(button(shop, 'ADD SHIPPING ADDRESS')).toBeVisible();
    },
    // The second address is chosen, and the check looks at the same position for a ticked box.
    tap: ({ top }) => top.getByRole('article').nth(1).getByRole('checkbox').tap(),
    shows: ({ top }) => top.getByRole('article').nth(1).getByRole('checkbox', { checked: true }),
  },
  'an address is added': {
    call: '/address/checkout',
    async first(shop) {
      await shop.show('ProfileAddressPage');
      await button(shop, 'ADD BILLING ADDRESS').tap();
      await field(shop, 'Full Name').fill('Asha Raman');
      await field(shop, 'Zip / Postal Code').fill('302001');
      // The city is filled in from the postal code. Waiting for it keeps a late answer from
      // interfering with the fields typed next, and makes sure that the form is complete before it
      // is saved.
      await expect(field(shop, 'City')).toHaveValue('Jaipur');
      await field(shop, 'Address').fill('4 Johari Bazaar');
      await field(shop, 'Mobile Number of Recipient').fill('9829011223');
    },
    tap: (shop) => inSheet(shop, 'SAVE').tap(),
    shows: ({ page }) => page.getByText('Your Address Added Successfully'),
  },
  'an address is changed': {
    call: '/checkout',
    async first(shop) {
      await shop.show('ProfileAddressPage');
      await button(shop, 'EDIT').first().tap();
      await field(shop, 'Address').fill('4 Johari Bazaar');
    },
    tap: (shop) => inSheet(shop, 'SAVE').tap(),
    shows: ({ top }) => top.getByText('4 Johari Bazaar').first(),
  },
  'an address is removed': {
    call: '/address/remove',
    first: (shop) => shop.show('ProfileAddressPage'),
    tap: (shop) => button(shop, 'REMOVE').first().tap(),
    shows: ({ page }) => page.getByText('Your Address Removed Successfully'),
  },
  'a piece is cancelled': {
    call: '/cancel-item',
    at: lineOf(70_088),
    // The same label stands on the button that opens the form and on the one that sends it. This
    // taps the first, and the tap under test the second, after a reason and a refund have been
    // chosen.
    async first(shop) {
      await button(shop, 'Cancel Order').tap();
      await choose(shop, 'It arrives too late');
      await choose(shop, 'Refund in wallet');
    },
    tap: (shop) => button(shop, 'Cancel Order').tap(),
    shows: ({ top }) => top.locator('[aria-current=step]', { hasText: 'Refund Completed' }),
  },
  'a shipped piece is cancelled': {
    call: '/cancel-item',
    at: lineOf(70_074),
    async first(shop) {
      await button(shop, 'Cancel Order').tap();
      await choose(shop, 'I have changed my mind');
    },
    tap: (shop) => button(shop, 'Cancel Order').tap(),
    // A shipped piece ends with a request, not with a finished refund as above, and no choice of
    // refund is made.
    shows: ({ top }) => top.getByText('Cancel Request Submitted'),
  },
  'a piece is sent back': {
    call: '/return-item',
    at: lineOf(70_067),
    async first(shop) {
      await button(shop, 'Raise Return').tap();
      await choose(shop, 'I have changed my mind');
      await choose(shop, 'Refund');
      await choose(shop, 'Refund in wallet');
    },
    tap: (shop) => button(shop, 'Return').tap(),
    shows: ({ top }) => top.getByText('Your return request has been submitted'),
  },
  'photos for a return are sent': {
    call: '/return-item-images',
    at: lineOf(70_067),
    async first(shop) {
      await button(shop, 'Raise Return').tap();
      await choose(shop, 'It arrived damaged');
      // The photo is given before the loss is switched on. The return itself then gets its answer,
      // and just the call that sends the images loses it, so the app must admit its doubt about
      // the photos alone.
      await shop.givePhoto(button(shop, 'Add Images'));
      await choose(shop, 'Refund');
      await choose(shop, 'Refund in wallet');
    },
    tap: (shop) => button(shop, 'Return').tap(),
    shows: notKnown('your photos have reached us'),
  },
  'the date of a delivery is confirmed': {
    call: '/user/orders/70074',
    at: lineOf(70_074),
    async first(shop) {
      // Confirming the date is a step on the way to a return, so success shows in the next
      // question and not in a message.
      await button(shop, 'Return (Item delivered?)').tap();
      await button(shop, 'Please confirm item delivery date:').tap();
      await inSheet(shop, 'Select').tap();
    },
    tap: (shop) => button(shop, 'Continue').tap(),
    shows: ({ top }) => top.getByText('Why are you returning?'),
  },
  'a delivery is rated': {
    call: '/record-feedback',
    at: lineOf(70_067),
    tap: ({ top }) => top.getByRole('button', { name: 'Satisfactory', exact: true }).tap(),
    shows: ({ top }) => top.getByText('Feedback has been submitted'),
  },
  'a gift card is sent once more': {
    call: '/giftcard/resend',
    at: lineOf(70_046),
    tap: (shop) => button(shop, 'Resend').tap(),
    shows: notKnown('the gift card was sent once more'),
  },
  'the shop is rated': {
    call: '/record-feedback',
    async first(shop) {
      await shop.show('ShareFeedbackPage');
      const answers = {
        'Did you find': 'Yes',
        'Did you make': 'Yes',
        'How much': '4',
        'Was our': 'No',
      };
      // Each question is a group of radio buttons found by the beginning of its name. The exact
      // answer matters for short texts such as No or 4, which could be part of others.
      for (const [name, answer] of Object.entries(answers)) {
        const question = shop.top.getByRole('radiogroup', { name });
        await question.getByText(answer, { exact: true }).tap();
      }
      await shop.top.getByLabel('How did you hear').selectOption('Blog');
    },
    tap: (shop) => button(shop, 'Submit feedback').tap(),
    shows: notKnown('your feedback has reached us'),
  },
  'her name is changed': {
    call: '/profile/v1/users/',
    at: '/account',
    first: ({ top }) => top.getByLabel('Full Name').fill('Asha Kapoor'),
    tap: (shop) => button(shop, 'Save').tap(),
    shows: ({ page }) => page.getByText('Details updated successfully'),
  },
  'a password is changed': {
    call: '/change-password',
    // The change of a password leaves nothing on the screen by which it could be recognised, so
    // the app is expected to say that it doesn't know.
    async first(shop) {
      await shop.show('ChangePasswordPage');
      await shop.top.getByLabel('Old Password', { exact: true }).fill('asha1234');
      await shop.top.getByLabel('New Password', { exact: true }).fill('Linen#2024');
      await shop.top.getByLabel('Confirm Password', { exact: true }).fill('Linen#2024');
    },
    tap: (shop) => button(shop, 'Change Password').tap(),
    shows: notKnown('your password has changed'),
  },
  'a code is asked for': {
    call: '/otp',
    first: (shop) => shop.show('AccountDeletionPage', { email: 'asha@vemrastyle.example' }),
    tap: (shop) => button(shop, 'Account Deletion').tap(),
    shows: notKnown('a code is on its way'),
  },
  'a code is typed': {
    call: '/otp-verify',
    first: typeDeletionCode,
    tap: (shop) => inSheet(shop, 'VERIFY').tap(),
    shows: notKnown('your code was accepted'),
  },
  'the account is to be deleted': {
    call: '/delete',
    first: typeDeletionCode,
    // The very same tap as in the entry before, but here the code is accepted with an answer and
    // the deletion that follows loses its own. The two entries differ only in the call and in the
    // doubt that the app must voice.
    tap: (shop) => inSheet(shop, 'VERIFY').tap(),
    shows: notKnown('your request has arrived'),
  },
  'a link for a new password is asked for': {
    call: '/forgot-password',
    first: (shop) => shop.show('ForgotPassword', { initialEmail: 'asha@vemrastyle.example' }),
    tap: (shop) => button(shop, 'SEND LINK').tap(),
    shows: notKnown('a mail is on its way'),
  },
  'she signs out': {
    call: '/users/logout',
    async first(shop) {
      await shop.tab('Profile').tap();
      await button(shop, 'Settings').tap();
    },
    tap: (shop) => button(shop, 'Sign Out').tap(),
    shows: ({ page }) => page.getByRole('button', { name: 'Browse as Guest' }),
  },
  'another country is chosen': {
    call: '/country/select',
    async first(shop) {
      await shop.tab('Menu').tap();
      await button(shop, /^Country and currency/).tap();
      await field(shop, 'Country name').fill('united s');
      await shop.page.getByRole('button', { name: 'United States' }).tap();
    },
    async tap(shop) {
      await shop.page.getByRole('button', { name: 'Yes' }).tap();
      // The choice ends on the home page. Waiting for that tab to be current keeps the bag, opened
      // next, from being replaced by the app's own move to home.
      await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
      await shop.show('ShoppingBagPage', {});
    },
    // A price counts only if it is a dollar sign with digits and commas and nothing else, such as
    // $ 1,250, so the bag must really be priced in the new currency.
    shows: ({ top }) => top.getByText(/^\$ ?[\d,]+$/).first(),
  },
  'a designer is followed': {
    call: '/designers/follow',
    at: '/designers',
    tap: (shop) => button(shop, 'Follow Aangan Home').tap(),
    shows: ({ top }) => top.getByRole('button', { name: 'Follow Aangan Home', pressed: true }),
  },
  'e-mails are switched off': {
    call: '/newsletter',
    async first(shop) {
      await shop.show('EmailSubscriptionPage');
      // The switch must be seen on first, or finding it off afterwards would prove nothing.
      await expect(shop.top.getByRole('switch', { checked: true })).toBeVisible();
    },
    tap: ({ top }) => top.getByRole('switch', { name: 'Want' }).tap(),
    shows: ({ top }) => top.getByRole('switch', { checked: false }),
  },
  'a message is sent to a stylist': {
    call: '/support/message',
    at: '/all-blocks',
    async first(shop) {
      // Each of the first two answers is confirmed with Enter before the next field is filled. The
      // last one is left for the Send button, which is the tap under test.
      await field(shop, 'Your Email ID').fill('asha@vemrastyle.example');
      await field(shop, 'Your Email ID').press('Enter');
      await field(shop, 'Enter Mobile Number').fill('9829011223');
      await field(shop, 'Enter Mobile Number').press('Enter');
      await field(shop, 'Enter Message').fill('A red lehenga');
    },
    tap: (shop) => button(shop, 'Send').tap(),
    shows: notKnown('your message has reached us'),
  },
  'a coupon is removed': {
    call: '/checkout/v1/remove-coupon',
    at: '/cart',
    async first(shop) {
      await toPayment(shop);
      await button(shop, 'APPLY').tap();
      await expect(button(shop, 'REMOVE')).toBeVisible();
      // The dialog that follows a coupon has to be gone, as it would catch the tap on the button
      // beneath it.
      await expect(shop.page.getByRole('dialog')).toHaveCount(0);
    },
    tap: (shop) => button(shop, 'REMOVE').tap(),
    shows: (shop) => button(shop, 'APPLY'),
  },
  'the wallet pays part of the order': {
    call: '/redeem-item',
    at: '/cart',
    async first(shop) {
      // The first payment carries the one-time code, and taking it back restores 1,500. The tap
      // under test then pays 400 without typing a code, so 1,500 − 400 = 1,100 must be left.
      await payFromWallet(shop);
      await button(shop, 'REMOVE').tap();
      await expect(wallet(shop)).toContainText('BALANCE : ₹ 1,500');
      await wallet(shop).getByPlaceholder('Enter Amount').fill('400');
    },
    tap: (shop) => wallet(shop).getByRole('button', { name: 'REDEEM' }).tap(),
    shows: (shop) => wallet(shop).getByText('₹ 1,100'),
  },
  'the payment from the wallet is taken back': {
    call: '/redeem-item',
    at: '/cart',
    first: payFromWallet,
    // Taking back the 500 brings the balance from 1,000 to 1,500 again.
    tap: (shop) => button(shop, 'REMOVE').tap(),
    shows: (shop) => wallet(shop).getByText('₹ 1,500'),
  },
};

for (const [name, { call, at, first, tap, shows }] of Object.entries(changes)) {
  test(`if the shop’s answer is lost, the app still tells the truth: ${name}`, async ({ shop }) => {
    // Without a link, at is undefined and so is the whole argument. With /cart it becomes
    // /?link=/cart. The links to orders write their ampersand as %26, so that order_detail_id,
    // 7008801 for order 70088, stays inside the link.
    await shop.openSignedIn('asha@vemrastyle.example', at && `/?link=${at}`);
    await first?.(shop);
    // Must come after the preparation, which often makes the same call. Switched on earlier, the
    // single loss could be used up there, and the tap would be answered normally.
    await shop.steer({ lose: { times: 1, path: call } });
    await tap(shop);
    await expect(shows(shop)).toBeVisible();
    // A general error would be neither the truth nor an honest doubt, so it fails the test even if
    // the expected text is there, too.
    await expect(shop.page.getByText('Something Went Wrong')).toHaveCount(0);
    const switches = async () => (await shop.page.request.get('/sandbox/switches')).json();
    // The switch returns to null once its one loss has been spent. If a call had a wrong path, no
    // answer would be lost and everything above could pass for nothing, so this guards the table
    // itself.
    await expect.poll(switches, 'an answer was lost').toMatchObject({ lose: null });
  });
}

/**
 * The answer to a change gets lost on a slow line, and the app can't find out whether it was made: the
 * path with which it asks fails. The second tap must be sent all the same.
 */
const questions: Record<string, string> = {
  'a product goes into the bag': '/accounts/insights',
  'a product leaves the wishlist': '/accounts/insights',
  'another address is chosen': '/checkout/v1/summary',
  'her name is changed': '/profile/v1/users/',
  'an address is added': '/address/checkout',
  'a gift card goes into the bag': '/checkout/v1/summary',
};

for (const [name, question] of Object.entries(questions)) {
  test(`a doubt holds no second tap back: ${name}`, async ({ shop }) => {
    // Triples the time limit, since each answer now takes six seconds and the app asks more than
    // once.
    test.slow();
    // What the screen shows in the end is left out, as only the sending of the second tap matters
    // here. The name has to be a key of changes, or taking the entry apart throws.
    const { call, at, first, tap } = changes[name]!;
    await shop.openSignedIn('asha@vemrastyle.example', at && `/?link=${at}`);
    await first?.(shop);
    const lose = { times: 1, path: call };
    // Three switches together: a delay without a path, one lost answer for the change, and a
    // failure for the path that could settle the doubt.
    await shop.steer({ slow: { ms: 6000 }, lose, fail: { path: question } });
    await tap(shop);
    const doubt = shop.page.getByText("We don't know yet whether");
    await expect(doubt).toBeVisible({ timeout: 30_000 });
    // Listening begins before the tap, so a request sent at once isn't missed, and after the first
    // one, which therefore doesn't count. GET is left out because some questions use the same path
    // as the change, as with her name or an added address.
    const sent = shop.page.waitForRequest(
      (request) => request.url().includes(call) && request.method() !== 'GET',
    );
    await tap(shop);
    // The request alone is enough, and its answer is not awaited.
    await sent;
  });
}
