/*
 * Turns a table of designers into objects that point at the kinds they make. The paths in the
 * table are looked up through kindAt while this module loads, so the categories have to be built
 * by then, which the import sees to. After that the list serves two helpers: one finds a designer
 * by id, the other writes the path of a designer's page.
 */
import { kindAt, type Kind } from './categories';
import { slug } from './slug';

/**
 * A design house with the kinds it works in, as the rest of the catalogue sees it once the row's
 * text has been resolved.
 */
export interface Designer {
  /**
   * Written by hand in the table, unlike the ids of categories, so rows can change places without
   * changing it. It is also the last part of the designer's path.
   */
  id: number;
  /**
   * Shown to shoppers and also turned into a part of the path, so a new name changes the address
   * of the page while the id at its end stays.
   */
  name: string;
  /** What the house is known for, in one line. */
  line: string;
  /**
   * These are the very objects from the list of kinds, not copies, so they lead on to department,
   * sizes and ranges and can be compared by identity.
   */
  makes: Kind[];
}

/**
 * The last field packs one or more kinds into a text, each as department and kind in the form
 * their paths have, with a single space between them.
 */
type Row = [id: number, name: string, line: string, makes: string];

/**
 * Ids have to be unique, because a search by id stops at the first match. Each path must be that
 * of a kind in the assortment; the compiler sees only a string and can't check it. A new house can
 * go anywhere in the list, as long as its id is not taken.
 */
