import { departments } from './catalogue/categories';
import { designerPath, designers } from './catalogue/designers';

interface Entry {
  id: number;
  name: string;
  /** Departments that she works for. */
  departments: number[];
}

const MADE_UP = 540;
const FIRST_ID = 2001;

const people =
  'Aarohi Advaya Alka Amrita Anvi Arjan Barkha Bela Bhavin Chandra Charu Damini Dhara Divit Eesha ' +
  'Ekta Firoza Gauri Gopal Hansika Harit Hema Indira Ira Ishika Jaya Jivika Kajri Kamala Keya Lata ' +
  'Lavanya Leher Madhavi Mahir Malti Mrinal Naina Nayan Nirvi Ojas Omkar Padma Parvin Prisha Rachit ' +
  'Ragini Reva Rohini Sachi Sagar Samaira Sarika Sejal Shanaya Shyamal Simran Sohan Sukanya Tanvi ' +
  'Tejal Toral Udita Uma Urvi Vani Vibha Vihaan Wafa Yamini Yash Yuvika Zoya Zubin';
const families =
  'Abrelle Brindove Calvanth Dorvane Elsmoor Farrowin Gilvane Harrowmere Ivendale Jorvath Kellorin ' +
  'Lorvane Marwindle Norrisane Ostervane Pellorin Quenvane Rovanth Silvermoor Tarrowin Umberlain ' +
  'Vandorelle Wrenfall Yarrowin Zellorin';
const things =
  'Almond Anklet Basil Bobbin Cardamom Clove Cotton Damask Dusk Ebony Fig Ginger Hibiscus Ikat ' +
  'Jasmine Kohl Linden Lotus Mango Marigold Neem Nutmeg Opal Paisley Poppy Rosewood Saffron Sandal ' +
  'Selvedge Spool Tamarind Teak Thimble Velvet Walnut Wool';
const numbers = '3 7 9 11 21 42 101';

const words = (text: string): string[] => text.split(' ');

/** In each round, a first name gets another surname than in the rounds before. */
function madeUpNames(): string[] {
  const surnames = words(families);
  const paired = (given: string, between: string, round = 0) =>
    words(given).map(
      (name, at) => `${name}${between}${surnames[(at * 7 + round * 4) % surnames.length]}`,
    );
  return [
    ...paired(numbers, ' Threads of '),
    ...surnames.map((family) => `House of ${family}`),
    ...[0, 1, 2, 3, 4].flatMap((round) => [
      ...paired(people, ' ', round),
      ...paired(things, ' & ', round),
    ]),
  ];
}

const isNumber = (name: string): boolean => /^\d/.test(name);

/** Hundreds of names; most of them have nothing in the shop at the moment. */
const everybody: readonly Entry[] = [
  ...designers.map(({ id, name, makes }) => ({
    id,
    name,
    departments: makes.map(({ department }) => department.id),
  })),
  ...madeUpNames()
    .slice(0, MADE_UP)
    .map((name, at) => ({
      id: FIRST_ID + at,
      name,
      departments: [departments[at % departments.length]!.id],
    })),
].toSorted(
  (one, other) =>
    Number(isNumber(one.name)) - Number(isNumber(other.name)) ||
    one.name.localeCompare(other.name, 'en', { numeric: true }),
);

const FEATURED_EVERY = 3;
const featured = new Set(
  designers.filter((_, at) => at % FEATURED_EVERY === 0).map(({ id }) => id),
);

export const isDesigner = (id: number): boolean => everybody.some((entry) => entry.id === id);

/** Designers under their first letters: all of them, or those of the departments asked for. */
export function directory(followed: readonly number[], asked: URLSearchParams) {
  const chosen = (asked.get('id') ?? '').split(',').filter(Boolean).map(Number);
  const found = everybody.filter(
    (entry) => chosen.length === 0 || entry.departments.some((id) => chosen.includes(id)),
  );
  return { list: byLetter(found, followed), filters: [departmentFilter(chosen)] };
}

export const featuredDesigners = (followed: readonly number[]) => ({
  list: byLetter(
    everybody.filter(({ id }) => featured.has(id)),
    followed,
  ),
});

export const followedDesigners = (followed: readonly number[]) => ({
  list: byLetter(
    everybody.filter(({ id }) => followed.includes(id)),
    followed,
  ),
});

function byLetter(entries: readonly Entry[], followed: readonly number[]) {
  const groups: Record<string, object[]> = {};
  for (const { id, name } of entries) {
    const group = (groups[isNumber(name) ? '0-9' : name[0]!] ??= []);
    group.push({ id, name, url: designerPath({ id, name }), following: followed.includes(id) });
  }
  return groups;
}

const departmentFilter = (chosen: readonly number[]) => ({
  name: 'Category',
  field: 'id',
  selection: 'multiple',
  list: departments.map(({ id, name }) => ({
    name,
    value: String(id),
    selected: chosen.includes(id),
  })),
});
