/** Width to height of the pictures, as the blocks of the app show them. */
export const shapes = {
  banner: 666 / 595,
  tallBanner: 146 / 183,
  wide: 16 / 9,
  low: 666 / 439,
  card: 207 / 259,
  tall: 163 / 257,
  portrait: 210 / 250,
  tile: 213 / 193,
  page: 35 / 46,
} as const;
