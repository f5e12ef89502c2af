/*
 * Builds the text pages of the shop's web site from plain data. The table contents leads from a
 * path to a record; sitePage looks the path up, turns the sections into headings or folding
 * questions, and gives the result to layout, with or without the site's frame. Titles, leads and
 * sections are written as plain text and escaped while the page is built. The extra markup and the
 * style go through unchanged. The page for lost visitors does not use the table.
 */
import { escaped, layout, navigation } from './layout';
import { storeList, storeStyle } from './stores';

/**
 * The first string is the heading and each further one becomes a paragraph of its own, so three
 * strings give one heading and two paragraphs.
 */
type Section = [heading: string, ...paragraphs: string[]];

/**
 * Write the title, the lead and the sections without tags or entities: they are escaped later, and
 * a tag would show up as text.
 */
interface Content {
  title: string;
  lead: string;
  sections?: Section[];
  /** Questions open one by one. */
  questions?: boolean;
  /**
   * Markup that follows the sections. It is not escaped on the way, so its maker has to do that.
   */
  extra?: string;
  style?: string;
}

/**
 * The rule of one code per order is told again under coupon-code-offers-tc, and a Bag has room for
 * a single coupon. Change them together.
 */
const terms: Content = {
  title: 'Terms & Conditions',
  lead: 'The rules of the house. Short, because we want you to read them.',
  sections: [
    [
      'Who you buy from',
      'Vemra Style sells every piece in its own name. The designer makes it; we answer for it.',
    ],
    [
      'Prices',
      'Prices include Indian taxes. Outside India you see them in your currency, and duties are worked out before you pay.',
      'If we print a wrong price by mistake, we tell you before we charge you.',
    ],
    [
      'Made to order',
      'Most pieces are cut after you order. The page of the piece says how many weeks that takes. You can cancel until cutting begins.',
    ],
    [
      'Offers',
      'One code per order. Codes do not work on gift cards or on pieces marked as excluded.',
    ],
    ['Your account', 'Keep your password to yourself. Tell us at once when somebody else has it.'],
    [
      'If we disagree',
      'Write to us first. If that does not help, the courts of New Delhi decide under Indian law.',
    ],
  ],
};

/**
 * Two paths in the table share this record, so an edit shows on both. The seven days stand in the
 * lead and in the first section.
 */
const returns: Content = {
  title: 'Returns & Exchanges',
  lead: 'Changed your mind? You have seven days.',
  sections: [
    [
      'What can come back',
      'Anything unworn, with its tags on, within 7 days of delivery.',
      'Made-to-measure pieces, jewellery with precious stones and sale pieces stay with you, unless something is wrong with them.',
    ],
    [
      'How it works',
      'Open the order in the app and choose Return. We collect the parcel from your door, check it within two days and write to you.',
    ],
    [
      'Where the money goes',
      'Back to the way you paid, in 5 to 7 working days, or into your Vemra wallet within the hour.',
    ],
    ['Wrong size?', 'Exchange it once for free. Or have it altered near you and send us the bill.'],
  ],
};

/**
 * The numbers hang together: ₹10,000 spent earns 1,000 points, which are worth ₹100 at checkout,
 * or one percent. The 10,000 points for bringing a friend are worth ₹1,000, as much as the friend
 * saves. A change to either rate shifts both.
 */
const loyalty: Content = {
  title: 'Loyalty and Referral T&C',
  lead: 'The more you dress up, the less you pay.',
  sections: [
    [
      'Earning',
      'You earn 1 point for every ₹10 you spend. Points arrive when the return window has closed.',
    ],
    [
      'Spending',
      'Ten points are worth one rupee at checkout. Use up to a fifth of the bag’s total in points.',
    ],
    [
      'Tiers',
      'Ivory from your first order, Gold from ₹2,00,000 in a year, Crimson from ₹5,00,000.',
    ],
    ['Keeping', 'Points last for twelve months. We remind you before they go.'],
    [
      'Bringing a friend',
      'Your friend gets ₹1,000 off a first order. You get 10,000 points once it has been delivered.',
    ],
  ],
};

/**
 * Also shared by two paths. The ninety countries are mentioned again in the FAQs.
 */
