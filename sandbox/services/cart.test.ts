// @vitest-environment node
import { beforeEach, expect, it } from 'vitest';
import { ModelList } from '@/shop/product/model_list';
import { testShop, type Json } from '../test_shop';

const { bootstrap, call, signIn } = testShop();

/**
 * Starts anew as a guest's before each test. The gift card test replaces it when the guest signs
 * in.
 */
let trail = '';
beforeEach(async () => {
  ({ trail } = await bootstrap());
});

/** Gives the code of the answer, or how many things are in the bag when it has none. */
async function change(path: string, body: object, method?: 'PUT' | 'DELETE') {
  const { json } = await call(`/korvex/cart/v1${path}`, { trail, body, method });
  // Codes here have four digits, so a small number such as 2 is a count of things in the bag.
  return json.data.code ?? json.data.total_items;
}

const summary = () => call('/korvex/checkout/v1/summary', { trail, body: {} });
const lines = async () =>
  (await summary()).json.data.list.map((line: Json) => ModelList.fromJson(line, true));
const add = (id: number, size_id: number, more = {}) =>
  change('/cart', { products: { id, size_id, quantity: 1, ...more } });

it('keeps the event date of a piece when its size is changed', async () => {
  const chosen = (product_id: number, size_id: number, more = {}) => ({
    product_id,
    size_id,
    quantity: 1,
    parent_id: 0,
    customize: false,
    ...more,
  });
  // Two sizes of one piece are two lines, and the later one stands first in the bag.
  await add(100_708, 2);
  await add(100_708, 3);
  const dates = (...products: [size_id: number, date: string][]) =>
    change(
      '/event-date',
      { products: products.map(([size_id, date]) => ({ id: 100_708, size_id, date })) },
      'PUT',
    );
  // An empty date and a past one are both dropped, which leaves no date to keep.
  expect(await dates([2, ''], [3, '2020-01-01'])).toBe(1605);
  expect(await dates([2, '2090-02-14'])).toBe(1606);

  const customization = { measurement_known: true, parameters: { Bust: '36' } };
  const measured = chosen(100_708, 4, { customize: true, customization });
  // Size 3 is in the bag already, so size 2 can't become it and stays as it was.
  expect(await change('/update-cart/100708/2', chosen(100_708, 3), 'PUT')).toBe(1601);
  expect(await change('/update-cart/100708/2', measured, 'PUT')).toBe(1603);
  // The same request fails the second time, because the first turned size 2 into size 4 and the
  // path still names size 2.
  expect(await change('/update-cart/100708/2', measured, 'PUT')).toBe(1607);
  // The changed line keeps its place behind size 3 and the date that was given to size 2, although
  // the request for the change carried no date.
  expect(await lines()).toMatchObject([
    { sizeId: 3, eventDate: '', customized: false },
    { sizeId: 4, eventDate: '2090-02-14', customized: true, customization },
  ]);
});

it('adds a gift card to the bag, changes it and removes it', async () => {
  const card = {
    senderName: 'Asha',
    recipientName: 'Meera',
    recipientsEmail: 'meera@vemrastyle.example',
    giftAmount: '100',
    specialMessage: '',
    currency: 'USD',
  };
  const { json } = await call('/korvex/cart/v1/gift-card', { trail, body: card });
  const { giftCardId, total_items, cart_items, gift_card } = json.data;
  // 100 dollars are kept as 8,340 rupees, which is 83.4 for each, so the 50 dollars below come to
  // 4,170.
  expect([total_items, cart_items.length, gift_card[0].giftAmount]).toEqual([1, 1, 8_340]);

  const change50 = { ...card, giftAmount: '50', giftCardId };
  // The card is named by its id in the body, with zeros in the path for product and size. The
  // refused amount of 5 must leave the card untouched.
  expect(await change('/update-cart/0/0', { ...change50, giftAmount: '5' }, 'PUT')).toBe(1609);
  expect(await change('/update-cart/0/0', change50, 'PUT')).toBe(1608);
  expect((await summary()).json.data).toMatchObject({
    total_amount_payable: '4,170',
    gift_card: [{ giftCardId, voucherAmount: '$ 50', userSelectedAmount: 50 }],
  });

  // Signing in twice with the same guest doesn't double the card.
  await signIn(trail);
  trail = await signIn(trail);
  // This answer has no code, so the count is returned. The two left are the pieces in the
  // signed-in shopper's own bag; a second copy of the card under another id would make it three.
  expect(await change('/remove-cart', { giftCardId }, 'DELETE')).toBe(2);
});
