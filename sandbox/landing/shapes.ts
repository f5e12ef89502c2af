/** Width to height of the pictures, as the blocks of the app show them. */
export const shapes = {
  banner: 666 / 595,
  tallBanner: 146 / 183,
  wide: 16 / 9,
  landscape: 210 / 160,
  portrait: 210 / 250,
  card: 207 / 259,
  tall: 163 / 257,
  strip: 192 / 230,
  half: 185 / 260,
  tile: 213 / 193,
  page: 35 / 46,
} as const;
