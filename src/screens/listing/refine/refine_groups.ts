import type { RefineModel } from '@/shop/listing/refine_model';
import type { SelectionList } from '@/shop/listing/address/algolia_body_class_init';

interface RefineGroup {
  /** Of its page. */
  title: string;
  /** What its ticks fill in the listing's query; of the categories the widest first. */
  lists: readonly [SelectionList, ...SelectionList[]];
  /** What events call its values. */
  field: string;
  /** The badge of a new tick stands behind the others. */
  isInOrder?: boolean;
}

/** The groups that are ticked, by the names that the index's answers give them. */
export const refineGroups = {
  Categories: {
    title: 'Categories',
    lists: ['maincatToken', 'subCatToken', 'subSubCatToken'],
    field: 'subSubCategoryTitle',
  },
  Designers: { title: 'Designer', lists: ['designerNames'], field: 'designerName' },
  Size: { title: 'Size', lists: ['sizeToken'], field: 'sizeTitle', isInOrder: true },
  Color: { title: 'Color', lists: ['colorName'], field: 'colorName', isInOrder: true },
  'Shipping Time': {
    title: 'Shipping Time',
    lists: ['deliveryWeek'],
    field: 'estimated_delivery_week',
  },
  Occasion: { title: 'Occasion', lists: ['shopByOccasion'], field: 'curates' },
  Type: { title: 'Type', lists: ['type'], field: 'type' },
} satisfies Record<string, RefineGroup>;

export type GroupName = keyof typeof refineGroups;
export const groupNames = Object.keys(refineGroups) as GroupName[];

export const isInOrder = (name: GroupName): boolean => 'isInOrder' in refineGroups[name];

/** The entries of the category tree that stand for everything below a category. */
const ALL_OF_MAIN = -1;
const ALL_OF_SUB = -2;

/** Where a value goes in the listing's query, and what events call it. */
export function placeOf(name: GroupName, { value }: RefineModel) {
  const { lists, field }: RefineGroup = refineGroups[name];
  if (name === 'Categories' && value === ALL_OF_MAIN) {
    return { list: lists[0], field: 'categoryTitle' };
  }
  if (name === 'Categories' && value === ALL_OF_SUB) {
    return { list: lists[1]!, field: 'subCategoryTitle' };
  }
  return { list: lists.at(-1)!, field };
}

/** The categories that a tick takes the place of: those above it, and below it. */
export function replacedBy(entry: RefineModel, sub: RefineModel, main: RefineModel): RefineModel[] {
  if (entry.value === ALL_OF_MAIN) return [];
  return entry.value === ALL_OF_SUB ? [main, ...(sub.list ?? [])] : [main, sub];
}

/** Every value of a group; what stands for all of a category comes before the category itself. */
export const valuesOf = ({ list = [] }: RefineModel): RefineModel[] =>
  list.flatMap((value) => [...valuesOf(value), value]);

/** Whether the value's name, or that of anything below it, holds the text. */
export const hasName = ({ name = '', list = [] }: RefineModel, text: string): boolean =>
  name.toLowerCase().includes(text.toLowerCase()) || list.some((value) => hasName(value, text));
