import { products } from '../data/catalogue/all_products';
import { isInStock, type Product } from '../data/catalogue/product';
import { toOklab } from '../pictures/core/colour';
import { palettes, paletteOf } from '../pictures/palettes';
import { detect, distance, type Box, type Detected } from './objects';
import type { Sight } from './sight';

type Palette = (typeof palettes)[number];

/** Cloth as it is seen: in the light, in the shade, and in between. */
const shades = palettes.flatMap((palette) => {
  const { main, shade, light } = paletteOf(palette).main;
  return [main, shade, light].map((colour) => [palette, toOklab(colour)] as const);
});

/** The kinds of products that count as alike, by the names of their pictures. */
const alike: Record<Detected['type'], readonly string[]> = {
  dress: ['gown', 'dress', 'anarkali', 'saree'],
  top: ['blouse', 'jacket', 'kurta-set'],
  skirt: ['lehenga', 'sharara'],
  bag: ['clutch'],
};

const COLOUR = 3;

/** Everything in stock, what looks most like the thing in the box first. */
export function lookalikes(sight: Sight, box?: Box): Product[] {
  const things = detect(sight);
  const sought = things.find((thing) => String(thing.box) === String(box)) ?? things[0];
  if (!sought) return [];
  const shares = sharesOfPalettes(sight, sought);
  const likeness = ({ shade, range, popularity }: Product) =>
    COLOUR * (shares.get(shade.palette) ?? 0) +
    Number(alike[sought.type].includes(range.kind.picture)) +
    popularity / 10;
  return products()
    .filter(isInStock)
    .map((product) => [likeness(product), product] as const)
    .toSorted(([one], [other]) => other - one)
    .map(([, product]) => product);
}

/** How much of a thing has which colour. */
function sharesOfPalettes({ colours }: Sight, { thing }: Detected): Map<Palette, number> {
  const shares = new Map<Palette, number>();
  for (const at of thing) {
    const likeness = ([, shade]: (typeof shades)[number]) => distance(colours[at]!, shade);
    const [[palette]] = shades.toSorted((one, other) => likeness(one) - likeness(other)) as [
      (typeof shades)[number],
    ];
    shares.set(palette, (shares.get(palette) ?? 0) + 1 / thing.length);
  }
  return shares;
}
