/*
 * Drives the app in a browser through four journeys: changing account details, choosing a country
 * as a guest, deleting an account and sending feedback. Pages are read through `shop.top`, while
 * calendars, sheets and questions are mostly looked up on `page`. The expected birthday is
 * computed from the present clock with DAY and dayAgo, so the test holds on whatever day it runs.
 * Both the new mobile number and the deletion are confirmed through enterCode.
 */
import { expect, test, type Shop } from './shop';

const DAY = 24 * 60 * 60 * 1000;
/** The name of a day's button in the calendar, as a screen reader says it. */
const dayAgo = (days: number) =>
  new Intl.DateTimeFormat('en-US', { dateStyle: 'full' }).format(Date.now() - days * DAY);

/**
 * The digits are sent one key at a time, and only the first box is focused here. The later digits
 * land wherever the app has moved the focus, so this also relies on the boxes passing it on.
 */
async function enterCode({ page }: Shop): Promise<void> {
  await page
    .getByRole('textbox', { name: 'Enter six digit OTP' })
    .first()
    .pressSequentially('012345');
  await page.getByRole('button', { name: 'VERIFY' }).tap();
}

test('the latest birthday allowed and a new mobile number are saved, and back leads home', async ({
  shop,
  page,
}) => {
  await shop.openSignedIn('dev@vemrastyle.example', '/?link=/account');
  // The button's name carries its value, so this name matches only while the account has no
  // birthday.
  await shop.top.getByRole('button', { name: 'Date of birth DD-MM-YYYY' }).tap();
  const calendar = page.getByRole('dialog', { name: 'Choose a date' });
  // 5840 days are 16 × 365, with no leap days counted. The calendar opens with that day already
  // pressed, which is why Select can be tapped below without choosing a day.
  await expect(calendar.getByRole('button', { name: dayAgo(5840) })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  const dayAfter = calendar.getByRole('button', { name: dayAgo(5839) });
  // The next day may not be drawn, for instance when the pressed day is the last of its month.
  // There is then nothing to check.
  if (await dayAfter.count()) await expect(dayAfter).toBeDisabled();
  await calendar.getByRole('button', { name: 'Select' }).tap();
  await expect(calendar).toHaveCount(0);

  await shop.top.getByRole('button', { name: 'Mobile No.' }).tap();
  await page.getByPlaceholder('Enter Mobile Number').fill('+91 98765 43210');
  await page.getByRole('button', { name: 'Send OTP' }).tap();
  // The toast must not cover the sheet with the fields for the code.
  const edges = async () => {
    const toast = (await shop.toast.getByText('OTP sent successfully').boundingBox())!;
    // The toast's lower edge minus the sheet's upper edge. A toast at 20 that is 40 high, over a
    // sheet that starts at 300, gives -240: below zero means that they don't overlap.
    return toast.y + toast.height - (await page.getByRole('dialog').last().boundingBox())!.y;
  };
  await expect.poll(edges).toBeLessThan(0);
  await enterCode(shop);
  // The number was typed with a country code and spaces, and comes back as its ten digits.
  await expect(shop.top.getByRole('button', { name: 'Mobile No. 9876543210' })).toBeVisible();
  await shop.top.getByRole('button', { name: 'Save' }).tap();
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');

  // A full page load drops whatever the form held in memory, so the values seen below must have
  // been stored.
  await page.goto('/?link=/account');
  // Months count from 0, hence the + 1, and padding gives two digits: 5 March becomes 05-03 before
  // the year.
  const birthday = new Date(Date.now() - 5840 * DAY);
  const written = [birthday.getDate(), birthday.getMonth() + 1, birthday.getFullYear()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
  await expect(shop.top.getByRole('button', { name: `Date of birth ${written}` })).toBeVisible();
  await expect(shop.top.getByRole('button', { name: 'Mobile No. 9876543210' })).toBeVisible();
  await page.goBack();
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
});

test('a guest who chooses the United States sees prices in dollars, and no question follows', async ({
  shop,
  page,
}) => {
  const lehengas = { name: 'Lehengas', url: '/women/lehengas' };
  await shop.openAsGuest();
  await shop.show('PLPDesignView', lehengas);
  await expect(shop.top.getByText(/^₹/).first()).toBeVisible();
  await page.goBack();
  await shop.tab('Menu').tap();
  await shop.top.getByRole('button', { name: 'Country and currency' }).tap();
  await page.getByPlaceholder('Country name').fill('united s');
  await page.getByRole('button', { name: 'United States' }).tap();
  // Watching starts just before the choice is confirmed, so earlier starts of the app don't count.
  const starts = shop.watchRequests('/app-bootstrap');
  await page.getByRole('button', { name: 'Yes' }).tap();
  await expect(shop.tab('Home')).toHaveAttribute('aria-current', 'page');
  // A check for no dialog passes at once if none is there yet. The pause gives a late question, or
  // a second start, time to show up.
  await page.waitForTimeout(1500);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(starts).toHaveLength(1);

  // The phone keeps a copy of this listing from before, with prices in rupees.
  await shop.show('PLPDesignView', lehengas);
  await expect(shop.top.getByText(/^\$/).first()).toBeVisible();
  // This comes after a dollar price has been seen, because an empty listing would have no rupee
  // sign either.
  await expect(shop.top.getByText(/₹/)).toHaveCount(0);
});

test('deleting an account clears what the phone remembers of the shopper', async ({ shop }) => {
  await shop.openSignedIn('asha@vemrastyle.example', '/?link=/account');
  await expect(shop.top.getByLabel('Full Name')).toHaveValue('Asha Raman');
  await shop.show('AccountDeletionPage', { email: 'asha@vemrastyle.example' });
  await shop.top.getByRole('button', { name: 'Account Deletion' }).tap();
  await enterCode(shop);
  await expect(shop.toast).toContainText('We have received your account deletion request');
  await shop.stayGuest();
  await shop.tab('Login').tap();
  await expect(shop.top.getByLabel('Email', { exact: true })).toHaveValue('');
});

test('the feedback form closes once the shop has taken the feedback', async ({ shop }) => {
  await shop.openSignedIn();
  await shop.show('ShareFeedbackPage');
  const question = (name: string) => shop.top.getByRole('radiogroup', { name });
  const submit = shop.top.getByRole('button', { name: 'Submit feedback' });
  // Sending the empty form must bring the first unanswered question into view.
  await submit.tap();
  await expect(question('Did you find')).toBeInViewport();
  await question('Did you find').getByText('Satisfactory').tap();
  await question('Did you make').getByText('Yes').tap();
  await question('How much').getByText('4').tap();
  await question('Was our').getByText('Not Applicable').tap();
  await shop.top.getByLabel('How did you hear').selectOption('Blog');
  await submit.tap();
  await expect(shop.toast).toHaveText('Thank you for telling us.');
  await expect(shop.top).toHaveAttribute('data-page', 'AppHome');
});
