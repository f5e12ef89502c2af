import type { Poster } from '../pictures/poster';

const sale: Poster = {
  name: 'saree-crimson-200',
  ratio: 2,
  words: { overline: 'The warehouse is too full', title: 'Clearance', action: 'UP TO 60% OFF' },
};

/** Posters by the fixed addresses that the app asks for. */
export const posters: Record<string, Poster> = {
  '/images/storeImages/mobile_storeBanner.jpeg': {
    name: 'store-wine-201',
    ratio: 16 / 9,
    words: { overline: 'Five cities, one address book', title: 'Come in', action: 'FIND A STORE' },
  },
  '/uploads/product/Web+-+Sale+Page-PLP+-+Warehouse+Sale.png': sale,
  '/uploads/posters/season-sale.jpg': {
    name: 'lehenga-saffron-202',
    ratio: 16 / 9,
    words: { overline: 'The season', title: 'Sale', action: 'UP TO 40% OFF' },
    hasCountdown: true,
  },
  '/uploads/posters/ready-to-ship.jpg': {
    name: 'anarkali-teal-203',
    ratio: 16 / 9,
    words: { overline: 'Party on Saturday?', title: 'Leaves today', action: 'READY TO SHIP' },
  },
  '/uploads/posters/made-to-measure.jpg': { name: 'fabric-blush-204', ratio: 355 / 137 },
  '/uploads/posters/gift-cards.jpg': { name: 'fabric-sage-205', ratio: 355 / 137 },
};

export const posterPath = (
  key: 'season-sale' | 'ready-to-ship' | 'made-to-measure' | 'gift-cards',
): string => `/uploads/posters/${key}.jpg`;
