import type { RefineModel } from '@/shop/listing/refine_model';
import type { AlgoliaBodyClassInit, SelectionList } from '@/shop/listing/query_state';
import { groupNames, refineGroups, valuesOf, type GroupName } from './refine_groups';

export interface Tick {
  id: string;
  list: SelectionList;
  /** Undefined if neither the listing nor its address contains the name. */
  name?: string;
  colorCode?: string;
}

/** In rupees. */
export interface PriceRange {
  min: number;
  max: number;
}

/** All filters of a listing. A change makes a new object; an existing one is never modified. */
export type RefineChoice = Readonly<Record<GroupName, readonly Tick[]>> & { price?: PriceRange };

const choiceOfEach = (ticksOf: (name: GroupName) => readonly Tick[]): RefineChoice =>
  Object.fromEntries(groupNames.map((name) => [name, ticksOf(name)])) as Record<
    GroupName,
    readonly Tick[]
  >;

export const nothingChosen: RefineChoice = choiceOfEach(() => []);

export const isNothing = (choice: RefineChoice): boolean =>
  !choice.price && groupNames.every((name) => choice[name].length === 0);

/** Reads the filters that already apply from the listing's query. */
export function choiceOf(
  state: AlgoliaBodyClassInit,
  groups: readonly RefineModel[],
): RefineChoice {
  const { min, max } = state;
  const ticks = choiceOfEach((name) => {
    const known = valuesOf({ list: groups.filter((group) => group.name === name) });
    const found = refineGroups[name].lists.flatMap((list) =>
      (state[list] ?? []).map((token) => tickOf(token, list, known)),
    );
    return [...new Map(found.map((tick) => [tick.id, tick])).values()];
  });
  return min === undefined || max === undefined ? ticks : { ...ticks, price: { min, max } };
}

/** Lists whose values are stored without a name. */
const wholeValues = new Set<SelectionList>(['deliveryWeek', 'type']);

function tickOf(token: string, list: SelectionList, known: RefineModel[]): Tick {
  const [id = '', ownName] = token.split('|');
  const { name = ownName, colorCode } = known.find(({ selfId }) => selfId === id) ?? {};
  return { id, list, name, colorCode };
}

/** The name is stored with the id, to show the filter even when no product is left that has it. */
const tokenOf = ({ id, list, name }: Tick): string =>
  name === undefined || wholeValues.has(list) ? id : `${id}|${name}`;

/** The filters as part of a listing's query, in new arrays. */
export function queryOf(choice: RefineChoice): Partial<AlgoliaBodyClassInit> {
  const lists = groupNames.flatMap((name) =>
    refineGroups[name].lists.map((list) => [
      list,
      choice[name].filter((tick) => tick.list === list).map(tokenOf),
    ]),
  );
  const { min, max } = choice.price ?? {};
  return { ...Object.fromEntries(lists), min, max };
}
