import { palettes } from '../../pictures/palettes';
import { photo } from '../photo';
import type { Kind, Range } from './categories';
import type { Designer } from './designers';
import type { Edit } from './edits';
import type { Occasion } from './occasions';

/** Pictures for search results that are no products, such as categories and designers. */

const paletteOf = (id: number) => palettes[id % palettes.length]!;
const scene = (subject: string, id: number) => photo(`${subject}-${paletteOf(id)}-${id}`, 4 / 3);
const portrait = (id: number) => photo(`portrait-${paletteOf(id)}-${id}`, 1);

const festive = ['lehenga', 'anarkali', 'saree', 'gown', 'sharara'];

export const kindFace = ({ picture, id }: Kind): string => scene(picture, id);
export const rangeFace = ({ kind, id }: Range): string => scene(kind.picture, id);
export const editFace = ({ id }: Edit): string => scene(festive[id % festive.length]!, id);
export const occasionFace = ({ id }: Occasion): string => scene(festive[id % festive.length]!, id);
export const designerFace = ({ id }: Designer): string => portrait(id);
export const celebrityFace = (name: string): string => portrait(name.length);
