import type { Product } from './catalogue/product';

export interface Offer {
  code: string;
  message: string;
  /** Rupees that the pieces which take offers must cost together. */
  from: number;
  /** What the offer takes off: per cent of each piece, or rupees off all of them together. */
  percent?: number;
  rupees?: number;
}

/** What the shop takes off when a shopper names the code. */
export const offers: readonly Offer[] = [
  { code: 'SAVE10', message: '10% off all that is not reduced', from: 0, percent: 10 },
  {
    code: 'FESTIVE5000',
    message: '₹5,000 off orders above ₹50,000',
    from: 50_000,
    rupees: 5_000,
  },
  {
    code: 'HEIRLOOM',
    message: '₹20,000 off orders above ₹3,00,000',
    from: 300_000,
    rupees: 20_000,
  },
];

export const offerOf = (code: string): Offer | undefined =>
  offers.find((offer) => offer.code === code);

/** Reduced pieces take no further offer. */
export const takesOffers = ({ off }: Product): boolean => off === 0;

export const offersOn = (product: Product) =>
  offers
    .filter(({ from }) => takesOffers(product) && product.price >= from)
    .map(({ code, message }) => ({ code, message }));
