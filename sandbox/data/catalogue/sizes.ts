export interface Size {
  id: number;
  name: string;
}

const run = (firstId: number, names: string): Size[] =>
  names.split(', ').map((name, index) => ({ id: firstId + index, name }));

/** The app sorts sizes into groups by these ids, and leaves out a size whose id it doesn't know. */
export const sizeRuns = {
  clothing: run(1, 'XS, S, M, L, XL, XXL, 3XL'),
  footwear: run(14, 'EU 35, EU 36, EU 37, EU 38, EU 39, EU 40, EU 41'),
  kids: run(24, '1-2 Y, 2-3 Y, 3-4 Y, 4-5 Y, 5-6 Y, 6-7 Y, 7-8 Y, 8-9 Y'),
  cushions: run(70, '12 x 12 in, 16 x 16 in, 20 x 20 in'),
  bangles: run(76, '2.4, 2.6, 2.8'),
  tableware: run(79, 'Set of 2, Set of 4, Set of 6'),
  height: run(86, '4 in, 8 in, 12 in'),
  bag: run(94, 'FREE SIZE'),
  jewellery: run(95, 'FREE SIZE'),
  rings: run(97, 'Ring 10, Ring 12, Ring 14, Ring 16, Ring 18'),
} as const;
