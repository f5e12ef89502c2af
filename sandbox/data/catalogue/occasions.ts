export interface Occasion {
  id: number;
  name: string;
}

const names = [
  'Wedding Wear',
  'Mehendi Wear',
  'Haldi Wear',
  'Sangeet Wear',
  'Cocktail Party Wear',
  'Reception Wear',
  'Bridesmaid Wear',
  'Festive Wear',
  'Day Wear',
];

export const occasions: Occasion[] = names.map((name, index) => ({ id: index + 1, name }));

/** Finds occasions by the first words of their names, such as "Wedding, Day". */
export const occasionsOf = (words: string): Occasion[] =>
  words
    .split(', ')
    .filter(Boolean)
    .map((word) => occasions.find(({ name }) => name.startsWith(word))!);
