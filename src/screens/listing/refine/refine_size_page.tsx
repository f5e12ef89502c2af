/*
 * Lists the kinds of sizes at the left and the sizes of the selected kind at the right. The search
 * text narrows the kinds, not the sizes, and ticks go to the provider, which notifies the page to
 * draw them.
 */
import { useCallback, useState } from 'react';
import type { RefineModel } from '@/shop/listing/refine_model';
import { useModel } from '@/core/state/use_model';
import { hasName } from './refine_groups';
import { RefineColumns, RefineSubCatTileWidget } from './values/refine_columns';
import { RefineValues } from './values/refine_values';
import { RefineGroupPage, type RefineGroupProps } from './refine_group_page';

const NAME = 'Size';

/** The sizes, grouped by what they are for. */
export default function RefineSizePage(props: RefineGroupProps) {
  const refine = useModel(props.refine);
  const [selected, select] = useState<string>();
  const text = refine.searchText(NAME);
  const kinds = (refine.group(NAME)?.list ?? []).filter((kind) => hasName(kind, text));
  // Selected by name, because answers bring new objects. If the search hides the selected kind,
  // the first one left is shown, or nothing if none is left.
  const shown = kinds.find(({ name }) => name === selected) ?? kinds[0];
  const toggle = useCallback((size: RefineModel) => refine.toggle(NAME, size), [refine]);
  const left = kinds.map((kind) => (
    <RefineSubCatTileWidget
      key={kind.name}
      label={kind.name}
      isSelected={kind === shown}
      count={refine.ticksBelow(NAME, kind)}
      onTap={() => select(kind.name)}
    />
  ));
  return (
    <RefineGroupPage {...props} name={NAME}>
      <RefineColumns left={left}>
        <RefineValues
          key={shown?.name}
          refine={refine}
          name={NAME}
          values={shown?.list ?? none}
          onChange={toggle}
        />
      </RefineColumns>
    </RefineGroupPage>
  );
}

/**
 * One shared array, so that RefineValues doesn't see new values, and rebuild its rows, at each
 * render.
 */
const none: RefineModel[] = [];
