import { seededRandom, type Random } from '../../pictures/core/random';
import type { Range } from './categories';
import { shadeOf, shades, type Shade } from './colours';
import { designers } from './designers';
import { roundPrice } from './prices';
import type { Product } from './product';

/** What a person would write down about a piece; `completed` adds the rest. */
export type Draft = Pick<
  Product,
  'id' | 'name' | 'designer' | 'price' | 'off' | 'range' | 'shade' | 'celebrity'
> & { isNew: boolean };

const FIRST_ID = 101_003;
const COUNT = 1_500;
const NEWEST = 200;

/** The rest of the catalogue, oldest first. The same numbers always give the same pieces. */
export const madeUpProducts = (): Draft[] =>
  Array.from({ length: COUNT }, (_, place) => draft(place));

function draft(place: number): Draft {
  const random = seededRandom(`piece ${place}`);
  // Neighbours come from different houses, or one designer would fill the first page of what is new.
  const designer = designers[(place * 37) % designers.length]!;
  const { makes } = designer;
  const earlier = Math.floor(place / designers.length);
  const range = random.pick(makes[earlier % makes.length]!.ranges);
  // A designer uses every colour once before one comes again.
  const turn = Math.floor(earlier / makes.length) * 5 + designer.id;
  const isNew = place >= COUNT - NEWEST;
  return {
    id: FIRST_ID + place * 3,
    designer,
    range,
    ...look(range, shades[turn % shades.length]!, random),
    price: roundPrice(
      range.cheapest + (range.dearest - range.cheapest) * random.between(0, 1) ** 2,
    ),
    off: !isNew && random.chance(0.36) ? random.pick([10, 10, 15, 20, 20, 25, 30, 40, 50, 60]) : 0,
    isNew,
  };
}

const motifs = ['Lotus', 'Paisley', 'Jasmine', 'Marigold', 'Peacock', 'Moonlit', 'Trellis', 'Fern'];

/** Brass is always golden, so its name says no colour. */
function look({ noun, works, kind }: Range, shade: Shade, random: Random) {
  const work = random.pick(works);
  if (noun.startsWith('Brass')) return { name: `${work} ${noun}`, shade: shadeOf('gold') };
  const isPatterned = kind.department.name !== 'Home Decor' && random.chance(0.4);
  const words = [shade.name, isPatterned && random.pick(motifs), work, noun];
  return { name: words.filter(Boolean).join(' '), shade };
}
