/** What a shopper may want to know before she gives a card away. */
export const giftCardHelp = {
  terms_and_conditions: [
    'A gift card is good for twelve months from the day on which it is sent.',
    'It is added to the credit of one account, which pays for any order.',
    'It can’t be exchanged for cash, nor replaced once its PIN has been used.',
  ],
  faqs: [
    {
      question: 'When does the card arrive?',
      answer: 'By e-mail, within an hour of your payment.',
      additional_info: '',
    },
    {
      question: 'How is it used?',
      answer: [
        'Open the wallet, or the payment page of an order.',
        'Enter the sixteen digits of the card and its PIN.',
        'The amount now is part of your credit and pays for this order or a later one.',
      ],
      additional_info: 'steps',
    },
  ],
};
