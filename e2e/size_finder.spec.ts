/*
 * These tests fill in the size finder of a product and follow its answer: a recommended size, a
 * failed call, no fitting size, or a piece made to measure. Each one opens a product by a link and
 * gets back the sheet with locators for its fields, which are looked up anew at each use. The
 * answer is accepted or declined in the sheet, and the size that is then selected on the product
 * page shows whether it arrived there.
 */
import { expect, test, type Shop } from './shop';

const BANDHGALA = 100_709;
const MADE_TO_MEASURE = 100_708;

async function openFinder(shop: Shop, id = BANDHGALA) {
  await shop.open(`/?link=/designer/piece/${id}`);
  await shop.top.getByRole('button', { name: 'Try Size Finder' }).tap();
  const sheet = shop.page.getByRole('dialog', { name: 'Size Finder' });
  return {
    sheet,
    weight: sheet.getByLabel('Weight', { exact: true }),
    height: sheet.getByLabel('Height'),
    // Short names such as "No" need the exact match, or they would also match longer names that
    // contain them. For a regular expression the option has no effect.
    tap: (name: string | RegExp) => sheet.getByRole('button', { name, exact: true }).tap(),
    shape: (name: string) => sheet.getByRole('radio', { name }),
  };
}

test('the size finder recommends a size, and "Yes" selects it on the product page', async ({
  shop,
}) => {
  const { sheet, weight, height, tap, shape } = await openFinder(shop);
  // With no height chosen, the finder must name the missing entry instead of sending an incomplete
  // form.
  await tap('Find my Size');
  await expect(shop.toast).toHaveText('Please select height');
  await height.selectOption('5 Feet 9 inch (175 cm)');
  await weight.fill('80');
  await tap(/^Weight in Kilograms/);
  // The button switches the unit and converts the entry: 80 × 2.205 = 176.40. A finer factor such
  // as 2.20462 would give 176.37.
  await expect(weight).toHaveValue('176.40');
  // Removing the last zero must leave 176.4 as typed. If the field formatted its text on each key,
  // the zero would come straight back.
  await weight.press('End');
  await weight.press('Backspace');
  await expect(weight).toHaveValue('176.4');
  await sheet.getByLabel('Chest (optional)').fill('38');
  await shape('Chest, hips').tap();
  await tap('Find my Size');

  await expect(sheet).toContainText('Based on above data we recommend Size "S"');
  await sheet.getByRole('radio', { name: 'cm' }).tap();
  // The chest was entered as 38 inches, and 38 × 2.54 = 96.52.
  await expect(sheet.getByRole('cell').first()).toHaveText('96.52');
  await tap('No');
  await tap('Reset');
  // This compares the value of the chosen option, not its text. Reset leads back to the form with
  // the height and shape still chosen and the weight in kilograms again, so the finder can run
  // without new entries.
  await expect(height).toHaveValue('22');
  await expect(weight).toHaveValue('80');
  await expect(shape('Chest, hips')).toBeChecked();
  await tap('Find my Size');
  await tap('Yes');
  await expect(sheet).toHaveCount(0);
  await expect(shop.top.getByRole('radio', { name: 'S', exact: true })).toBeChecked();

  const events = JSON.stringify(await shop.recorded());
  expect(events).toContain('"recommended_size":"S"');
  expect(events).not.toContain('S4ndb0x');
});

test('a failed size finder can be retried, and a size can be chosen in the size guide instead', async ({
  shop,
}) => {
  // The failure is set up before the page opens and affects only the recommendation, so the
  // product itself still loads.
  await shop.steer({ fail: { status: 500, html: true, path: '/get_size_recommendation' } });
  const { sheet, weight, height, tap, shape } = await openFinder(shop);
  await height.selectOption('5 Feet 9 inch (175 cm)');
  await weight.fill('80');
  await shape('Chest wider').tap();
  await tap('Find my Size');
  await expect(shop.toast).toContainText('Something Went Wrong');
  await expect(weight).toHaveValue('80');
  await shop.steer({ fail: null });
  await tap('Find my Size');
  await tap('Size Guide');
  // Choosing a size in the guide settles the question. On the way back the finder must be gone,
  // and the product page must show XL.
  await shop.top.getByRole('radio', { name: 'XL', exact: true }).tap();
  await shop.top.getByRole('button', { name: 'Back' }).tap();
  await expect(sheet).toHaveCount(0);
  await expect(shop.top.getByRole('radio', { name: 'XL', exact: true })).toBeChecked();
});

test('a shopper who fits into no size is told to ask customer care', async ({ shop }) => {
  const { sheet, weight, height, tap, shape } = await openFinder(shop);
  await height.selectOption('5 Feet 9 inch (175 cm)');
  // At this weight no size fits. What follows depends on the piece: this one refers to customer
  // care, while the one made to measure offers a custom size.
  await weight.fill('190');
  await shape('Chest wider').tap();
  await tap('Find my Size');
  await expect(sheet).toContainText('contact our customer care');
  await tap('Close');
  await expect(sheet).toHaveCount(0);
});

test('a shopper who fits into no size can have the piece made to measure', async ({ shop }) => {
  const { top } = shop;
  const { sheet, weight, height, tap, shape } = await openFinder(shop, MADE_TO_MEASURE);
  await height.selectOption('5 Feet 9 inch (175 cm)');
  await weight.fill('190');
  await shape('Bust wider').tap();
  await tap('Find my Size');
  await expect(sheet).toContainText('Do you want to proceed with size "Custom Size"');
  await tap('Yes');
  // Going back from the measurements must return to the question in the sheet, where a second
  // "Yes" opens them again.
  await top.getByRole('button', { name: 'Back' }).tap();
  await tap('Yes');
  // Here the price is part of the name of the size, while on the product page the same size is
  // plain "3XL".
  await top.getByRole('radio', { name: '₹52,000 3XL', exact: true }).tap();
  // The checkbox and the text field share the name "Chest", so only the role tells them apart. The
  // measure is ticked first and then filled in.
  await top.getByRole('checkbox', { name: 'Chest' }).tap();
  await top.getByRole('textbox', { name: 'Chest' }).fill('58');
  await top.getByRole('button', { name: 'ADD TO BAG' }).tap();
  await expect(shop.toast).toHaveText('Added to your Bag');
  await expect(sheet).toHaveCount(0);
  await expect(top.getByRole('radio', { name: '3XL', exact: true })).toBeChecked();
});
