export interface Designer {
  id: number;
  name: string;
  /** What the house is known for, in one line. */
  line: string;
}

const rows: [id: number, name: string, line: string][] = [
  [501, 'Ilaira', 'Lehengas that move before you do.'],
  [502, 'Noor Vasanth', 'Zardozi, and nothing that shouts.'],
  [503, 'Saanjh Atelier', 'Evening colour, cut by daylight.'],
  [504, 'Rann Studio', 'Salt white. Mirror. Sun.'],
  [505, 'Devika Arul', 'The Kanjivaram, lightened.'],
  [506, 'Mirai & Moti', 'Pearls for people who dance.'],
  [507, 'Kavish Thane', 'Tailoring with a pulse.'],
  [508, 'Zohra Linde', 'Chikankari without the nostalgia.'],
  [509, 'House of Parijat', 'Banaras, by way of tomorrow.'],
  [510, 'Vasant & Wren', 'Block prints for long lunches.'],
  [511, 'Oorja Sen', 'Drapes you step into.'],
  [512, 'Tamasin Roy', 'One sleeve. Enough said.'],
  [513, 'Neel Quarter', 'Indigo, in every weight.'],
  [514, 'The Brass Lotus', 'Objects that hold the light.'],
  [515, 'Chandni Vale', 'Uncut stones, cut straight.'],
  [516, 'Farah Holm', 'Velvet after dark.'],
];

export const designers: Designer[] = rows.map(([id, name, line]) => ({ id, name, line }));

export const designerOf = (id: number): Designer => designers.find((entry) => entry.id === id)!;

export const designerPath = ({ id, name }: Designer): string => `/designers/${slug(name)}/${id}`;

export const slug = (text: string): string =>
  text
    .toLowerCase()
    .replaceAll('&', 'and')
    .replaceAll(/[^a-z0-9]+/g, '-')
    .replaceAll(/^-|-$/g, '');
