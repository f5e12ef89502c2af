/*
 * Shows the values of one group that match its search text and passes each toggled value to the
 * provider. The frame around them supplies the search bar, badges and buttons.
 */
import { useCallback, useMemo } from 'react';
import type { RefineModel } from '@/shop/listing/refine_model';
import { useModel } from '@/core/state/use_model';
import { hasName, type GroupName } from './refine_groups';
import { RefineValues } from './values/refine_values';
import { RefineGroupPage, type RefineGroupProps } from './refine_group_page';

/** The page of a group whose values form one simple list. */
export default function RefineListPage(props: RefineGroupProps) {
  const { refine } = props;
  // The cast isn't checked at run time. The name must be a key of refineGroups, because the frame
  // reads the page's title from there.
  const name = props.name as GroupName;
  const group = useModel(refine, (model) => model.group(name));
  const text = useModel(refine, (model) => model.searchText(name));
  // Keeps the same array until the group or the text changes, so other redraws don't hand over a
  // new list.
  const found = useMemo(
    () => (group?.list ?? []).filter((value) => hasName(value, text)),
    [group, text],
  );
  const toggle = useCallback((value: RefineModel) => refine.toggle(name, value), [refine, name]);
  return (
    <RefineGroupPage {...props} name={name} hasSearch={name !== 'Shipping Time'}>
      <RefineValues
        refine={refine}
        name={name}
        values={found}
        hasLetters={name === 'Designers' && !text}
        onChange={toggle}
      />
    </RefineGroupPage>
  );
}
