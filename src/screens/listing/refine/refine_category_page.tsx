/*
 * Lets the shopper walk down the category tree and tick values at its lowest level. The provider
 * holds the ticks and the search text, while this page only remembers which tab and which entry of
 * the left column are open. The search narrows the left column and the values, but not the tabs.
 */
import { useCallback, useMemo, useState } from 'react';
import type { RefineModel } from '@/shop/listing/refine_model';
import { useModel } from '@/core/state/use_model';
import { hasName, replacedBy } from './refine_groups';
import {
  RefineColumns,
  RefineSubCatTileWidget,
  RefineTabs,
  RefineTabtileWidget,
} from './values/refine_columns';
import { RefineValues } from './values/refine_values';
import { RefineGroupPage, type RefineGroupProps } from './refine_group_page';

const NAME = 'Categories';

/** The categories in three levels: tabs, a list for the selected tab, and the values to tick. */
export default function RefineCategoryPage(props: RefineGroupProps) {
  const refine = useModel(props.refine);
  // Names are kept instead of the objects, so the choice is looked up again in each new list of
  // groups. A name that is no longer found falls back to the first entry.
  const [selected, select] = useState<{ main?: string; sub?: string }>({});
  const text = refine.searchText(NAME);
  const mains = refine.group(NAME)?.list ?? [];
  const main = mains.find(({ name }) => name === selected.main) ?? mains[0];
  // An entry stays if its own name or one below it matches, so a match deeper down can still be
  // reached.
  const subs = (main?.list ?? []).filter((sub) => hasName(sub, text));
  const sub = subs.find(({ name }) => name === selected.sub) ?? subs[0];
  const entries = useMemo(() => {
    const all = sub?.list ?? [];
    // The name is passed without its list, to test the entry alone. If it matches itself, all its
    // values are shown; otherwise only the matching ones are.
    const isFound = sub && hasName({ name: sub.name }, text);
    return isFound ? all : all.filter((entry) => hasName(entry, text));
  }, [sub, text]);
  // Values are only listed when there is a sub, which in turn needs a main, so both exist by the
  // time a value is toggled.
  const toggle = useCallback(
    (entry: RefineModel) => refine.toggle(NAME, entry, replacedBy(entry, sub!, main!)),
    [refine, sub, main],
  );

  const tile = (value: RefineModel, onTap: () => void) => ({
    key: value.name,
    label: value.name,
    isSelected: value === main || value === sub,
    count: refine.ticksBelow(NAME, value),
    onTap,
  });
  return (
    <RefineGroupPage {...props} name={NAME}>
      <RefineTabs>
        {mains.map((value) => {
          // Leaving out the sub opens the first one of the new tab.
          const { key, ...rest } = tile(value, () => select({ main: value.name }));
          return <RefineTabtileWidget key={key} {...rest} />;
        })}
      </RefineTabs>
      <RefineColumns
        left={subs.map((value) => {
          // The main is stored too, as the open tab may be just the fallback.
          const { key, ...rest } = tile(value, () => select({ main: main?.name, sub: value.name }));
          return <RefineSubCatTileWidget key={key} {...rest} />;
        })}
      >
        <RefineValues
          key={`${main?.name} ${sub?.name}`}
          refine={refine}
          name={NAME}
          values={entries}
          onChange={toggle}
        />
      </RefineColumns>
    </RefineGroupPage>
  );
}
