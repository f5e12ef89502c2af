/*
 * Checks what a product line shows and which buttons it offers, for bag lines, free gifts and
 * lines of a placed order. A table of cases draws ProductItem with different props and compares
 * its whole text; a separate test covers the tap on the name.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupLocator } from '@/app/setup_locator';
import { ExtraItemPayModel } from '@/shop/checkout/extra_item_pay_model';
import { ModelList } from '@/shop/product/model_list';
import { drawOnPage } from '@/test_page';
import { ProductItem } from './product_item';

// Runs before each test, ahead of any drawing; cleanup then takes the drawn page away, so
// getByRole finds a single article.
beforeEach(setupLocator);
afterEach(cleanup);

/**
 * The base in the shop's JSON form; the cases override single fields of it.
 */
const lehenga = {
  id: 7,
  size_id: 3,
  name: 'Lehenga',
  designer_name: 'Asha',
  size_name: 'M',
  display_mrp: '39,999',
  display_you_pay: '27,999',
  discount_percentage: 30,
  estimated_delivery: '17 Aug',
};
const bagLine = (more: object = {}) => ModelList.fromJson({ ...lehenga, ...more }, true);
/**
 * A line of an order is of the other class and has its own field names for name and status. It
 * carries no prices here.
 */
const ordered = ExtraItemPayModel.fromJson({
  product_name: 'Gown',
  designer_name: 'Asha',
  size_name: 'L',
  estimated_delivery: '2 Sep',
  item_status: 'Confirmed',
});
/**
 * The key joins id 7 and size_id 3, so the coupon fits the base line; the case with size_id 4 gets
 * no coupon text. The code is in lower case to show that the line puts it in capitals.
 */
const coupon = { code: 'save10', discountedItems: { '7_3': 100 } } as never;
/**
 * Both are passed together, since a line with only one of them offers no Remove button.
 */
const actions = { removeFromBagCall: vi.fn(), moveToWishlistCall: vi.fn() };

type Options = Partial<ComponentProps<typeof ProductItem>>;

// Each row holds the expected text, the number of Remove buttons and the props. The text runs
// together without spaces because textContent joins neighbouring elements as they are.
test.each<[string, number, Options]>([
  ['AshaLehengaSize : M₹27,999₹39,999(30% OFF)Ships by 17 Aug', 1, actions],
  ['AshaLehengaSize : M₹39,999Ships by 17 Aug', 0, { line: bagLine({ discount_percentage: 0 }) }],
  ['AshaLehengaSize : M', 0, { line: bagLine({ display_you_pay: {}, estimated_delivery: {} }) }],
  [
    'AshaLehengaSize : M₹27,999₹39,999(30% OFF)Coupon Applied : SAVE10Ships by 17 Aug',
    1,
    { ...actions, coupon },
  ],
  [
    'AshaLehengaSize : L₹27,999₹39,999(30% OFF)This item is excluded from all promotional offers.Ships by 17 Aug',
    0,
    { coupon, line: bagLine({ size_id: 4, size_name: 'L', promo_excluded: true }) },
  ],
  [
    'AshaLehengaSize : M₹0₹39,999(100% OFF)Ships by 17 AugFREE GIFT',
    0,
    {
      ...actions,
      line: bagLine({ is_free_gift: 1, display_you_pay: 0, discount_percentage: 100 }),
    },
  ],
  [
    'AshaLehengaSize : MCustomize : Edit Details₹27,999₹39,999(30% OFF)Ships by 17 Aug',
    0,
    { showCustomization: true, line: bagLine({ customizable: true, customized: true }) },
  ],
  ['AshaLehengaSize : M₹27,999₹39,999(30% OFF)When?', 0, { ...actions, children: 'When?' }],
  ['AshaLehengaSize : MShips by 17 Aug', 0, { ...actions, coupon, thankyouPage: true }],
  ['AshaGownSize : LShips by 2 SepConfirmed', 0, { line: ordered, thankyouPage: true }],
])('a line shows "%s" and offers %i ways to take it out of the bag', (text, waysOut, options) => {
  // The options are spread last, so a case that brings its own line replaces the default one.
  drawOnPage(<ProductItem currencySign="₹" line={bagLine()} {...options} />);
  expect(screen.getByRole('article').textContent).toBe(text);
  // The query form returns an empty list where getAllByRole would throw, which the cases with 0
  // buttons need.
  expect(screen.queryAllByRole('button', { name: 'Remove' })).toHaveLength(waysOut);
});

test('a tap on the card opens the product', () => {
  const open = vi.fn();
  drawOnPage(<ProductItem currencySign="₹" line={bagLine()} onImageTap={open} />);
  // The name is a button only because onImageTap is passed; otherwise it is plain text and this
  // lookup would fail.
  fireEvent.click(screen.getByRole('button', { name: 'Lehenga' }));
  expect(open).toHaveBeenCalledOnce();
});
