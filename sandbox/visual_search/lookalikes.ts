import { products } from '../data/catalogue';
import { isInStock, type Product } from '../data/catalogue/product';
import { toOklab } from '../pictures/core/colour';
import { palettes, paletteOf } from '../pictures/palettes';
import { detect, distance, type Box, type Detected } from './objects';
import type { Sight } from './sight';

type Palette = (typeof palettes)[number];

const shades = palettes.map((palette) => [palette, toOklab(paletteOf(palette).main.main)] as const);

/** What of the assortment is worn or carried like it, by the names of its pictures. */
const alike: Record<Detected['type'], readonly string[]> = {
  dress: ['gown', 'dress', 'anarkali', 'saree'],
  top: ['blouse', 'jacket', 'kurta-set'],
  skirt: ['lehenga', 'sharara'],
  bag: ['clutch'],
};

const COLOUR = 3;

/** Everything in stock, what looks most like the things in the box first. */
export function lookalikes(sight: Sight, box?: Box): Product[] {
  const things = detect(sight);
  const sought = things.find((thing) => String(thing.box) === String(box)) ?? things[0];
  if (!sought) return [];
  const shares = sharesOfPalettes(sight, box ?? sought.box);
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

/** How much of what lies in the box has which colour. */
function sharesOfPalettes(sight: Sight, [left, top, right, bottom]: Box): Map<Palette, number> {
  const { width, height, columns, colours } = sight;
  const scale = columns / width;
  const rows = colours.length / columns;
  // The middle: the corners of a box show what stands behind.
  const [column, end] = [left + (right - left) * 0.2, right - (right - left) * 0.2];
  const [row, last] = [top + (bottom - top) * 0.2, bottom - (bottom - top) * 0.1];
  const seen = colours.filter((_, at) => {
    const [x, y] = [(at % columns) / scale, (Math.floor(at / columns) / rows) * height];
    return x >= column && x <= end && y >= row && y <= last;
  });
  const shares = new Map<Palette, number>();
  for (const colour of seen) {
    const [nearest] = shades.toSorted(
      ([, one], [, other]) => distance(colour, one) - distance(colour, other),
    );
    const [palette] = nearest!;
    shares.set(palette, (shares.get(palette) ?? 0) + 1 / seen.length);
  }
  return shares;
}
