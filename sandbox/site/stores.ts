/*
 * Turns the list of shops into the cards of the store page. The markup is built once, when the
 * module loads, so the list and card have to stand above storeList. sitePage then puts the
 * finished string into the page together with storeStyle.
 */
import { escaped } from './layout';

interface Store {
  city: string;
  name: string;
  address: string;
  hours: string;
  /**
   * Written with spaces for the reader; card takes them out for the link and keeps the plus sign.
   */
  phone: string;
  note: string;
}

const stores: Store[] = [
  {
    city: 'New Delhi',
    name: 'The Mehrauli House',
    address: '14 Kalka Das Marg, Mehrauli, New Delhi 110030',
    hours: 'Every day, 11 am to 8 pm',
    phone: '+91 11 4567 8901',
    note: 'Our first address. Three floors, one bridal salon, very good tea.',
  },
  {
    city: 'Mumbai',
    name: 'Kala Ghoda',
    address: '7 Ropewalk Lane, Kala Ghoda, Mumbai 400001',
    hours: 'Every day, 11 am to 9 pm',
    phone: '+91 22 4567 8902',
    note: 'Menswear upstairs. Bring a friend who tells the truth.',
  },
  {
    city: 'Hyderabad',
    name: 'Banjara Hills',
    address: '221 Road No. 10, Banjara Hills, Hyderabad 500034',
    hours: 'Every day, 11 am to 8 pm',
    phone: '+91 40 4567 8903',
    note: 'The jewellery room opens by appointment.',
  },
  {
    city: 'Bengaluru',
    name: 'Lavelle Road',
    address: '32 Lavelle Road, Bengaluru 560001',
    hours: 'Closed on Mondays, else 11 am to 8 pm',
    phone: '+91 80 4567 8904',
    note: 'Alterations while you wait, on most afternoons.',
  },
  {
    city: 'London',
    name: 'Marylebone',
    address: '58 Chiltern Yard, London W1U 7QX',
    hours: 'Tuesday to Sunday, 10 am to 6 pm',
    phone: '+44 20 7946 0905',
    note: 'Fittings for orders from the app. Book a day ahead.',
  },
];

const card = ({ city, name, address, hours, phone, note }: Store): string => `
  <article class="card store">
    <p class="city">${city}</p>
    <h2>${escaped(name)}</h2>
    <p>${escaped(note)}</p>
    <address>${escaped(address)}</address>
    <p class="hours">${hours}</p>
    <a class="call" href="tel:${phone.replaceAll(' ', '')}">${phone}</a>
  </article>`;

/**
 * Needs the wider main of the store page: 980 pixels less 40 of padding leave 940, and three
 * columns take 3 × 280 + 2 × 16 = 872. At the usual 720 only two would fit. The grid's gap
 * replaces the margin of a card, and the automatic margin pushes the phone link to the bottom, so
 * links line up along a row.
 */
export const storeStyle = `
  .stores { display: grid; gap: 16px; grid-template-columns: repeat(auto-fill, minmax(280px, 1fr)); }
  .store { margin: 0; display: flex; flex-direction: column; }
  .store p { margin-bottom: 10px; }
  .city { text-transform: uppercase; letter-spacing: 0.14em; font-size: 12px; color: var(--red); }
  address { font-style: normal; }
  .hours { color: var(--soft); font-size: 14px; }
  .call { margin-top: auto; min-height: 44px; display: inline-flex; align-items: center; }
`;

export const storeList = `<div class="stores">${stores.map(card).join('')}</div>`;
