/*
 * Renders the confirmation page from one sample order and checks what it shows, what it clears and
 * where a tap leads. The sample has a gift card, a normal item with two different names, and the
 * service that the page must leave out.
 */
import { cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { prefs } from '@/core/state/preferences';
import { OrderConfModel } from '@/shop/checkout/order_conf_model';
import { setupLocator } from '@/app/setup_locator';
import { drawOnPage } from '@/test_page';
import OrderConfirmation from './order_confirmation';

const model = OrderConfModel.fromJson({
  message: 'Success',
  data: {
    order_id: 1207,
    order_status: 'Placed',
    is_gift_order: 1,
    gift_card_items: [{ giftAmount: 500 }],
    items: [
      { id: 7, name: 'In the bag', product_name: 'Paid online', product_url: '/products/7' },
      { id: 330575, name: 'Assisted shopping', product_name: 'Assisted shopping' },
    ],
  },
});

beforeEach(setupLocator);
// Without this the page of an earlier case would stay in the document, and `queryByText` throws
// when it finds a text twice.
afterEach(cleanup);

/**
 * A string has to match an element's whole text, a pattern only a part of it.
 */
const isShown = (text: RegExp | string) => screen.queryByText(text) !== null;

// The item's name tells which list was drawn: `product_name` for an online payment, `name`
// otherwise.
test.each([
  [{ isOnline: true, isCod: false }, 'Paid online', true],
  [{ isOnline: false, isCod: false }, 'In the bag', true],
  [{ isOnline: false, isCod: true }, 'In the bag', false],
])('an order placed with %j shows "%s"', (flags, item, hasMailNote) => {
  drawOnPage(<OrderConfirmation model={model} {...flags} />);
  expect(isShown(/1207/)).toBe(true);
  expect(isShown(item)).toBe(true);
  expect(isShown('Assisted shopping')).toBe(false);
  expect(isShown(/GIFT CARD/)).toBe(true);
  expect(isShown(/confirmation mail/)).toBe(hasMailNote);
  expect(isShown(/customer care executive/)).toBe(flags.isCod);
});

test('placing an order forgets the typed measurements, and tapping an item opens its product', () => {
  for (const key of ['custom_size_7_3', 'my_custom_size_1', 'custom_sizes']) prefs().set(key, 'x');
  const { opened } = drawOnPage(<OrderConfirmation model={model} isOnline isCod={false} />);
  // The first two keys are gone, while "custom_sizes" has to survive although it looks much like
  // them.
  expect(prefs().keys.filter((key) => key.includes('custom'))).toEqual(['custom_sizes']);
  fireEvent.click(screen.getByText('Paid online'));
  expect(opened()).toMatchObject({ name: '/PDPPage', url: '/products/7' });
});
