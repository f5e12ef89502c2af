import type { Product } from './catalogue/product';

/** What the shop takes off when a shopper names the code in her bag. */
export const offers = [
  { code: 'FIRST10', message: '10% off your first order', from: 0 },
  { code: 'FESTIVE5000', message: '₹5,000 off orders above ₹50,000', from: 50_000 },
  { code: 'HEIRLOOM', message: 'A silk potli with orders above ₹1,00,000', from: 100_000 },
];

/** Reduced pieces take no further offer. */
export const offersOn = ({ price, off }: Product) =>
  offers
    .filter(({ from }) => off === 0 && price >= from)
    .map(({ code, message }) => ({ code, message }));
