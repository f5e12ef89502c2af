const topics: [topic: string, questions: [question: string, answer: string][]][] = [
  [
    'Track my order',
    [
      [
        'Where is my order?',
        'Open the order in “Your Orders”. It shows each step, and once it has shipped also the courier and the number of the parcel.',
      ],
      [
        'Why does it take some weeks?',
        'Most pieces are made for you after you have ordered them. The expected date stands in your order.',
      ],
      [
        'Can I change the address?',
        'As long as the order hasn’t shipped. Please write to us with the number of the order and the new address.',
      ],
    ],
  ],
  [
    'Cancel an order',
    [
      [
        'How do I cancel?',
        'Open the piece in “Your Orders” and choose “Cancel Order”. Each piece of an order is cancelled on its own.',
      ],
      [
        'When do I get my money back?',
        'In your Vemra wallet at once. The way you have paid takes 5 to 7 days.',
      ],
    ],
  ],
  [
    'Returns and exchanges',
    [
      [
        'How long do I have?',
        'Seven days from the delivery. The piece must be unworn, with all its tags.',
      ],
      ['Who collects it?', 'Our courier. He calls you before he comes.'],
    ],
  ],
  [
    'Payments and refunds',
    [
      [
        'I have paid, but there is no order.',
        'Your bank returns the amount within 7 days. If it doesn’t, send us the number of the payment.',
      ],
    ],
  ],
  ['Something else', []],
];

/** What shoppers ask about their orders. */
export const orderHelp = topics.map(([activity, questions], position) => ({
  activity,
  position,
  q_a: questions.map(([question, answer]) => ({ question, answer, additional_info: '' })),
}));
