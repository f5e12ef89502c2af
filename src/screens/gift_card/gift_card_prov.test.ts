/*
 * Runs `GiftCardProv` against a faked backend, so that the requests, the toasts and the bag count
 * are checked together with the model. The cases follow a card from being added, through amounts
 * that are refused and an answer that is lost, to a change of a card in the bag and the loading of
 * currencies. Each answer has to be set before the call that uses it.
 */
import { expect, test } from 'vitest';
import { pricedBag } from '@/shop/bag/priced_bag';
import { BagCount } from '@/shop/shopper/bag_count';
import { testBackend } from '@/test_backend';
import { GiftCardProv } from './gift_card_prov';

const { sent, answer, toast } = testBackend();

/** The latest request to the shop. */
function asked() {
  const [url, request] = sent.mock.lastCall ?? [];
  const { pathname, search } = new URL(url as string);
  const body = request?.body ? JSON.parse(request.body as string) : undefined;
  return [request?.method, pathname + search, body];
}

/**
 * Fills in all but the message, so that only the amount differs between the tests.
 */
function written(amount: string): GiftCardProv {
  const gift = new GiftCardProv();
  gift.senderNameController.value = 'Asha';
  gift.recipientNameController.value = 'Meera';
  gift.recipientEmailController.value = 'meera@home.example';
  gift.amountController.value = amount;
  return gift;
}

/**
 * The bag as the shop returns it after a change. The three ids differ, so a mix-up of them would
 * show.
 */
const taken = { total_items: 3, cart_items: [{ id: 7, product_id: 8, size_id: 3 }] };

test('a new gift card is put into the bag, and counts there', async () => {
  answer(200, { message: 'success', data: taken });
  // The typed text is read as a number and written out again, so the space and the leading zero
  // are gone from the `giftAmount` that is sent.
  expect(await written(' 0500').addUpdatetoBagGiftCard()).toBe(true);
  expect(asked()).toEqual([
    'POST',
    '/korvex/cart/v1/gift-card',
    {
      senderName: 'Asha',
      recipientName: 'Meera',
      recipientsEmail: 'meera@home.example',
      giftAmount: '500',
      specialMessage: '',
      currency: 'INR',
    },
  ]);
  expect(await toast()).toBe('Gift card added successfully.');
  expect(BagCount.bagCount.value).toBe(3);
  // The look-up goes by `id` 7 and `size_id` 3, not by `product_id` 8.
  expect(BagCount.checkInBagProdSize(7, 3)).toBe(true);
});

// Each of these texts counts as 0, and the model stops at that before it sends anything.
test.each(['', '0', '-5', '10.5', '1,000', '1e3'])('no gift card is worth "%s"', async (amount) => {
  const gift = written(amount);
  expect([await gift.addUpdatetoBagGiftCard(), gift.selectedAmount]).toEqual([false, 0]);
  expect(sent).not.toHaveBeenCalled();
});

/**
 * The e-mail has a capital letter here but not in the written card, and the two must still count
 * as the same card.
 */
const inBag = {
  senderName: 'Asha',
  recipientName: 'Meera',
  recipientEmail: 'Meera@home.example',
  userSelectedAmount: 500,
  userSelectedCurrencyCode: 'INR',
};

test.each([
  ['has a new one like it', [{ ...inBag, giftCardId: 42 }], true],
  ['has only the one bought before', [], false],
  ['has got another one elsewhere', [{ ...inBag, giftCardId: 43, userSelectedAmount: 900 }], false],
])(
  'if the answer to a gift card is lost, and the bag %s, it was added: %s',
  async (_, others, isThere) => {
    // The first card goes through and gets id 41. The same card is then written again, so an equal
    // card with id 41 proves nothing; only one with another id, such as 42, shows that the second
    // was added.
    answer(200, { message: 'success', data: { ...taken, giftCardId: 41 } });
    await written('500').addUpdatetoBagGiftCard();
    const giftCard = [{ ...inBag, giftCardId: 41 }, ...others];
    pricedBag.ask = async () => ({
      data: { totalAmountPayable: '500', giftCard, freeGiftItems: [] },
    });
    // The shop fails this time, so the bag set up above has to settle whether the card is there.
    answer(503, '');
    expect(await written('500').addUpdatetoBagGiftCard()).toBe(isThere);
  },
);

test('a gift card in the bag is changed, unless the shop refuses', async () => {
  const card = {
    giftCardId: 41,
    userSelectedAmount: 50,
    userSelectedCurrency: '$',
    userSelectedCurrencyCode: 'USD',
  };
  const gift = new GiftCardProv({ card, page: 'Chcekout Page' });
  expect(gift.hasOldAmount).toBe(true);
  gift.amountController.value = '60';
  expect(gift.hasOldAmount).toBe(false);

  // A status of 202 with the message "Blocker" is a refusal, and the shopper reads the inner
  // message.
  answer(202, { message: 'Blocker', data: { message: 'Too much', code: 1609 } });
  expect(await gift.addUpdatetoBagGiftCard()).toBe(false);
  expect(await toast()).toBe('Too much');
  answer(200, { message: 'success', data: { ...taken, message: 'Changed' } });
  expect(await gift.addUpdatetoBagGiftCard()).toBe(true);
  expect(asked()).toMatchObject([
    'PUT',
    '/korvex/cart/v1/update-cart/0/0',
    { giftCardId: 41, giftAmount: '60', currency: 'USD' },
  ]);
  expect(await toast()).toBe('Changed');
});

test('if a currency can’t be loaded, the currencies on offer stay', async () => {
  const gift = new GiftCardProv();
  const currencyDatas = [{ currencyCode: 'INR', currencySymbol: '₹' }];
  answer(200, { message: 'success', data: { currencyDatas, min_limit: '1,000' } });
  await gift.getCurrencyCodesList();
  // Kept to compare by identity below: after the failure it must be the very same object, not an
  // equal copy.
  const offer = gift.currencyCodeModel.data;
  expect(offer?.currencyDatas).toEqual([{ name: 'INR', currencySymbol: '₹' }]);
  expect(gift.leastAmount).toBe('1,000');

  answer(503, { message: 'Closed' });
  await gift.setCurencyCode({ name: 'USD', currencySymbol: '$' });
  expect(asked()).toEqual(['GET', '/korvex/cart/v1/currency-code?currencyCode=USD', undefined]);
  expect(await toast()).toBe('Something Went Wrong. Please try after some time!');
  expect(gift.currencyCodeModel.data).toBe(offer);
  expect(gift.leastAmount, 'that of rupees says nothing of dollars').toBeUndefined();

  // The list of currencies can also come as a text, which is read into a real list.
  answer(200, { message: 'success', data: { currencyDatas: '[]', min_limit: '5' } });
  await gift.getCurrencyCodesList();
  expect(gift.currencyCodeModel.data).toEqual({ currencyDatas: [], minLimit: '5' });
});
