/** The colours that a piece can be dyed in, a page each. */
export const shadeCards = [1, 2, 3].map((page) => `/uploads/shade-cards/${page}.jpg`);