const about: Content = {
  title: 'About Vemra',
  lead: 'We began with one rail of sarees and a stubborn idea: the best hands in the country deserve the best address.',
  sections: [
    [
      'Four hundred designers',
      'Some have flagship stores. Some have one sewing machine and a gift. We visit them all.',
    ],
    ['No copies', 'Every piece comes from the studio of the person whose name is on the label.'],
    [
      'Everywhere',
      'We dress people in more than ninety countries. The parcels travel; the standards stay.',
    ],
  ],
};

/**
 * The keys are paths without the leading slash. A new key is all that a new page needs, because
 * sitePaths and hasSitePage both read this table. Records that are used twice are the same object
 * under two keys, not copies.
 */
const contents: Record<string, Content> = {
  'store-locator': {
    title: 'Vemra Stores',
    lead: 'Come in. Touch everything.',
    extra: storeList,
    style: `main { max-width: 980px; } ${storeStyle}`,
  },
  'terms-and-conditions': terms,
  'returns-exchanges': returns,
  'return-policy': returns,
  'loyalty-referral-tc': loyalty,
  'loyalty-terms': loyalty,
  'about-us': about,
  'about-vemra': about,
  'gift-card-tc': {
    title: 'Gift Card T&C',
    lead: 'They choose. You get the credit.',
    sections: [
      ['Value', 'From ₹1,000 to ₹5,00,000. The card arrives by e-mail within minutes.'],
      [
        'Using it',
        'Add the number and PIN to your wallet, or at checkout. What is left stays on the card.',
      ],
      ['Time', 'A card is good for twelve months. It cannot be exchanged for cash.'],
    ],
  },
  'coupon-code-offers-tc': {
    title: 'Coupon Code & Offers T&C',
    lead: 'Good things, briefly available.',
    sections: [
      ['One at a time', 'Each order takes one code. The better one, we hope.'],
      [
        'What it covers',
        'Some designers leave their pieces out of offers. Your bag says which ones.',
      ],
      ['Returns', 'Send back part of an order, and the discount is shared out over what you keep.'],
    ],
  },
  faqs: {
    title: 'FAQs',
    lead: 'You ask. We have been asked before.',
    questions: true,
    sections: [
      [
        'When will it arrive?',
        'Ready-to-ship pieces leave us within 24 hours. Made-to-order pieces take the weeks that their page says, plus 2 to 6 days on the road.',
      ],
      [
        'Can I change the sleeves?',
        'Usually. Look for “Customise” on the page of the piece, or ask a stylist on WhatsApp.',
      ],
      [
        'How do I find my size?',
        'Open the size guide on the product page. It asks for three measurements and gives one answer.',
      ],
      [
        'Do you ship outside India?',
        'To more than ninety countries. Choose yours in the menu and all prices follow.',
      ],
      ['Can I pay on delivery?', 'Yes, within India, for orders of up to ₹50,000.'],
      [
        'My event moved. What now?',
        'Tell us the new date. We speed things up or hold the parcel back.',
      ],
    ],
  },
  'shipping-delivery': {
    title: 'Shipping & Delivery',
    lead: 'From the designer’s table to your door.',
    sections: [
      [
        'In India',
        'Free from ₹5,000. Below that, ₹250. Metro cities in 2 to 3 days after dispatch, everywhere else in 3 to 6.',
      ],
      [
        'Abroad',
        '4 to 8 working days by express courier. Duties are paid at checkout, so nobody rings your bell for money.',
      ],
      ['The day that matters', 'Give us your event date in the bag. We plan backwards from it.'],
    ],
  },
  'payment-options': {
    title: 'Payment Options',
    lead: 'However you like.',
    sections: [
      ['In India', 'Cards, UPI, net banking, instalments, and cash on delivery up to ₹50,000.'],
      ['Abroad', 'All major cards, in your own currency.'],
      ['Wallet, points and gift cards', 'Use them together with any of the above.'],
    ],
  },
  'order-customization': {
    title: 'Order Customization',
    lead: 'Your size, your sleeve, your neckline.',
    sections: [
      [
        'Measure once',
        'Use the form on the product page, or let a stylist measure you on a video call.',
      ],
      [
        'What can change',
        'Length, sleeves, neckline, lining and often the colour. The designer has the last word on the border.',
      ],
      ['What it costs', 'Your size is free. Other changes are priced before you order.'],
    ],
  },
  'security-privacy': {
    title: 'Security & Privacy',
    lead: 'We know your size. We keep it to ourselves.',
    sections: [
      [
        'What we keep',
        'Your name, addresses, orders and measurements, for as long as you have an account.',
      ],
      ['What we never see', 'Your full card number. The bank’s page takes it, not ours.'],
      [
        'Who else sees it',
        'The courier sees your address. The designer sees your measurements, never your name.',
      ],
      [
        'Leaving',
        'Delete your account in the app. We forget everything that the tax office lets us forget.',
      ],
    ],
  },
  'purchase-order-policy': {
    title: 'Purchase Order Policy',
    lead: 'For companies, stylists and film sets.',
    sections: [
      ['Who can order', 'Registered businesses, after a short check that takes two days.'],
      [
        'Paying',
        'Half with the order, half before dispatch. Thirty days for partners of more than a year.',
      ],
    ],
  },
  magazine: {
    title: 'The Vemra Magazine',
    lead: 'Clothes, and the people who cannot leave them alone.',
    sections: [
      [
        'Nine ways to pleat',
        'A master draper on the fold that changes everything. It is the third one, and you have been doing it backwards.',
      ],
      [
        'Inside the karkhana',
        'Eleven people, one border, two hundred hours. And a radio that only plays one station.',
      ],
      [
        'The groom, unbuttoned',
        'What to wear when the ceremony is over and the good music starts.',
      ],
    ],
  },
};

