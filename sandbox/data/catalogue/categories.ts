import { assortment, type KindRow, type RangeRow } from './assortment';
import { occasionsOf, type Occasion } from './occasions';
import { sizeRuns, type Size } from './sizes';
import { slug } from './slug';

export interface Category {
  id: number;
  name: string;
  /** The listing that shows it. */
  path: string;
}

export interface Department extends Category {
  kinds: Kind[];
}

/** "Sarees": what all of them have in common. */
export interface Kind extends Category {
  department: Department;
  /** What the picture generator draws for it. */
  picture: string;
  sizes: readonly Size[];
  occasions: Occasion[];
  ranges: Range[];
}

/** "Silk Sarees": how one of them is made, named and priced. */
export interface Range extends Category {
  kind: Kind;
  /** What one of them is called. */
  noun: string;
  cheapest: number;
  dearest: number;
  works: string[];
}

/** Ids are unique over all three levels: women 1, sarees 12, silk sarees 121. */
export const departments: Department[] = assortment.map(([name, rows, id], index) => {
  const path = `/collection/${slug(name)}`;
  const department: Department = { id: id ?? index + 1, name, path, kinds: [] };
  department.kinds = rows.map((row, place) => kindOf(department, row, place + 1));
  return department;
});

function kindOf(department: Department, row: KindRow, place: number): Kind {
  const [name, picture, sizes, occasions, ranges] = row;
  const kind: Kind = {
    id: department.id * 10 + place,
    name,
    path: `${department.path}/${slug(name)}`,
    department,
    picture,
    sizes: sizeRuns[sizes],
    occasions: occasionsOf(occasions),
    ranges: [],
  };
  kind.ranges = ranges.map((range, index) => rangeOf(kind, range, index + 1));
  return kind;
}

function rangeOf(kind: Kind, row: RangeRow, place: number): Range {
  const [name, noun, cheapest, dearest, works] = row;
  return {
    id: kind.id * 10 + place,
    name,
    path: `${kind.path}/${slug(name)}`,
    kind,
    noun,
    cheapest: cheapest * 1000,
    dearest: dearest * 1000,
    works: works.split(', '),
  };
}

export const kinds: Kind[] = departments.flatMap((department) => department.kinds);

export const ranges: Range[] = kinds.flatMap((kind) => kind.ranges);

/** Finds a kind by the end of its path, such as "women/sarees". */
export const kindAt = (path: string): Kind =>
  kinds.find((kind) => kind.path === `/collection/${path}`)!;
