const plain = (question: string, answer: string) => ({ question, answer, additional_info: '' });

/** What a shopper may want to know before she gives a card away. */
export const giftCardHelp = {
  terms_and_conditions: [
    'A gift card is good for twelve months from the day on which it is sent.',
    'It is added to the credit of one account, which pays for any order.',
    'It can’t be exchanged for cash, nor replaced once its PIN has been used.',
    'Coupons and other offers don’t lower its price.',
    'An order that holds a gift card can’t be paid on delivery.',
    'What is left of it stays in the credit of the account until the card expires.',
  ],
  faqs: [
    plain('When does the card arrive?', 'By e-mail, within an hour of your payment.'),
    {
      question: 'How is it used?',
      answer: [
        'Open the wallet, or the payment page of an order.',
        'Enter the sixteen digits of the card and its PIN.',
        'The amount now is part of your credit and pays for this order or a later one.',
      ],
      additional_info: 'steps',
    },
    plain(
      'Can I give it in another currency?',
      'Yes. You pay in yours, and the card is worth what you have chosen.',
    ),
    plain(
      'The e-mail has not arrived. What now?',
      'Ask your recipient to look among unwanted mail. You can also have it sent again: open the order and tap the gift card.',
    ),
    plain(
      'Can I change what I have written?',
      'As long as the card lies in your bag. Once it is paid for, it is on its way.',
    ),
  ],
};