/** Magazine stories share one page. */
const slugOf = (path: string): string => path.replace(/^magazine\/.+/, 'magazine');

/**
 * Holds the second names of shared pages too, but of the magazine only its front page, since the
 * stories have no keys.
 */
export const sitePaths = Object.keys(contents);

/**
 * Asks for own keys only; a plain lookup would also find what objects inherit, such as
 * "constructor". A path like "magazine/pleats" is cut to "magazine" first and so is found.
 */
export const hasSitePage = (path: string): boolean => Object.hasOwn(contents, slugOf(path));

/**
 * These paths do have the leading slash, as they serve as addresses. Without it, each has to be a
 * key of contents, or the link leads to no page of this table.
 */
const links: [label: string, path: string][] = [
  ['Stores', '/store-locator'],
  ['Returns', '/returns-exchanges'],
  ['FAQs', '/faqs'],
  ['About', '/about-us'],
];

/**
 * The slash is added because navigation compares whole paths: "faqs" becomes "/faqs" and marks
 * that link as current. A second name such as "about-vemra" matches no link, so none is marked
 * there.
 */
const headerOf = (current: string): string => `<header class="site">
  <a class="brand" href="/" aria-label="Vemra, to the shop">VEMRA</a>
  ${navigation(links, `/${current}`)}
</header>`;

const footer = '<footer>Vemra Style · Made by hand, sent with care</footer>';

/** A page of the shop's web site; inside the app it comes without the site's own frame. */
export function sitePage(path: string, insideApp: boolean): string | undefined {
  // Cutting the path twice does no harm: hasSitePage does it again, and "magazine" stays as it is.
  const slug = slugOf(path);
  // Leaves the answer for an unknown path to the caller. The lookup below relies on this check
  // when it takes the record for granted.
  if (!hasSitePage(slug)) return undefined;
  // The store page has no sections, so its body stays empty and the cards come from extra alone.
  const { title, lead, sections = [], questions, extra = '', style } = contents[slug]!;
  // One flag decides for the whole page; folding and open sections are not mixed.
  const body = sections.map(questions ? question : section).join('');
  return layout({
    title,
    style,
    main: `<h1>${escaped(title)}</h1><p class="lead">${escaped(lead)}</p>${body}${extra}`,
    header: insideApp ? '' : headerOf(slug),
    footer: insideApp ? '' : footer,
  });
}

/**
 * Joining with nothing matters, since an array put into a template would show commas between the
 * paragraphs.
 */
const texts = (paragraphs: string[]) =>
  paragraphs.map((text) => `<p>${escaped(text)}</p>`).join('');

const section = ([heading, ...paragraphs]: Section): string =>
  `<h2>${escaped(heading)}</h2>${texts(paragraphs)}`;

/**
 * The browser opens and closes these itself, so the page needs no script.
 */
const question = ([heading, ...paragraphs]: Section): string =>
  `<details><summary>${escaped(heading)}</summary>${texts(paragraphs)}</details>`;

/**
 * Comes without header and footer, which layout leaves empty. It is only the page: the status 404
 * is set by the route that sends it.
 */
export const lostPage = (): string =>
  layout({
    title: 'Not here',
    main: '<h1>Not here</h1><p class="lead">This page has moved on. The shop has not.</p>',
  });
