import { containsText } from '@/core/utils/texts';
import { ALL_OF_MAIN, ALL_OF_SUB } from '@/shop/listing/index/category_tree';
import type { FacetGroup } from '@/shop/listing/index/facet_groups';
import type { RefineModel } from '@/shop/listing/refine_model';
import type { SelectionList } from '@/shop/listing/query_state';

export type GroupName = Exclude<FacetGroup, 'Price'>;

interface RefineGroup {
  /** The title of the group's page. */
  title: string;
  /** The lists of the query that hold the ticked values; for categories the widest first. */
  lists: readonly [SelectionList, ...SelectionList[]];
  /** The name of the group's values in events. */
  field: string;
  /** New badges are added at the end; in other groups, at the start. */
  isInOrder?: boolean;
}

/** The groups whose values can be ticked. */
export const refineGroups: Record<GroupName, RefineGroup> = {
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
};
export const groupNames = Object.keys(refineGroups) as GroupName[];

/** The list of the query that holds a value, and what events call the value and its kind. */
export function placeOf(name: GroupName, { value, name: label = '' }: RefineModel) {
  const { lists, field } = refineGroups[name];
  const category = label.replace(/^All /, '');
  if (name === 'Categories' && value === ALL_OF_MAIN) {
    return { list: lists[0], field: 'categoryTitle', fieldValue: category };
  }
  if (name === 'Categories' && value === ALL_OF_SUB) {
    return { list: lists[1]!, field: 'subCategoryTitle', fieldValue: category };
  }
  return { list: lists.at(-1)!, field, fieldValue: label };
}

/** Ticking a category unticks the wider ones that contain it, and the narrower ones in it. */
export function replacedBy(entry: RefineModel, sub: RefineModel, main: RefineModel): RefineModel[] {
  if (entry.value === ALL_OF_MAIN) return [];
  return entry.value === ALL_OF_SUB ? [main, ...(sub.list ?? [])] : [main, sub];
}

/** Every value of a group, at all levels. Values come before the category that contains them. */
export const valuesOf = ({ list = [] }: RefineModel): RefineModel[] =>
  list.flatMap((value) => [...valuesOf(value), value]);

/** Whether the name of the value, or of one below it, contains the text. */
export const hasName = ({ name = '', list = [] }: RefineModel, text: string): boolean =>
  containsText(name, text) || list.some((value) => hasName(value, text));