const rows: Row[] = [
  [501, 'Ilaira', 'Lehengas that move before you do.', 'women/lehengas women/blouses'],
  [502, 'Noor Vasanth', 'Zardozi, and nothing that shouts.', 'women/lehengas men/sherwanis'],
  [503, 'Saanjh Atelier', 'Evening colour, cut by daylight.', 'women/gowns women/anarkalis'],
  [504, 'Rann Studio', 'Salt white. Mirror. Sun.', 'women/anarkalis women/kurta-sets'],
  [505, 'Devika Arul', 'The Kanjivaram, lightened.', 'women/sarees women/blouses'],
  [
    506,
    'Mirai & Moti',
    'Pearls for people who dance.',
    'jewellery/earrings jewellery/maang-tikkas',
  ],
  [507, 'Kavish Thane', 'Tailoring with a pulse.', 'men/sherwanis men/tuxedos'],
  [508, 'Zohra Linde', 'Chikankari without the nostalgia.', 'women/kurta-sets men/kurta-sets'],
  [509, 'House of Parijat', 'Banaras, by way of tomorrow.', 'women/sarees women/lehengas'],
  [
    510,
    'Vasant & Wren',
    'Block prints for long lunches.',
    'women/shararas women/dresses men/kurta-sets',
  ],
  [511, 'Oorja Sen', 'Drapes you step into.', 'women/gowns women/sarees'],
  [512, 'Tamasin Roy', 'One sleeve. Enough said.', 'women/gowns women/pantsuits'],
  [513, 'Neel Quarter', 'Indigo, in every weight.', 'men/nehru-jackets women/dresses'],
  [514, 'The Brass Lotus', 'Objects that hold the light.', 'home-decor/lamps home-decor/tableware'],
  [515, 'Chandni Vale', 'Uncut stones, cut straight.', 'jewellery/necklaces jewellery/bangles'],
  [516, 'Farah Holm', 'Velvet after dark.', 'women/lehengas men/sherwanis'],
  [517, 'Amaya Rook', 'Pleats with opinions.', 'women/gowns women/dresses'],
  [518, 'Kosh & Kin', 'Clothes for cousins.', 'kids/sets kids/girls kids/boys'],
  [519, 'Ishaan Varley', 'The quiet jacket.', 'men/nehru-jackets men/tuxedos'],
  [520, 'Suvarna Mill', 'Tissue silk by the mile.', 'women/sarees women/blouses'],
  [521, 'Little Paisley', 'Small cuffs, deep pockets.', 'kids/boys kids/girls'],
  [522, 'Meher Antoine', 'Late, and in pearls.', 'jewellery/earrings jewellery/necklaces'],
  [523, 'Sunehri House', 'Gold thread, counted twice.', 'women/lehengas women/anarkalis'],
  [524, 'Jamun Street', 'Colour that stains the memory.', 'women/kurta-sets women/shararas'],
  [525, 'Rooh Calder', 'Trousers for giving speeches.', 'women/pantsuits women/dresses'],
  [526, 'The Diya Company', 'Light, delivered.', 'home-decor/candles home-decor/lamps'],
  [527, 'Veda Marlowe', 'Organza, well behaved.', 'women/sarees women/gowns'],
  [528, 'Bagh & Daughters', 'Gardens you can wear.', 'women/lehengas women/kurta-sets'],
  [529, 'Mohan Sorel', 'Shoulders, politely.', 'men/sherwanis men/kurta-sets'],
  [530, 'Petal Arcade', 'Flowers that never wilt.', 'women/anarkalis accessories/clutches'],
  [531, 'Juna Kassar', 'They will look down first.', 'accessories/juttis'],
  [532, 'Potli & Pearl', 'Room for one secret.', 'accessories/clutches'],
  [533, 'Gulaab Line', 'Pink is a neutral.', 'women/lehengas women/shararas'],
  [534, 'Sitar Lane', 'Cotton with a chorus.', 'women/kurta-sets women/dresses'],
  [535, 'Ojasvi Blum', 'Blouses first, sarees second.', 'women/sarees women/blouses'],
  [536, 'Haveli Linen', 'Ironed or not.', 'home-decor/tableware home-decor/cushions'],
  [537, 'Karan Ostrow', 'Black tie, loosened.', 'men/tuxedos men/nehru-jackets'],
  [538, 'Rekha Thorne', 'Sharp where it matters.', 'women/pantsuits women/gowns'],
  [539, 'Mayura Finch', 'A peacock, minus the noise.', 'women/shararas women/anarkalis'],
  [540, 'Lac & Line', 'Bangles that answer back.', 'jewellery/bangles jewellery/rings'],
  [541, 'Aangan Home', 'The courtyard, indoors.', 'home-decor/cushions home-decor/lamps'],
  [542, 'Tara Whitlock', 'Sequins before sunset.', 'women/gowns women/lehengas'],
  [543, 'Loom & Ledger', 'Woven this week.', 'women/sarees men/kurta-sets'],
  [544, 'Nandita Fenn', 'Every skirt has pockets.', 'women/lehengas kids/sets'],
  [545, 'Sui Studio', 'One needle, many hours.', 'women/kurta-sets accessories/juttis'],
  [546, 'Zaria Moon', 'Stones that keep still.', 'jewellery/rings jewellery/earrings'],
  [547, 'Chowk Tailors', 'Measured in the market.', 'men/kurta-sets accessories/juttis'],
  [548, 'Mitti & Clay', 'Thrown, turned, used daily.', 'home-decor/tableware home-decor/candles'],
  [549, 'Alaya Prue', 'Linen for hot trains.', 'women/dresses women/kurta-sets'],
  [550, 'Dilshad Verne', 'For calm grooms.', 'men/sherwanis accessories/juttis'],
  [551, 'Ketaki Row', 'Six yards, no pins.', 'women/sarees women/blouses'],
  [552, 'Gota Republic', 'The trim came first.', 'women/shararas women/kurta-sets'],
  [553, 'Polka & Polki', 'Serious stones, light hearts.', 'jewellery/necklaces jewellery/earrings'],
  [554, 'Nivara Kole', 'Everything turns.', 'women/anarkalis women/gowns'],
  [555, 'Sanjeev Ardal', 'Lapels to lean on.', 'men/tuxedos men/sherwanis'],
  [556, 'Dholak Nine', 'Cut to the beat.', 'women/lehengas women/shararas'],
  [557, 'Mogra Lane', 'Jasmine and jam.', 'kids/girls women/dresses'],
  [558, 'The Dye Yard', 'Coloured on the roof.', 'women/sarees women/kurta-sets'],
  [559, 'Ember & Ivory', 'Smells like guests.', 'home-decor/candles home-decor/cushions'],
  [560, 'Sona Merrin', 'Gold for foreheads.', 'jewellery/maang-tikkas accessories/clutches'],
];

/**
 * For Ilaira, "women/lehengas women/blouses" splits into two paths, which kindAt completes to
 * /collection/women/lehengas and /collection/women/blouses and resolves to the kinds with ids 11
 * and 19. The order in the text is kept.
 */
export const designers: Designer[] = rows.map(([id, name, line, makes]) => ({
  id,
  name,
  line,
  makes: makes.split(' ').map(kindAt),
}));

/**
 * Expects an id from the table: the assertion hides from the compiler that an unknown one gives
 * undefined, so an id from outside needs a check first.
 */
export const designerOf = (id: number): Designer => designers.find((entry) => entry.id === id)!;

/**
 * Needs no more than an id and a name, so it also takes an object that isn't a full designer. Noor
 * Vasanth gives /designers/noor-vasanth/502.
 */
export const designerPath = ({ id, name }: Pick<Designer, 'id' | 'name'>): string =>
  `/designers/${slug(name)}/${id}`;
